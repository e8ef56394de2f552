// Named one by one, so that the other flags of the package are not shipped.
// biome-ignore format: a table
export {
  AD, AE, AF, AL, AM, AO, AR, AT, AU, AZ, BA, BD, BE, BG, BH, BO, BR, BW, BY, CA, CD, CH, CI, CL, CM, CN,
  CO, CR, CU, CY, CZ, DE, DK, DO, DZ, EC, EE, EG, ES, ET, FI, FJ, FR, GB, GE, GH, GR, GT, HK, HN, HR, HU,
  ID, IE, IL, IN, IQ, IR, IS, IT, JO, JP, KE, KH, KR, KW, KZ, LA, LB, LK, LT, LU, LV, LY, MA, MC, MD, ME,
  MK, ML, MM, MN, MO, MT, MX, MY, MZ, NA, NG, NI, NL, NO, NP, NZ, OM, PA, PE, PH, PK, PL, PR, PS, PT, PY,
  QA, RO, RS, RU, RW, SA, SD, SE, SG, SI, SK, SN, SV, SY, TH, TN, TR, TW, TZ, UA, UG, US, UY, VE, VN, XK,
  YE, ZA, ZM, ZW,
} from "country-flag-icons/react/3x2";
