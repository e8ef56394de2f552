export function NewVersionBanner() {
  return null;
}
