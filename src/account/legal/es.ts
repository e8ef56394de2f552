/*
 * Holds the Spanish wording of the same four documents, in the shape that LegalText expects: a
 * revision line, and for each document a list of heading and text pairs. Both languages are
 * bundled and LegalText chooses between them with legalLanguage, so neither is fetched when a
 * document is opened. Names, tax number, addresses and registry come from the shared settings and
 * are inserted when the module loads. What is written out here is the prose alone, which has to
 * say the same as the English module.
 */
import { OPERATOR, WEBSITE } from "@/core/settings";
import { LEGAL_CONTACT_EMAIL, type LegalDocuments, revisionMonth } from "../legalDocuments";

/**
 * Worked out separately from the English module but from the same setting, so both languages name
 * the same host. It appears in the purpose section of the legal notice and in the cookie policy,
 * where a full address would read badly.
 */
const website = new URL(WEBSITE).hostname;

/**
 * The sections run parallel to the English ones: eight in the terms, nine in the privacy policy,
 * eight in the legal notice and nine in the cookie policy. Because the numbers shown come from the
 * position, "section 4" means the same subject in both languages only while the lists stay in
 * step. The compiler checks the shape through LegalDocuments but can't see that a paragraph says
 * something different, so change both modules together. Texts that contain a placeholder need
 * backticks; in ordinary quotes the placeholder would be shown literally.
 */
