/** The frame of a printed page. It stays for as long as the printer may read it, and holds somebody's data. */
export const PRINTOUT_ID = "printout";
export const removePrintout = () => document.getElementById(PRINTOUT_ID)?.remove();
