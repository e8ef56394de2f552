import type * as flags from "./flags";

export type FlagCountry = keyof typeof flags;

// biome-ignore format: a table
const ROWS: [country: FlagCountry, name: string, dial: string][] = [
  ["ES", "Spain", "+34"], ["US", "United States", "+1"], ["CA", "Canada", "+1"], ["MX", "Mexico", "+52"],
  ["AR", "Argentina", "+54"], ["BO", "Bolivia", "+591"], ["BR", "Brazil", "+55"], ["CL", "Chile", "+56"],
  ["CO", "Colombia", "+57"], ["CR", "Costa Rica", "+506"], ["CU", "Cuba", "+53"],
  ["DO", "Dominican Republic", "+1"], ["EC", "Ecuador", "+593"], ["SV", "El Salvador", "+503"],
  ["GT", "Guatemala", "+502"], ["HN", "Honduras", "+504"], ["NI", "Nicaragua", "+505"],
  ["PA", "Panama", "+507"], ["PY", "Paraguay", "+595"], ["PE", "Peru", "+51"], ["PR", "Puerto Rico", "+1"],
  ["UY", "Uruguay", "+598"], ["VE", "Venezuela", "+58"], ["GB", "United Kingdom", "+44"],
  ["IE", "Ireland", "+353"], ["PT", "Portugal", "+351"], ["FR", "France", "+33"], ["DE", "Germany", "+49"],
  ["IT", "Italy", "+39"], ["NL", "Netherlands", "+31"], ["BE", "Belgium", "+32"],
  ["LU", "Luxembourg", "+352"], ["CH", "Switzerland", "+41"], ["AT", "Austria", "+43"],
  ["AD", "Andorra", "+376"], ["MC", "Monaco", "+377"], ["MT", "Malta", "+356"], ["CY", "Cyprus", "+357"],
  ["GR", "Greece", "+30"], ["TR", "Turkey", "+90"], ["PL", "Poland", "+48"], ["CZ", "Czech Republic", "+420"],
  ["SK", "Slovakia", "+421"], ["HU", "Hungary", "+36"], ["RO", "Romania", "+40"], ["BG", "Bulgaria", "+359"],
  ["HR", "Croatia", "+385"], ["SI", "Slovenia", "+386"], ["RS", "Serbia", "+381"],
  ["BA", "Bosnia and Herzegovina", "+387"], ["ME", "Montenegro", "+382"], ["MK", "North Macedonia", "+389"],
  ["AL", "Albania", "+355"], ["XK", "Kosovo", "+383"], ["UA", "Ukraine", "+380"], ["BY", "Belarus", "+375"],
  ["MD", "Moldova", "+373"], ["RU", "Russia", "+7"], ["KZ", "Kazakhstan", "+7"], ["GE", "Georgia", "+995"],
  ["AM", "Armenia", "+374"], ["AZ", "Azerbaijan", "+994"], ["EE", "Estonia", "+372"],
  ["LV", "Latvia", "+371"], ["LT", "Lithuania", "+370"], ["FI", "Finland", "+358"], ["SE", "Sweden", "+46"],
  ["NO", "Norway", "+47"], ["DK", "Denmark", "+45"], ["IS", "Iceland", "+354"], ["MA", "Morocco", "+212"],
  ["DZ", "Algeria", "+213"], ["TN", "Tunisia", "+216"], ["LY", "Libya", "+218"], ["EG", "Egypt", "+20"],
  ["SD", "Sudan", "+249"], ["ET", "Ethiopia", "+251"], ["KE", "Kenya", "+254"], ["TZ", "Tanzania", "+255"],
  ["UG", "Uganda", "+256"], ["RW", "Rwanda", "+250"], ["NG", "Nigeria", "+234"], ["GH", "Ghana", "+233"],
  ["CI", "Côte d'Ivoire", "+225"], ["SN", "Senegal", "+221"], ["ML", "Mali", "+223"],
  ["CM", "Cameroon", "+237"], ["CD", "DR Congo", "+243"], ["AO", "Angola", "+244"],
  ["MZ", "Mozambique", "+258"], ["ZM", "Zambia", "+260"], ["ZW", "Zimbabwe", "+263"],
  ["NA", "Namibia", "+264"], ["BW", "Botswana", "+267"], ["ZA", "South Africa", "+27"],
  ["SA", "Saudi Arabia", "+966"], ["AE", "United Arab Emirates", "+971"], ["QA", "Qatar", "+974"],
  ["BH", "Bahrain", "+973"], ["KW", "Kuwait", "+965"], ["OM", "Oman", "+968"], ["JO", "Jordan", "+962"],
  ["LB", "Lebanon", "+961"], ["IL", "Israel", "+972"], ["PS", "Palestine", "+970"], ["IQ", "Iraq", "+964"],
  ["IR", "Iran", "+98"], ["SY", "Syria", "+963"], ["YE", "Yemen", "+967"], ["AF", "Afghanistan", "+93"],
  ["PK", "Pakistan", "+92"], ["IN", "India", "+91"], ["BD", "Bangladesh", "+880"], ["LK", "Sri Lanka", "+94"],
  ["NP", "Nepal", "+977"], ["CN", "China", "+86"], ["HK", "Hong Kong", "+852"], ["MO", "Macau", "+853"],
  ["TW", "Taiwan", "+886"], ["JP", "Japan", "+81"], ["KR", "South Korea", "+82"], ["MN", "Mongolia", "+976"],
  ["VN", "Vietnam", "+84"], ["TH", "Thailand", "+66"], ["LA", "Laos", "+856"], ["KH", "Cambodia", "+855"],
  ["MM", "Myanmar", "+95"], ["MY", "Malaysia", "+60"], ["SG", "Singapore", "+65"], ["ID", "Indonesia", "+62"],
  ["PH", "Philippines", "+63"], ["AU", "Australia", "+61"], ["NZ", "New Zealand", "+64"],
  ["FJ", "Fiji", "+679"],
];

/** In the picker's order. Of the countries that share a code, the first lends it its flag. */
export const PhoneDialCodes = ROWS.map(([country, name, dial]) => ({ country, name, dial }));

const PhoneDialCodesLongestFirst = PhoneDialCodes.toSorted(
  (one, other) => other.dial.length - one.dial.length,
);

interface PhoneParts {
  prefix: string;
  /** Digits only. */
  rest: string;
}

export const digitsOf = (text: string) => text.replace(/\D/g, "");

export const knownDialOf = (phone: string) =>
  PhoneDialCodesLongestFirst.find(({ dial }) => phone.trim().startsWith(dial))?.dial;

export function splitPhoneNumber(phone: string | undefined = ""): PhoneParts {
  const dial = knownDialOf(phone);
  return { prefix: dial ?? "+34", rest: digitsOf(phone.trim().slice(dial?.length)) };
}

export const groupPhoneDigits = (digits: string) => digits.match(/.{1,3}/g)?.join(" ") ?? "";

export function findDialCodes(search: string) {
  const wanted = search.trim().toLowerCase();
  return PhoneDialCodes.filter(
    ({ country, name, dial }) =>
      name.toLowerCase().includes(wanted) || dial.includes(wanted) || country.toLowerCase() === wanted,
  );
}
