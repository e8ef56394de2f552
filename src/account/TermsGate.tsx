/*
 * Holds back the part of the app it wraps until the account on the backend no longer asks for
 * terms to be accepted. The gate loads the account once it mounts and then shows nothing, the
 * wrapped children or the dialog. The dialog keeps the ticked boxes and the opened legal document
 * in its own state, checks the boxes, and sends the acceptance through useAction. Success travels
 * back up through onAccepted, which flips a flag in the gate and lets the children through.
 */
import { ShieldCheck } from "lucide-react";
import { type ReactNode, useState } from "react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { useLoad } from "@/session/useLoad";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { FormError } from "@/ui/fields/FormError";
import { LAYER } from "@/ui/layers/layers";
import { ConsentCheckboxes } from "./ConsentCheckboxes";
import { allConsentsGiven, EMPTY_CONSENTS } from "./consents";
import { acceptTerms } from "./legal/api";
import { MandatoryPage } from "./legal/MandatoryPage";
import { LegalModal } from "./legal/sheet";
import type { LegalDocumentName } from "./legalDocuments";
import { getAccount } from "./userAccount";

interface TermsGateProps extends BackendAccess {
  /**
   * Handed down unchanged to the dialog's ghost button; the gate itself does nothing else to end
   * the session.
   */
  onLogout: () => void;
  /** What has to wait until the terms are accepted. */
  children?: ReactNode;
}

/** Covers everything until changed terms are accepted. The only other way out is to sign out. */
export function TermsGate({ apiUrl, authHeaders, onLogout, children }: TermsGateProps) {
  const access = { apiUrl, authHeaders };
  const account = useLoad(access, getAccount);
  // Needed because the loaded account still carries needs_terms from before the acceptance.
  // Without this flag the dialog would stay up after a successful save, until the account was
  // loaded again.
  const [accepted, setAccepted] = useState(false);

  // Rendering nothing here keeps the children unmounted, so none of their effects or requests
  // start before the answer is known. It also comes before the test on account.data, which has
  // nothing to judge while loading.
  if (account.status === "loading") return null;
  // An account that can't be checked is used until the next check.
  if (accepted || account.status === "failed" || !account.data?.needs_terms) return children;
  // The dialog takes the place of the children instead of lying over them: they mount when
  // accepted turns true, and start with fresh state.
  return <TermsDialog access={access} onAccepted={() => setAccepted(true)} onLogout={onLogout} />;
}

interface TermsDialogProps {
  access: BackendAccess;
  onAccepted: () => void;
  onLogout: () => void;
}

function TermsDialog({ access, onAccepted, onLogout }: TermsDialogProps) {
  const { t } = useI18n();
  // Every box starts unticked, so consent has to be an act of the person. The shared constant is
  // not changed: each edit replaces the whole object.
  const [consents, setConsents] = useState(EMPTY_CONSENTS);
  // Undefined means that no document is open. The setter goes straight to the checkboxes as
  // onOpenDoc, and closing the sheet sets it back to undefined, which leaves the ticks untouched.
  const [doc, setDoc] = useState<LegalDocumentName>();
  // The hook supplies the busy flag, the error text and the run function that the form below uses.
  // The parent's callback is passed in as onDone, so accept() does not report success itself.
  const acceptance = useAction(access, acceptTerms, {
    inline: true,
    failure: { otherwise: "terms_gate_fail", detail: "ignored" },
    onDone: onAccepted,
  });

  function accept() {
    // The request sends fixed true values, so this test is what ties it to the boxes. With terms
    // and privacy ticked but health not, the result is true && true && (false || false), which is
    // false, and the error appears without a request. The marketing box has no influence. The
    // health box counts because withHealth is left at its default of true.
    if (allConsentsGiven(consents)) void acceptance.run();
    else acceptance.setError(t("consent_err_all"));
  }

  return (
    <MandatoryPage title={t("terms_gate_title")} icon={ShieldCheck} zIndex={LAYER.termsGate}>
      <Card className="flex flex-col gap-4 p-5 sm:p-6">
        <p>{t("terms_gate_text")}</p>
        <ConsentCheckboxes
          value={consents}
          onChange={(next) => {
            setConsents(next);
            // A message about missing boxes or a failed save describes the earlier attempt, so it
            // goes away as soon as a box changes.
            acceptance.clearError();
          }}
          onOpenDoc={setDoc}
        />
        <FormError text={acceptance.error} />
        <Button size="lg" loading={acceptance.busy} onClick={accept}>
          {t(acceptance.busy ? "terms_gate_saving" : "terms_gate_accept")}
        </Button>
        <Button variant="ghost" onClick={onLogout}>
          {t("terms_gate_logout")}
        </Button>
      </Card>
      {doc && <LegalModal doc={doc} onClose={() => setDoc(undefined)} />}
    </MandatoryPage>
  );
}
