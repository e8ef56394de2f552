import type { NoteTemplate } from "./api";
import type { Specialty } from "./templateSearch";

/** The templates that every doctor has, in Spanish in every language. The first option of a choice is the usual finding. */
export const NoteTemplateCatalog: readonly (NoteTemplate & { specialty: Specialty })[] = [
  {
    id: "cat-consulta-general",
    specialty: "general",
    name: "Consulta general",
    shortcut: "cg",
    body: `MOTIVO DE CONSULTA: [motivo].

ANAMNESIS: Refiere [síntomas y evolución].
Antecedentes relevantes: {sin antecedentes de interés|presenta [antecedentes]}.
Alergias medicamentosas: {no conocidas|alergia a [fármaco y reacción]}.

EXPLORACIÓN FÍSICA: {Buen|Regular|Mal} estado general. TA [TA] mmHg, FC [FC] lpm, temperatura [temperatura] °C. Auscultación cardiopulmonar {sin alteraciones|con los hallazgos que se describen|no realizada}.
Exploración dirigida: [hallazgos].

IMPRESIÓN DIAGNÓSTICA: [diagnóstico].

PLAN: [tratamiento]. Se explican el diagnóstico, el tratamiento y los signos de alarma por los que debe volver. {Nueva consulta si no mejora|Control en [plazo de control]}. ((Comprobar alergias e interacciones antes de prescribir))`,
  },
  {
    id: "cat-itu",
    specialty: "general",
    name: "Infección urinaria",
    shortcut: "itu",
    body: `MOTIVO DE CONSULTA: Síntomas urinarios.

ANAMNESIS: Refiere {disuria, polaquiuria y urgencia miccional|disuria aislada|disuria con hematuria} de [días] días de evolución, {sin fiebre ni dolor lumbar|con fiebre|con fiebre y dolor lumbar}. {Sin episodios en el último año|Episodios en el último año: [número]}. {|Gestante.}

EXPLORACIÓN FÍSICA: Temperatura [temperatura] °C. Abdomen blando, {no doloroso|con dolor en hipogastrio}. Puñopercusión renal {negativa bilateral|positiva en el lado [lado]}.
Tira de orina: {leucocitos y nitritos positivos|leucocitos positivos, nitritos negativos|negativa|no realizada}.

IMPRESIÓN DIAGNÓSTICA: {Cistitis aguda no complicada|Infección urinaria recurrente o complicada|Sospecha de pielonefritis aguda}.

PLAN: [antibiótico, dosis y duración]. Ingesta abundante de líquidos. Volver si aparecen fiebre, dolor lumbar o vómitos, o si no mejora en 48-72 horas. ((Urocultivo antes del antibiótico en gestantes, varones, recurrencias y sospecha de pielonefritis))`,
  },
  {
    id: "cat-hta",
    specialty: "cardiology",
    name: "Control de hipertensión",
    shortcut: "hta",
    body: `MOTIVO DE CONSULTA: Control de hipertensión arterial.

ANAMNESIS: En tratamiento con [tratamiento actual], con adherencia {buena|irregular|mala}. Refiere {encontrarse bien, sin síntomas|cefalea|mareo al incorporarse|disnea de esfuerzo}.
Automedida en domicilio: {dentro del objetivo|media de [cifras en domicilio] mmHg|no realizada}.

EXPLORACIÓN FÍSICA: TA [TA] mmHg, FC [FC] lpm, peso [peso] kg. Auscultación cardiaca {rítmica, sin soplos|arrítmica|rítmica, con soplo sistólico}. Miembros inferiores {sin edemas|con edemas maleolares}. ((Medir tras 5 minutos de reposo y promediar dos tomas))

IMPRESIÓN DIAGNÓSTICA: Hipertensión arterial {bien controlada|con control insuficiente|con sospecha de efecto de bata blanca}.

PLAN: {Se mantiene el tratamiento|Se ajusta el tratamiento: [cambio]}. Dieta baja en sal, ejercicio regular y automedida en domicilio. Control en [plazo de control]. ((Cada año: creatinina, iones, lípidos y albuminuria; valorar ECG))`,
  },
  {
    id: "cat-dolor-toracico",
    specialty: "cardiology",
    name: "Dolor torácico",
    shortcut: "dt",
    body: `MOTIVO DE CONSULTA: Dolor torácico.

ANAMNESIS: Dolor {punzante|opresivo|urente} de [tiempo de evolución] de evolución, en episodios de [duración], {sin irradiación|irradiado a [zona]}, que aparece {con los movimientos del tronco|con el esfuerzo|en reposo}. {Sin|Con} cortejo vegetativo. {|Asocia disnea.} Factores de riesgo cardiovascular: [factores de riesgo].

EXPLORACIÓN FÍSICA: TA [TA] mmHg, FC [FC] lpm, SatO2 [SatO2] %. Auscultación cardiaca {rítmica, sin soplos ni roce|arrítmica}. Auscultación pulmonar {normal|con [hallazgo pulmonar]}. El dolor {se reproduce|no se reproduce} con la palpación.
ECG: {ritmo sinusal, sin alteraciones de la repolarización|alterado, con [hallazgos del ECG]}. ((ECG en menos de 10 minutos; uno normal no descarta un síndrome coronario, una embolia ni una disección))

IMPRESIÓN DIAGNÓSTICA: Dolor torácico {de perfil osteomuscular|de origen no aclarado|con sospecha de origen coronario}.

PLAN: {Analgesia y observación en domicilio|Derivación preferente a Cardiología|Traslado urgente al hospital}. [otras indicaciones]. Llamar a emergencias ante dolor opresivo, disnea, sudoración o síncope.`,
  },
  {
    id: "cat-nino-sano",
    specialty: "pediatrics",
    name: "Control de niño sano",
    shortcut: "ns",
    body: `MOTIVO DE CONSULTA: Revisión de salud a la edad de [edad].

ANAMNESIS: Alimentación {adecuada para su edad|con lactancia materna|con fórmula adaptada|selectiva}. Sueño {normal|con despertares frecuentes|insuficiente}.
Desarrollo psicomotor: {acorde a su edad|retraso en el área [área]}.

EXPLORACIÓN FÍSICA: Peso [peso] kg (percentil [percentil de peso]), talla [talla] cm (percentil [percentil de talla]){|, perímetro cefálico [perímetro cefálico] cm}. Exploración por aparatos {sin alteraciones|con un soplo de características inocentes}. ((Perímetro cefálico hasta los 2 años; caderas, visión y audición según la edad))

VACUNACIÓN: {Calendario al día|Pendiente de [vacunas]}.

PLAN: Se dan consejos de alimentación, sueño, higiene dental y prevención de accidentes adecuados a la edad. Próxima revisión a la edad de [edad de la próxima revisión].`,
  },
  {
    id: "cat-fiebre-nino",
    specialty: "pediatrics",
    name: "Fiebre en el niño",
    shortcut: "fiebre",
    body: `MOTIVO DE CONSULTA: Fiebre.

ANAMNESIS: Fiebre de [horas] horas de evolución, con máxima de [máxima] °C, {con tos y mucosidad|sin otros síntomas|con otalgia|con vómitos o diarrea}. Ingesta y diuresis {conservadas|disminuidas}.

EXPLORACIÓN FÍSICA: Peso [peso] kg, temperatura [temperatura] °C. {Buen|Regular|Mal} estado general. {Sin exantemas ni signos meníngeos|Exantema que desaparece a la presión|Presenta petequias o signos meníngeos}. {Faringe, otoscopia y auscultación normales|Faringe hiperémica; otoscopia y auscultación normales|Tímpano abombado e hiperémico; auscultación normal}. ((Derivar con urgencia: menor de 3 meses, mal estado general, petequias, signos meníngeos o dificultad respiratoria))

IMPRESIÓN DIAGNÓSTICA: {Síndrome febril de probable origen vírico|Fiebre sin foco|Fiebre secundaria a [diagnóstico]}.

PLAN: {|Se deriva con urgencia al hospital.} [antitérmico y dosis] si hay malestar. Ofrecer líquidos con frecuencia. En domicilio, acudir a urgencias ante decaimiento, manchas en la piel, dificultad para respirar o rechazo de líquidos, y revisar en 48 horas si persiste.`,
  },
  {
    id: "cat-vgi",
    specialty: "geriatrics",
    name: "Valoración geriátrica",
    shortcut: "vgi",
    body: `MOTIVO DE CONSULTA: Valoración geriátrica integral.

SITUACIÓN FUNCIONAL: Barthel [Barthel]/100. Camina {sin ayudas|con bastón|con andador|solo con ayuda de otra persona}. {Sin caídas en el último año|Caídas en el último año: [número]}.

SITUACIÓN COGNITIVA: Pfeiffer con [errores] errores, {sin datos de deterioro|compatible con deterioro leve|compatible con deterioro moderado o grave}. Ánimo {conservado|bajo}. ((Pfeiffer: 3 o más errores sugieren deterioro; corregir por escolaridad))

SITUACIÓN SOCIAL: Vive {con su familia|sin compañía|en una residencia}. {No precisa cuidador|Cuidador principal: [cuidador]}.

POLIFARMACIA: Toma [número de fármacos] fármacos, {sin prescripciones inadecuadas|de los que conviene revisar [fármacos]}. ((Aplicar los criterios STOPP/START))

EXPLORACIÓN: TA [TA] mmHg, peso [peso] kg. Timed Up and Go: [TUG] segundos.

PLAN: [plan de cuidados]. {Se mantiene la medicación|Se modifica la medicación: [cambios]|Queda pendiente conciliar la medicación}. Ejercicio multicomponente y prevención de caídas. Control en [plazo de control].`,
  },
  {
    id: "cat-gastro",
    specialty: "digestive",
    name: "Gastroenteritis aguda",
    shortcut: "gea",
    body: `MOTIVO DE CONSULTA: Diarrea aguda.

ANAMNESIS: Cuadro de [tiempo de evolución] de evolución con [deposiciones] deposiciones al día, {sin productos patológicos|con moco|con sangre}. {Sin vómitos|Con vómitos}. {Sin fiebre|Fiebre de hasta [máxima] °C}. {Tolera|No tolera} los líquidos. {Sin viajes ni antibióticos recientes|Viaje reciente|Toma reciente de antibióticos}.

EXPLORACIÓN FÍSICA: {Buen|Regular} estado general, {con buena hidratación|con deshidratación leve|con deshidratación moderada o grave}. Abdomen {blando, sin signos de irritación peritoneal|con defensa a la palpación}.

IMPRESIÓN DIAGNÓSTICA: Gastroenteritis aguda {de probable origen vírico|con sospecha de origen bacteriano}.

PLAN: {Suero de rehidratación oral y dieta según tolerancia|Rehidratación oral y [tratamiento]|Derivación a urgencias}. Higiene de manos. Volver ante sangre en las heces, fiebre alta, dolor intenso, intolerancia a los líquidos o disminución de la orina.`,
  },
  {
    id: "cat-dispepsia",
    specialty: "digestive",
    name: "Dispepsia / reflujo",
    shortcut: "erge",
    body: `MOTIVO DE CONSULTA: Molestias digestivas altas.

ANAMNESIS: Refiere {pirosis y regurgitación|dolor epigástrico|plenitud tras las comidas} de [tiempo de evolución] de evolución. {Sin síntomas de alarma|Con disfagia o pérdida de peso|Con vómitos persistentes o sangrado}. {No toma antiinflamatorios|Toma [antiinflamatorio]}. ((Endoscopia si hay síntomas de alarma, anemia o inicio después de los 55 años))

EXPLORACIÓN FÍSICA: Peso [peso] kg. Abdomen blando, {no doloroso, sin masas ni megalias|con dolor a la palpación en epigastrio}.

IMPRESIÓN DIAGNÓSTICA: {Enfermedad por reflujo gastroesofágico|Dispepsia no investigada|Dispepsia con datos de alarma; se solicita endoscopia}.

PLAN: [tratamiento] durante [duración]. {|Se solicita prueba de Helicobacter pylori.} Evitar las comidas copiosas, el alcohol y el tabaco, y no acostarse en las tres horas que siguen a la cena. Control en [plazo de control].`,
  },
  {
    id: "cat-control-prenatal",
    specialty: "gynecology",
    name: "Control prenatal",
    shortcut: "emb",
    body: `MOTIVO DE CONSULTA: Control prenatal en la semana [semanas] de gestación.

ANAMNESIS: {Sin sangrado, pérdida de líquido ni contracciones|Refiere [complicaciones]}. Movimientos fetales {presentes|aún no percibidos, acorde a la edad gestacional|disminuidos}.

EXPLORACIÓN FÍSICA: TA [TA] mmHg, peso [peso] kg. Altura uterina de [altura uterina] cm. Frecuencia cardiaca fetal de [latido fetal] lpm. Miembros inferiores {sin edemas|con edemas}.

IMPRESIÓN DIAGNÓSTICA: Gestación de [semanas] semanas, {de curso normal|que precisa valoración en la consulta de alto riesgo|con signos de alarma; se deriva a urgencias obstétricas}.

PLAN: Suplementación con [suplementos]. Próximo control en [plazo de control]. Pruebas pendientes: [analíticas o ecografías]. Acudir a urgencias ante sangrado, pérdida de líquido, contracciones regulares, cefalea intensa, alteraciones visuales o disminución de los movimientos fetales.`,
  },
  {
    id: "cat-infeccion-vaginal",
    specialty: "gynecology",
    name: "Vaginitis / Vaginosis",
    shortcut: "vag",
    body: `MOTIVO DE CONSULTA: Cambios en el flujo vaginal.

ANAMNESIS: Flujo {blanco y grumoso|grisáceo y homogéneo|amarillo verdoso y espumoso} de [días] días de evolución, {sin mal olor|maloliente}, {con prurito|sin prurito}. {Sin fiebre ni dolor pélvico|Con fiebre o dolor pélvico}. {No gestante|Gestante}. {Sin episodios previos recientes|Episodios de repetición}.

EXPLORACIÓN FÍSICA: Vulva {de aspecto normal|con eritema y edema}. Cérvix {de aspecto normal|friable, con punteado rojizo}. pH vaginal {de 4,5 o menos|mayor de 4,5|no medido}.

IMPRESIÓN DIAGNÓSTICA: {Candidiasis vulvovaginal|Vaginosis bacteriana|Sospecha de tricomoniasis|Sospecha de enfermedad inflamatoria pélvica; se deriva a urgencias}.

PLAN: [fármaco y pauta]. {No precisa tratamiento de la pareja|Se indican tratamiento de la pareja y cribado de infecciones de transmisión sexual}. Evitar las duchas vaginales y los jabones irritantes. Volver si los síntomas persisten o aparecen fiebre o dolor pélvico.`,
  },
  {
    id: "cat-lesion-cutanea",
    specialty: "dermatology",
    name: "Lesión cutánea / Rash",
    shortcut: "piel",
    body: `MOTIVO DE CONSULTA: Lesiones cutáneas.

ANAMNESIS: Lesiones de [tiempo de evolución] de evolución que comenzaron en [localización inicial], {pruriginosas|asintomáticas|dolorosas}. {Sin desencadenante conocido|Tras la exposición a [sustancia]}. {Sin fiebre ni síntomas generales|Con fiebre o malestar general}.

EXPLORACIÓN FÍSICA: Se observan {placas|máculas|pápulas|vesículas o pústulas|lesiones habonosas} {eritematosas|hiperpigmentadas|violáceas} en [localización], {sin descamación|con descamación|con costras}, {sin afectación de mucosas|con afectación de mucosas}.

IMPRESIÓN DIAGNÓSTICA: {Dermatitis eccematosa; se pauta corticoide tópico, [pauta]|Urticaria aguda; se pauta antihistamínico oral, [pauta]|Probable dermatofitosis; se toma muestra para cultivo|Exantema de probable origen vírico|Lesión por filiar; se deriva a Dermatología|Exantema con signos de gravedad; se deriva a urgencias}.

PLAN: Emolientes y jabón suave; evitar el rascado y los irritantes. Acudir a urgencias ante fiebre, ampollas, lesiones en mucosas o dificultad para respirar. Control en [plazo de control].`,
  },
  {
    id: "cat-acne",
    specialty: "dermatology",
    name: "Control de Acné",
    shortcut: "acne",
    body: `MOTIVO DE CONSULTA: Control de acné.

ANAMNESIS: Acné de [meses o años] de evolución. {Sin tratamientos tópicos previos|Ha usado por vía tópica [tratamiento tópico]}. {Sin tratamientos orales previos|Ha tomado [tratamiento oral]}. Repercusión emocional {escasa|importante}.

EXPLORACIÓN FÍSICA: Fototipo [I a VI]. Predominan {los comedones|las pápulas y pústulas|los nódulos y quistes} en {la cara|la cara y el tronco|el tronco}, {sin cicatrices|con hiperpigmentación residual|con cicatrices}.

IMPRESIÓN DIAGNÓSTICA: Acné {comedoniano leve|papulopustuloso leve|papulopustuloso moderado|noduloquístico grave}.

PLAN: {Peróxido de benzoílo tópico|Retinoide tópico (contraindicado en la gestación)|Tratamiento tópico y doxiciclina oral (contraindicada en la gestación)|Derivación para valorar isotretinoína}. Limpieza suave, cosméticos no comedogénicos y fotoprotección; no manipular las lesiones. Control en [plazo de control].`,
  },
  {
    id: "cat-ansiedad",
    specialty: "psychiatry",
    name: "Síndrome Ansioso-Depresivo",
    shortcut: "ans",
    body: `MOTIVO DE CONSULTA: Ansiedad y ánimo bajo.

ANAMNESIS: Refiere {preocupación excesiva y nerviosismo|tristeza y anhedonia|crisis de pánico, [frecuencia]} de [tiempo de evolución] de evolución, {en relación con [estresor]|sin desencadenante claro}. Sueño {conservado|con insomnio de conciliación|con despertar precoz}. Apetito {conservado|disminuido|aumentado}. {Niega|Refiere} consumo de tóxicos.

EXPLORACIÓN PSICOPATOLÓGICA: Aspecto {cuidado|descuidado}. Discurso {coherente|enlentecido|acelerado}. Ánimo {ansioso|deprimido|lábil}. {Sin|Con} síntomas psicóticos. {Niega ideación suicida|Ideas pasivas de muerte, sin plan|Ideación suicida activa}.

IMPRESIÓN DIAGNÓSTICA: {Trastorno adaptativo|Trastorno de ansiedad generalizada|Trastorno de pánico|Episodio depresivo}.

PLAN: {Psicoeducación e higiene del sueño|Se inicia [fármaco y dosis]|Se ajusta el tratamiento: [pauta]}. {Seguimiento en esta consulta|Derivación a Salud Mental|Valoración psiquiátrica urgente}. Acudir a urgencias ante ideas de suicidio. Control en [plazo de control].`,
  },
  {
    id: "cat-lumbalgia",
    specialty: "traumatology",
    name: "Lumbalgia aguda / mecánica",
    shortcut: "lumb",
    body: `MOTIVO DE CONSULTA: Dolor lumbar.

ANAMNESIS: Dolor lumbar de [días] días de evolución y ritmo {mecánico|inflamatorio}, {sin irradiación|irradiado a [zona]}. {Sin fiebre, pérdida de peso, traumatismo ni alteración de esfínteres|Con signos de alarma: [descripción]}.

EXPLORACIÓN FÍSICA: Apófisis espinosas {no dolorosas|dolorosas} a la palpación. Musculatura paravertebral {sin contractura|contracturada}. Lasègue {negativo bilateral|positivo a [grados] grados en el lado [lado]}. Fuerza, sensibilidad y reflejos de los miembros inferiores {conservados|alterados}.

IMPRESIÓN DIAGNÓSTICA: {Lumbalgia|Lumbociatalgia} {mecánica aguda|con datos de alarma; se deriva para estudio urgente}.

PLAN: Analgesia con [fármaco], [pauta]. Calor local y mantener la actividad que tolere, sin reposo en cama. {No precisa pruebas de imagen|Se solicitan pruebas de imagen}. Acudir a urgencias ante pérdida de fuerza, anestesia perineal, alteración de esfínteres o fiebre.`,
  },
  {
    id: "cat-esguince-tobillo",
    specialty: "traumatology",
    name: "Esguince de tobillo",
    shortcut: "tobi",
    body: `MOTIVO DE CONSULTA: Traumatismo del tobillo [lado].

ANAMNESIS: Torcedura por {inversión|eversión|un mecanismo que no precisa} hace [tiempo de evolución]. {Puede|No puede} dar cuatro pasos con apoyo.

EXPLORACIÓN FÍSICA: Edema {leve|moderado|intenso, con hematoma}. Dolor sobre el ligamento {peroneoastragalino anterior|peroneocalcáneo|deltoideo}. {Sin dolor en maléolos, escafoides ni base del quinto metatarsiano|Dolor óseo en [hueso]}. Cajón anterior {negativo|positivo}.
Radiografía: {no indicada según las reglas de Ottawa|sin lesión ósea aguda|solicitada}.

IMPRESIÓN DIAGNÓSTICA: Esguince de tobillo de grado {I|II|III}.

PLAN: {Vendaje funcional y apoyo según tolerancia|Ortesis y descarga parcial|Férula y derivación a Traumatología}. Frío local y elevación. Analgesia con [pauta]. Ejercicios de movilidad y propiocepción al ceder el dolor. Revisión en [plazo de control] días.`,
  },
  {
    id: "cat-diabetes",
    specialty: "endocrinology",
    name: "Control de Diabetes Mellitus",
    shortcut: "dm",
    body: `MOTIVO DE CONSULTA: Control de diabetes mellitus {tipo 2|tipo 1}.

ANAMNESIS: Diabetes de [años] años de evolución. Adherencia al tratamiento {buena|irregular}. {Sin hipoglucemias|Hipoglucemias: [frecuencia]}. {Sin poliuria ni polidipsia|Con poliuria y polidipsia}.

EXPLORACIÓN FÍSICA: Peso [peso] kg, IMC [IMC] kg/m², TA [TA] mmHg. Pies {sin lesiones|con lesiones}, pulsos pedios {presentes|ausentes} y sensibilidad al monofilamento {conservada|disminuida}.

EXÁMENES COMPLEMENTARIOS:
- HbA1c: [HbA1c] %, con fecha [fecha].
- Filtrado glomerular y c-LDL: [valores].
- Albuminuria: {negativa|cociente albúmina/creatinina de [cociente] mg/g}.

IMPRESIÓN DIAGNÓSTICA: Diabetes mellitus {con buen control metabólico|fuera del objetivo de control}.

PLAN: {Se mantiene el tratamiento|Se refuerza la educación diabetológica, sin cambiar el tratamiento|Nueva pauta: [antidiabético o insulina]}. Dieta, ejercicio y cuidado diario de los pies. Control con analítica en [plazo de control].`,
  },
  {
    id: "cat-cefalea",
    specialty: "neurology",
    name: "Cefalea",
    shortcut: "cef",
    body: `MOTIVO DE CONSULTA: Cefalea.

ANAMNESIS: Cefalea de [días o meses] de evolución, de carácter {opresivo|pulsátil|punzante} y localización {bilateral, de predominio [zona o lado]|hemicraneal|periorbitaria|occipital}, con intensidad [1 a 10]/10 y [episodios] episodios al mes. {Sin náuseas, fotofobia ni aura|Con náuseas y fotofobia|Con aura visual|Con lagrimeo y congestión nasal}.
Signos de alarma: {ninguno (ni inicio súbito, ni fiebre, ni cambio de patrón)|presenta [descripción]}.

EXPLORACIÓN FÍSICA: Exploración neurológica {sin focalidad ni signos meníngeos|con focalidad|con signos meníngeos}. Musculatura pericraneal {no dolorosa|dolorosa} a la palpación.

IMPRESIÓN DIAGNÓSTICA: {Cefalea tensional|Migraña|Cefalea en racimos|Sospecha de cefalea secundaria; se deriva a urgencias}.

PLAN: En las crisis, [pauta analgésica]. {No precisa tratamiento preventivo|Se inicia prevención con [fármaco preventivo]}. Diario de cefaleas, sueño regular y evitar el abuso de analgésicos. Acudir a urgencias ante dolor súbito e intenso, fiebre o síntomas neurológicos.`,
  },
  {
    id: "cat-ira",
    specialty: "respiratory",
    name: "Infección Respiratoria Alta / Faringitis",
    shortcut: "ira",
    body: `MOTIVO DE CONSULTA: Síntomas catarrales y dolor de garganta.

ANAMNESIS: Cuadro de [días] días de evolución, {con tos seca|con tos productiva|sin tos}, {con rinorrea|sin rinorrea}. {Sin fiebre|Fiebre de hasta [máxima] °C}. {Sin disnea|Con disnea}.

EXPLORACIÓN FÍSICA: Faringe {sin exudado|con exudado amigdalar}. {Sin adenopatías|Adenopatías cervicales anteriores dolorosas}. Otoscopia {normal|con tímpano hiperémico en el lado [lado]}. Auscultación pulmonar {normal|con roncus o sibilancias|con crepitantes}.
Criterios de Centor: {0 a 2, sin indicación de test rápido|3 o 4, con indicación de test rápido de estreptococo}.

IMPRESIÓN DIAGNÓSTICA: {Infección respiratoria alta de probable origen vírico; no precisa antibiótico|Faringitis aguda, pendiente de confirmar la etiología|Faringoamigdalitis estreptocócica; se pauta [antibiótico y pauta]|Sospecha de neumonía; se solicita radiografía de tórax}.

PLAN: [analgésico y antitérmico] si hay dolor o fiebre. Hidratación y lavados nasales. Volver ante dificultad para respirar o tragar, o si la fiebre dura más de tres días.`,
  },
  {
    id: "cat-asma",
    specialty: "respiratory",
    name: "Control de Asma / EPOC",
    shortcut: "asma",
    body: `MOTIVO DE CONSULTA: Control de {asma|EPOC}.

ANAMNESIS: Usa el inhalador de rescate [usos] veces por semana. {Sin despertares nocturnos|Despertares nocturnos: [frecuencia]}. {Sin exacerbaciones en el último año|Última exacerbación: [fecha]}. {No fuma|Dejó de fumar|Fuma, con [paquetes-año] paquetes-año}. Adherencia y técnica inhalatoria {correctas|con errores, que se corrigen|no comprobadas}.

EXPLORACIÓN FÍSICA: SatO2 [SatO2] %. Auscultación pulmonar {con murmullo vesicular conservado|con sibilancias|con roncus|con hipoventilación global}.

EXÁMENES COMPLEMENTARIOS (opcional):
- Espirometría: [FEV1 y FEV1/FVC].

IMPRESIÓN DIAGNÓSTICA: Enfermedad {bien controlada|parcialmente controlada|mal controlada|en exacerbación}.

PLAN: {Se mantiene el tratamiento inhalado|Nueva pauta: [pauta]}. Se repasan el plan de acción y las vacunas indicadas. Acudir a urgencias si la disnea no cede con el rescate. Control en [plazo de control].`,
  },
];
