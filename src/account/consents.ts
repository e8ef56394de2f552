/** What a person has agreed to. The newsletter is a free choice and never needed. */
export interface Consents {
  terms: boolean;
  privacy: boolean;
  health: boolean;
  marketing: boolean;
}

export const EMPTY_CONSENTS: Consents = { terms: false, privacy: false, health: false, marketing: false };

/** Doctors accept no processing of their own health data: for them `withHealth` is false. */
export function allConsentsGiven(value: Partial<Consents>, withHealth = true): boolean {
  return Boolean(value.terms && value.privacy && (!withHealth || value.health));
}

export function consentFields(value: Partial<Consents>) {
  return {
    accept_terms: Boolean(value.terms),
    accept_privacy: Boolean(value.privacy),
    accept_health_data: Boolean(value.health),
    accept_marketing: Boolean(value.marketing),
  };
}
