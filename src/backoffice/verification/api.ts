/*
 * Reads the doctors' files and stores a decision on one of them, both through the shared request
 * helpers.
 */
import { type BackendAccess, request, requestList } from "@/core/request";
import { sourceOf, type VerificationRecord, type VerificationStatus } from "./record";

/** All doctors, not only those who wait. */
export const loadVerificationList = (access: BackendAccess) =>
  requestList<VerificationRecord>(access, "/api/doctor-verification/doctors", {
    query: { include_all: true },
  });

/**
 * The source goes along because an id alone may name two files. A missing id is sent as an empty
 * text.
 */
export const setVerificationStatus = (
  access: BackendAccess,
  record: VerificationRecord,
  status: VerificationStatus,
  notes: string,
) =>
  request(access, "/api/doctor-verification/doctors/:id/status", {
    method: "PATCH",
    params: { id: record.id ?? "" },
    query: { source: sourceOf(record) },
    json: { verification_status: status, verification_notes: notes },
  });
