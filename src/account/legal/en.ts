/*
 * Holds the English wording of the four legal documents, together with the line that says when
 * they were last revised. Each document is an ordered list of pairs, a heading and its text, which
 * LegalText picks by document name and renders from top to bottom. Operator details, contact
 * address and website name are filled in from shared constants, so a change there reaches every
 * sentence that uses them. The templates are evaluated once, when the module loads. The Spanish
 * module has the same documents with the same sections in the same order.
 */
import { OPERATOR, WEBSITE } from "@/core/settings";
import { LEGAL_CONTACT_EMAIL, type LegalDocuments, revisionMonth } from "../legalDocuments";

/**
 * Keeps only the host name for use in running text, without scheme, port or path. The URL
 * constructor throws on a value that isn't an absolute URL, so a malformed WEBSITE setting would
 * stop this module from loading, not just spoil one sentence.
 */
const website = new URL(WEBSITE).hostname;

/**
 * LegalText numbers the sections by position and uses the heading as React key. A section added in
 * the middle therefore shifts the numbers after it, and headings must be unique within one
 * document. Write no numbers into the headings: the first terms section already appears as "1.
 * What TELAU is". Periods such as the 90 days for support conversations and the seven days for a
 * kept session are plain text here, so they have to be edited by hand when the behaviour changes.
 * The same goes for quoted button and menu names.
 */
