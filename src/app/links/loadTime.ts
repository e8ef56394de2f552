/** The address as it was when the page loaded. Later navigation does not change what follows from it. */
const { pathname, search } = window.location;

export const LOAD_PATH = pathname;
export const LOAD_QUERY = new URLSearchParams(search);
