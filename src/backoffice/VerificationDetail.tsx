import { Inbox } from "lucide-react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { failureText } from "@/session/failureText";
import { useLoad } from "@/session/useLoad";
import { Button } from "@/ui/Button";
import { EmptyState } from "@/ui/EmptyState";
import { LoadFailed } from "@/ui/LoadFailed";
import { loadVerificationList } from "./verification/api";
import { Review } from "./verification/Review";
import { ReviewHeader } from "./verification/ReviewHeader";

interface VerificationDetailProps extends BackendAccess {
  /** Only for a doctor, who looks at the own file. */
  onBack?: () => void;
  onLogout?: () => void;
}

/** The doctors' files, for a verifier to approve or reject. */
export function VerificationDetail({ onBack, onLogout, ...access }: VerificationDetailProps) {
  const { t } = useI18n();
  const list = useLoad(access, loadVerificationList);
  const back = (label: string) =>
    onBack && (
      <Button variant="secondary" onClick={onBack}>
        {label}
      </Button>
    );

  if (list.status === "loading" || (list.status === "ready" && list.reloading)) {
    return (
      <main aria-busy className="flex min-h-dvh flex-col items-center justify-center">
        <EmptyState
          busy
          title={t("loading_doctors_verif")}
          text={t("verificationdetail_conectando_con_el_registro_colegial")}
        />
      </main>
    );
  }

  if (list.status === "failed") {
    return (
      <main className="grid min-h-dvh place-items-center">
        <h1 className="sr-only">{t("verification_panel")}</h1>
        <LoadFailed
          text={failureText(list.error, t, {
            otherwise: "verificationdetail_error_al_cargar_los_medicos",
            unreachable: "verificationdetail_error_de_conexion_al_obtener",
          })}
          onRetry={list.reload}
          secondaryAction={back(t("return_home"))}
        />
      </main>
    );
  }

  if (list.data.length === 0) {
    return (
      <>
        <ReviewHeader picture="/images/telau_emblem.png" chip={t("verification_panel")} onLogout={onLogout} />
        <main className="pt-12">
          <h1 className="sr-only">{t("verification_panel")}</h1>
          <EmptyState
            icon={Inbox}
            title={t("verificationdetail_bandeja_de_verificacion_al_dia")}
            text={t("verificationdetail_no_se_han_encontrado_expedientes")}
            action={<Button onClick={list.reload}>{t("verificationdetail_cargar_censo_completo")}</Button>}
            secondaryAction={back(t("returning"))}
          />
        </main>
      </>
    );
  }

  return (
    <Review
      access={access}
      records={list.data}
      onChange={list.replace}
      recheck={list.refresh}
      onBack={onBack}
      onLogout={onLogout}
    />
  );
}