export const es: LegalDocuments = {
  updated: `Última revisión: ${revisionMonth("es")}.`,

  terms: [
    [
      "Qué es TELAU",
      "TELAU es un servicio digital que te ayuda a ordenar tu información de salud, a llevar tu medicación y tus mediciones, a pedir cita con profesionales sanitarios y a hacer videoconsultas con ellos. Para usarlo necesitas una cuenta personal. Al crearla aceptas estos términos, que forman un contrato entre tú y el titular del servicio, identificado en el Aviso legal.",
    ],
    [
      "Orientación, no diagnóstico",
      "Las respuestas del asistente y las explicaciones de tus documentos e informes son orientación general preparada con ayuda de inteligencia artificial. Pueden contener errores, no son un diagnóstico ni una receta y no sustituyen la valoración de un profesional sanitario. No empieces, cambies ni dejes un tratamiento solo por lo que leas en TELAU. TELAU no es un servicio de urgencias: si crees que tu vida o la de otra persona corre peligro, llama de inmediato al número de emergencias de tu país (112 en la Unión Europea, 123 en Colombia).",
    ],
    [
      "Tu cuenta y tus obligaciones",
      "Te comprometes a dar datos verdaderos y a mantenerlos al día, porque de ellos depende la utilidad de lo que ves y de lo que ve tu médico. Para abrir una cuenta debes ser mayor de edad; las personas menores o con medidas de apoyo la usan a través de su representante legal. La contraseña es personal: guárdala en secreto y cámbiala si crees que alguien la conoce. Respondes del uso que se haga de tu cuenta mientras no nos avises de un acceso que no reconoces. Si gestionas el perfil de un familiar, declaras que cuentas con su permiso o que eres su representante legal.",
    ],
    [
      "Citas y profesionales",
      "Los médicos y demás profesionales que encuentras en TELAU ejercen por cuenta propia y son los responsables de la atención que prestan, de sus indicaciones y de sus informes. Antes de dar acceso a un profesional revisamos los documentos que acreditan su titulación y su colegiación. Cada profesional fija sus honorarios y los ves siempre antes de confirmar la reserva. Puedes cancelar una cita desde «Mis citas»; avisa con tiempo para que otra persona pueda aprovechar la hora.",
    ],
    [
      "Uso correcto",
      "No está permitido suplantar a otra persona, subir documentos de terceros sin su permiso, intentar entrar en cuentas o datos ajenos, interferir en el funcionamiento del servicio, extraer datos de forma masiva ni usar TELAU para acosar, engañar o vender. Podemos suspender una cuenta que incumpla estas normas. Salvo que haya un riesgo para otras personas o una obligación legal, te avisaremos antes y podrás explicar lo ocurrido.",
    ],
    [
      "Disponibilidad y cambios",
      "Trabajamos para que TELAU esté siempre disponible, pero puede haber interrupciones por mantenimiento, por averías o por causas ajenas a nosotros. Por eso no debes depender solo de TELAU para recordar una medicación vital. Podemos mejorar o cambiar funciones y actualizar estos términos. Los cambios importantes se anuncian dentro de la aplicación y, cuando haga falta, te pediremos que los aceptes antes de seguir usando tu cuenta.",
    ],
    [
      "Dejar TELAU",
      `Puedes dejar de usar TELAU cuando quieras, sin coste y sin dar explicaciones. Para cerrar la cuenta y borrar tus datos usa «Eliminar mi cuenta» en Mi cuenta → Mis datos, o escribe a ${LEGAL_CONTACT_EMAIL} desde el correo de tu cuenta. La Política de privacidad explica qué se borra al momento y qué debe conservarse por ley.`,
    ],
    [
      "Contacto",
      `Para cualquier duda o reclamación sobre estos términos escribe a ${LEGAL_CONTACT_EMAIL}. Te responderemos en el menor plazo posible y, en todo caso, dentro del plazo que marque la ley que protege a los consumidores de tu país.`,
    ],
  ],

  privacy: [
    [
      "Quién trata tus datos",
      `El responsable del tratamiento es ${OPERATOR.name}, con número de identificación fiscal ${OPERATOR.taxId} y domicilio en ${OPERATOR.address}. Para todo lo relacionado con tus datos personales, también para ejercer tus derechos, escribe a ${LEGAL_CONTACT_EMAIL}.`,
    ],
    [
      "Qué datos guardamos",
      "Guardamos los datos con los que te registras (nombre, correo y, si lo das, teléfono); los datos de salud que escribes o subes, como tu historial, medicación, mediciones, documentos e informes; tus citas y los mensajes con tus profesionales; las conversaciones con el asistente de soporte, que se borran a los 90 días; y unos datos técnicos mínimos, como la zona horaria y el identificador que permite enviar notificaciones a tu dispositivo.",
    ],
    [
      "Para qué los usamos",
      `Usamos tus datos para prestarte el servicio: mostrarte tu información, recordarte la medicación, gestionar tus citas y ponerte en contacto con tus profesionales. Solo te enviamos el boletín si marcaste su casilla al registrarte o lo activaste después; nunca se prepara con datos de salud y puedes darte de baja con el enlace que lleva cada mensaje o escribiendo a ${LEGAL_CONTACT_EMAIL}. No vendemos tus datos ni los cedemos para publicidad.`,
    ],
    [
      "Tus datos de salud",
      "Los datos de salud tienen una protección especial. Los tratamos con el consentimiento expreso que das al crear la cuenta, en una casilla separada, y solo para las finalidades de esta política. Puedes retirar ese consentimiento en cualquier momento cerrando tu cuenta; lo hecho hasta entonces sigue siendo lícito. Sin esos datos TELAU no puede funcionar, por lo que retirar el consentimiento supone dejar de usar el servicio.",
    ],
    [
      "Quién puede verlos",
      "Tus datos los ves tú; los cuidadores de tu red familiar a los que tú autorizas; y cada médico con el que compartes tu seguimiento o con el que tienes una cita. También los tratan, siguiendo nuestras instrucciones y con deber de confidencialidad, los proveedores técnicos de alojamiento, videollamadas, transcripción e inteligencia artificial. Solo los entregaremos a una autoridad cuando una ley nos obligue. Puedes retirar el acceso a un cuidador o a un médico desde la propia aplicación.",
    ],
    [
      "Inteligencia artificial",
      "Cuando haces una pregunta al asistente, subes un documento o pides un resumen, el texto necesario se envía a un proveedor de inteligencia artificial solo para preparar la respuesta. El contrato con ese proveedor le prohíbe usar tus textos para entrenar modelos. Ninguna decisión que te afecte de forma importante se toma únicamente de manera automática: las decisiones sobre tu salud son tuyas y de tus profesionales.",
    ],
    [
      "Cuánto tiempo y dónde",
      "Conservamos tus datos mientras tengas la cuenta abierta. Al cerrarla se borran, salvo lo que la ley obliga a conservar, que queda bloqueado y solo se usa para cumplir esa obligación. Los datos se alojan en servidores de la Unión Europea, cifrados en tránsito y en reposo. Si un proveedor tuviera que tratarlos desde otro país, lo hará solo con las garantías que exige el Reglamento General de Protección de Datos, como las cláusulas contractuales tipo de la Comisión Europea.",
    ],
    [
      "Tus derechos",
      `Puedes acceder a tus datos, corregirlos, borrarlos, llevártelos a otro servicio, limitar su uso u oponerte a él. En Mi cuenta → Mis datos puedes descargar todo lo que hay en tu cuenta y eliminarla tú mismo; los mensajes, citas e informes con tus médicos forman parte de la historia clínica y se conservan bloqueados durante el plazo legal. Para lo demás escribe a ${LEGAL_CONTACT_EMAIL}. Si crees que no hemos respetado tus derechos, puedes reclamar ante la autoridad de protección de datos: en Colombia, la Superintendencia de Industria y Comercio, conforme a la Ley 1581 de 2012; en la Unión Europea, la autoridad de tu país (en España, la Agencia Española de Protección de Datos), conforme al Reglamento (UE) 2016/679.`,
    ],
    [
      "Menores de edad",
      `Las personas menores de edad solo pueden usar TELAU a través de su padre, madre o representante legal, que abre la cuenta o crea el perfil y da el consentimiento en su nombre. Si sabes que un menor ha creado una cuenta por su cuenta, escribe a ${LEGAL_CONTACT_EMAIL} y la cerraremos.`,
    ],
  ],

  legal: [
    [
      "Titular",
      `El titular de este sitio web y de la aplicación TELAU es ${OPERATOR.name}, con número de identificación fiscal ${OPERATOR.taxId}, sociedad inscrita en el ${OPERATOR.registry}.`,
    ],
    ["Domicilio", `El domicilio social está en ${OPERATOR.address}.`],
    [
      "Contacto",
      `Puedes comunicarte con el titular de forma directa y efectiva escribiendo a ${LEGAL_CONTACT_EMAIL}.`,
    ],
    [
      "Objeto",
      `El sitio ${website} presenta TELAU. La aplicación ofrece a los profesionales sanitarios un programa de agenda, videoconsulta, historia clínica y transcripción de consultas, y a los pacientes una aplicación para organizar su salud y comunicarse con sus profesionales. TELAU no es un servicio de urgencias, no presta asistencia sanitaria por sí misma y no emite diagnósticos.`,
    ],
    [
      "Propiedad intelectual e industrial",
      "Los textos, el diseño, los dibujos, el código y las marcas de TELAU pertenecen al titular o se usan con licencia de sus dueños. Puedes usarlos para tu uso personal del servicio; cualquier otra reproducción, distribución o transformación necesita autorización por escrito. Los documentos y datos que tú subes siguen siendo tuyos: solo nos das el permiso necesario para guardarlos, tratarlos y mostrártelos.",
    ],
    [
      "Responsabilidad",
      "El titular cuida de que la información del servicio sea correcta y de que funcione con seguridad, pero no responde de las interrupciones que escapen a su control, del contenido de sitios ajenos a los que se enlaza ni de la atención que prestan los profesionales, que actúan de forma independiente. Nada de lo dicho aquí limita la responsabilidad que la ley no permite limitar.",
    ],
    [
      "Privacidad y cookies",
      "Cómo se tratan tus datos personales se explica en la Política de privacidad y de datos de salud. Qué se guarda en tu dispositivo se explica en la Política de cookies.",
    ],
    [
      "Ley aplicable",
      "Este aviso se rige por el Derecho de la Unión Europea y por el del país donde el titular tiene su domicilio. Si eres consumidor conservas siempre los derechos que te reconoce la ley de tu país de residencia, también el de acudir a sus tribunales.",
    ],
  ],

  cookies: [
    [
      "Qué son",
      "Las cookies son pequeños archivos que un sitio web guarda en tu dispositivo. Hay otras formas de almacenamiento que sirven para lo mismo, como la memoria local del navegador o la de una aplicación del teléfono. Esta política trata de todas ellas.",
    ],
    [
      "Cuáles usamos",
      `TELAU solo usa almacenamiento técnico, el imprescindible para que la aplicación funcione. No usamos cookies publicitarias ni de análisis y no seguimos tu actividad en otros sitios. El sitio de presentación ${website} cuenta sus visitas sin cookies y sin guardar direcciones IP.`,
    ],
    [
      "Tu sesión",
      "Al entrar en tu cuenta guardamos un identificador de sesión para no pedirte la contraseña en cada página. En el navegador dura lo que la pestaña abierta, salvo que marques «Mantener la sesión en este ordenador»: entonces se conserva hasta siete días. En la aplicación del teléfono se guarda cifrado hasta que caduca o cierras la sesión.",
    ],
    [
      "Tus preferencias",
      "Recordamos el idioma y el país aproximado, el tamaño del texto, el contraste, el modo oscuro, el modo para personas mayores y el perfil de la familia que estás usando, para que no tengas que elegirlos cada vez.",
    ],
    [
      "Datos temporales",
      "Algunas funciones guardan lo justo para poder continuar donde estabas: las alarmas de medicación y sus aplazamientos, una cita que estás reservando, la pregunta escrita para buscar evidencia médica, una invitación familiar pendiente y, mientras la pestaña siga abierta, la conversación con el asistente.",
    ],
    [
      "Servicios de otros",
      "Tres funciones cargan servicios externos solo cuando tú las usas, y esos servicios pueden guardar sus propios datos en tu dispositivo: Google, si entras con tu cuenta de Google; el proveedor de videollamadas, durante una videoconsulta; y el reproductor de vídeo, que se muestra en su modo sin cookies hasta que pulsas reproducir.",
    ],
    [
      "Por qué no pedimos permiso",
      "El artículo 22.2 de la Ley 34/2002, de servicios de la sociedad de la información y de comercio electrónico, no exige consentimiento para el almacenamiento técnico necesario para prestar un servicio que tú has pedido. Si algún día usáramos cookies de análisis o publicitarias, te avisaríamos antes y podrías rechazarlas.",
    ],
    [
      "Cómo borrarlas",
      "Puedes borrar lo guardado desde los ajustes de tu navegador o de tu teléfono, en el apartado de datos de sitios o de aplicaciones. Al cerrar la sesión en TELAU se borra el identificador de sesión. Si borras las preferencias, la aplicación volverá a empezar con los valores de fábrica; los datos de tu cuenta no se pierden.",
    ],
    ["Contacto", `Si tienes dudas sobre esta política escribe a ${LEGAL_CONTACT_EMAIL}.`],
  ],
};
