/** The files that a paste carries; none when it is text alone. */
export function pastedFiles(event: { clipboardData: DataTransfer | null }): File[] {
  return Array.from(event.clipboardData?.items ?? [])
    .filter((item) => item.kind === "file")
    .map((item) => item.getAsFile())
    .filter((file) => file !== null);
}
