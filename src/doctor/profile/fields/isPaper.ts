/** A picture or a PDF. A device that doesn't know a file's type sends it without one: then its name tells. */
export const isPaper = ({ name, type }: File) =>
  type && type !== "application/octet-stream"
    ? /^(image\/(?!svg)|application\/pdf$)/.test(type)
    : /\.(jpe?g|png|webp|hei[cf]|pdf)$/i.test(name);