export const en: LegalDocuments = {
  updated: `Last revised: ${revisionMonth("en")}.`,

  terms: [
    [
      "What TELAU is",
      "TELAU is a digital service that helps you organise your health information, keep track of your medication and readings, book appointments with health professionals and hold video consultations with them. You need a personal account to use it. By creating one you accept these terms, which are a contract between you and the owner of the service, named in the Legal notice.",
    ],
    [
      "Guidance, not a diagnosis",
      "The assistant's answers and the explanations of your documents and reports are general guidance prepared with the help of artificial intelligence. They may contain mistakes, they are neither a diagnosis nor a prescription, and they do not replace the judgement of a health professional. Do not start, change or stop a treatment only because of something you read in TELAU. TELAU is not an emergency service: if you believe that your life or somebody else's is in danger, call your country's emergency number at once (112 in the European Union, 123 in Colombia).",
    ],
    [
      "Your account and your duties",
      "You agree to give true information and to keep it up to date, because what you see and what your doctor sees depends on it. To open an account you must be of legal age; minors and people with supported decision-making use it through their legal representative. Your password is personal: keep it secret and change it if you think that somebody knows it. You are responsible for what is done with your account until you tell us about access that you do not recognise. If you manage a relative's profile, you declare that you have their permission or are their legal representative.",
    ],
    [
      "Appointments and professionals",
      "The doctors and other professionals you find in TELAU are independent and are responsible for the care they give, for their instructions and for their reports. Before we give a professional access, we check the documents that prove their qualification and registration. Each professional sets their own fees, and you always see them before you confirm a booking. You can cancel an appointment under “My appointments”; please do so early, so that somebody else can use the time.",
    ],
    [
      "Proper use",
      "You may not impersonate another person, upload other people's documents without their permission, try to enter accounts or data that are not yours, interfere with the running of the service, collect data in bulk, or use TELAU to harass, deceive or sell. We may suspend an account that breaks these rules. Unless other people are at risk or the law requires otherwise, we will tell you first and you will be able to explain what happened.",
    ],
    [
      "Availability and changes",
      "We work to keep TELAU available at all times, but it may be interrupted by maintenance, by faults or by causes beyond our control. Do not rely on TELAU alone to remind you of a vital medicine. We may improve or change functions and update these terms. Important changes are announced in the application and, where necessary, we will ask you to accept them before you go on using your account.",
    ],
    [
      "Leaving TELAU",
      `You can stop using TELAU whenever you like, free of charge and without giving a reason. To close your account and delete your data use “Delete my account” in My account → My data, or write to ${LEGAL_CONTACT_EMAIL} from your account's e-mail address. The Privacy policy explains what is erased at once and what has to be kept by law.`,
    ],
    [
      "Contact",
      `For any question or complaint about these terms write to ${LEGAL_CONTACT_EMAIL}. We will answer as soon as we can and, in any case, within the time that your country's consumer law sets.`,
    ],
  ],

  privacy: [
    [
      "Who processes your data",
      `The controller is ${OPERATOR.name}, tax identification number ${OPERATOR.taxId}, with its address at ${OPERATOR.address}. For anything to do with your personal data, including the exercise of your rights, write to ${LEGAL_CONTACT_EMAIL}.`,
    ],
    [
      "Which data we store",
      "We store the data you sign up with (name, e-mail address and, if you give it, telephone number); the health data you enter or upload, such as your history, medication, readings, documents and reports; your appointments and the messages with your professionals; the conversations with the support assistant, which are deleted after 90 days; and minimal technical data, such as your time zone and the identifier that lets us send notifications to your device.",
    ],
    [
      "What we use them for",
      `We use your data to provide the service: to show you your information, remind you of your medication, manage your appointments and put you in touch with your professionals. We send you the newsletter only if you ticked its box when you signed up or switched it on later; it is never prepared with health data, and you can unsubscribe with the link in every message or by writing to ${LEGAL_CONTACT_EMAIL}. We do not sell your data or pass them on for advertising.`,
    ],
    [
      "Your health data",
      "Health data have special protection. We process them with the explicit consent that you give in a separate box when you create your account, and only for the purposes in this policy. You can withdraw that consent at any time by closing your account; what was done until then remains lawful. TELAU cannot work without these data, so withdrawing your consent means that you stop using the service.",
    ],
    [
      "Who can see them",
      "Your data can be seen by you; by the caregivers of your family network whom you authorise; and by each doctor with whom you share your follow-up or have an appointment. They are also processed, on our instructions and under a duty of confidentiality, by the technical providers of hosting, video calls, transcription and artificial intelligence. We hand them to an authority only when a law obliges us to. You can withdraw a caregiver's or a doctor's access in the application itself.",
    ],
    [
      "Artificial intelligence",
      "When you ask the assistant a question, upload a document or ask for a summary, the text that is needed is sent to an artificial intelligence provider only to prepare the answer. Our contract with that provider forbids it to train models with your texts. No decision that affects you significantly is made by automatic means alone: decisions about your health are made by you and your professionals.",
    ],
    [
      "How long and where",
      "We keep your data for as long as your account is open. When you close it they are erased, except for what the law obliges us to keep, which is locked and used only to meet that obligation. The data are hosted on servers in the European Union, encrypted in transit and at rest. If a provider had to process them from another country, it would do so only with the safeguards that the General Data Protection Regulation requires, such as the European Commission's standard contractual clauses.",
    ],
    [
      "Your rights",
      `You can access, correct and erase your data, take them to another service, restrict their use or object to it. In My account → My data you can download everything your account holds and delete the account yourself; messages, appointments and reports with your doctors are part of the clinical record and are kept locked for the legal period. For everything else write to ${LEGAL_CONTACT_EMAIL}. If you believe that we have not respected your rights, you can complain to the data-protection authority: in Colombia, the Superintendence of Industry and Commerce, under Law 1581 of 2012; in the European Union, the authority of your country (in Spain, the Spanish Data Protection Agency), under Regulation (EU) 2016/679.`,
    ],
    [
      "Minors",
      `Minors may use TELAU only through a parent or legal representative, who opens the account or creates the profile and gives consent on their behalf. If you know that a minor has created an account alone, write to ${LEGAL_CONTACT_EMAIL} and we will close it.`,
    ],
  ],

  legal: [
    [
      "Owner",
      `The owner of this website and of the TELAU application is ${OPERATOR.name}, tax identification number ${OPERATOR.taxId}, a company registered at the ${OPERATOR.registry}.`,
    ],
    ["Registered address", `The registered address is ${OPERATOR.address}.`],
    ["Contact", `You can reach the owner directly and effectively by writing to ${LEGAL_CONTACT_EMAIL}.`],
    [
      "Purpose",
      `The website ${website} presents TELAU. The application offers health professionals software for their agenda, video consultations, clinical records and the transcription of consultations, and offers patients an application to organise their health and communicate with their professionals. TELAU is not an emergency service, gives no health care of its own and makes no diagnoses.`,
    ],
    [
      "Intellectual and industrial property",
      "TELAU's texts, design, drawings, code and trade marks belong to the owner or are used under licence. You may use them for your personal use of the service; any other reproduction, distribution or adaptation needs written permission. The documents and data that you upload remain yours: you only give us the permission we need to store them, process them and show them to you.",
    ],
    [
      "Liability",
      "The owner takes care that the information in the service is correct and that it runs safely, but is not liable for interruptions beyond its control, for the content of other people's websites that are linked to, or for the care given by the professionals, who act independently. Nothing said here limits any liability that the law does not allow to be limited.",
    ],
    [
      "Privacy and cookies",
      "How your personal data are processed is explained in the Privacy and health data policy. What is stored on your device is explained in the Cookie policy.",
    ],
    [
      "Applicable law",
      "This notice is governed by the law of the European Union and by that of the country in which the owner is established. If you are a consumer you always keep the rights that the law of your country of residence gives you, including the right to go to its courts.",
    ],
  ],

  cookies: [
    [
      "What they are",
      "Cookies are small files that a website stores on your device. There are other kinds of storage that serve the same purpose, such as the browser's local storage or that of a phone application. This policy covers all of them.",
    ],
    [
      "Which ones we use",
      `TELAU uses only technical storage, which the application cannot work without. We use no advertising or analytics cookies and do not follow what you do on other websites. The presentation website ${website} counts its visits without cookies and without storing IP addresses.`,
    ],
    [
      "Your session",
      "When you sign in we store a session identifier, so that you are not asked for your password on every page. In the browser it lasts as long as the tab is open, unless you tick “Keep me signed in on this computer”: it is then kept for up to seven days. In the phone application it is stored encrypted until it expires or you sign out.",
    ],
    [
      "Your preferences",
      "We remember your language and approximate country, the text size, the contrast, the dark mode, the senior mode and the family profile in use, so that you do not have to choose them every time.",
    ],
    [
      "Temporary data",
      "Some functions store just enough to go on where you were: medication alarms and their snoozes, an appointment you are booking, the question typed for the medical-evidence search, a pending family invitation and, while the tab is open, the conversation with the assistant.",
    ],
    [
      "Other companies' services",
      "Three functions load outside services only when you use them, and those services may store data of their own on your device: Google, if you sign in with your Google account; the video-call provider, during a video consultation; and the video player, which is shown in its no-cookie mode until you press play.",
    ],
    [
      "Why we do not ask for permission",
      "Article 22.2 of the Spanish Law 34/2002 on information-society services and electronic commerce requires no consent for technical storage that is needed to provide a service you asked for. Should we ever use analytics or advertising cookies, we would tell you beforehand and you could refuse them.",
    ],
    [
      "How to delete them",
      "You can delete what is stored in the settings of your browser or phone, under website data or application data. Signing out of TELAU deletes the session identifier. If you delete your preferences, the application starts again with its original settings; the data in your account are not lost.",
    ],
    ["Contact", `If you have questions about this policy write to ${LEGAL_CONTACT_EMAIL}.`],
  ],
};
