/** Hands a file to the person: the browser saves it under this name. */
export function saveFile(file: Blob, name: string, keptFor = 2000) {
  const address = URL.createObjectURL(file);
  saveFrom(address, name);
  // The browser reads the file after the click has returned.
  setTimeout(() => URL.revokeObjectURL(address), keptFor);
}

/** The same for what lies at an address. */
export function saveFrom(address: string, name: string) {
  const link = document.createElement("a");
  link.href = address;
  link.download = name;
  document.body.append(link);
  link.click();
  link.remove();
}
