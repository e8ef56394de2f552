import type { BackendAccess } from "@/core/request";

export function OfficePhotosEditor(_props: BackendAccess) {
  return null;
}
