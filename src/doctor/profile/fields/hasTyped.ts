/** Whether a form holds more than what is stored. Its point is left out: the map finds that by itself. */
export const hasTyped = (form: object, stored: object) => written(form) !== written(stored);

const POINT = ["latitude", "longitude", "lat", "lng"];

const written = (form: object) =>
  JSON.stringify(form, (name, value) => (POINT.includes(name) ? undefined : value));
