import { TriangleAlert } from "lucide-react";
import { useLocation } from "react-router";
import { isRefusal, type RequestError } from "@/core/request";
import type { Translate } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { shownOf, useLoad } from "@/session/useLoad";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { EmptyState } from "@/ui/EmptyState";
import { LinkButton } from "@/ui/LinkButton";
import { LoadFailed } from "@/ui/LoadFailed";
import { EmergencyCard } from "./emergency/EmergencyCard";
import { EmergencyHeader } from "./emergency/EmergencyHeader";
import { recordIdIn } from "./emergency/emergencyRecord";
import { getEmergencyRecord } from "./passport/api";
import { HistoryPinGate } from "./pin/HistoryPinGate";

interface EmergencyPassportViewProps {
  apiUrl: string;
  onNavigateLogin: () => void;
}

function whyNot(error: RequestError | undefined, t: Translate): string {
  if (!error) return t("emergencypassportv_identificador_de_paciente_no_proporc");
  const { status } = error;
  if (status === 404) return t("emergencypassportv_no_se_encontro_la_ficha");
  return isRefusal(error)
    ? t("emergencypassportv_error_del_servidor_al_cargar", { status })
    : t("emergencypassportv_error_al_cargar_la_informacion_de");
}

/** What a rescuer sees after scanning the emergency code. Nobody signs in, and no token is sent. */
export function EmergencyPassportView({ apiUrl, onNavigateLogin }: EmergencyPassportViewProps) {
  const { t } = useI18n();
  const id = recordIdIn(useLocation().pathname);
  const load = useLoad(id ? { apiUrl, authHeaders: {} } : undefined, getEmergencyRecord, id);
  const record = shownOf(load);
  const failure = load.status === "failed" ? load : undefined;

  return (
    <main className="mx-auto flex w-full max-w-7xl flex-col gap-3 px-3 pt-[max(0.625rem,env(safe-area-inset-top))] pb-10 sm:gap-5 sm:px-6 sm:pt-6">
      <EmergencyHeader record={record} />
      {record ? (
        <div className="grid grid-cols-1 items-start gap-4 lg:grid-cols-2 lg:grid-rows-[auto_1fr] lg:gap-x-6 print:block">
          <EmergencyCard record={record} />
          <div className="lg:row-span-2">
            <HistoryPinGate key={id} apiUrl={apiUrl} link={{ kind: "emergency", id }} profile={record} />
          </div>
          <footer className="flex flex-col items-center text-center text-xs text-muted">
            <p>{t("emergencypassportv_esta_ficha_medica_tactica_se")}</p>
            <LinkButton onClick={onNavigateLogin} className="text-center! print:hidden">
              {t("emergencypassportv_eres_el_paciente_iniciar_sesion")}
            </LinkButton>
          </footer>
        </div>
      ) : id && !failure ? (
        <Card aria-busy>
          <EmptyState
            busy
            title={t("emergencypassportv_accediendo_a_ficha_medica_segura")}
            text={t("emergencypassportv_cifrado_de_datos_en_transito")}
          />
        </Card>
      ) : (
        <Card>
          <LoadFailed
            icon={TriangleAlert}
            message={t("emergencypassportv_no_se_pudo_cargar_la")}
            text={whyNot(failure?.error, t)}
            onRetry={failure && !failure.missing ? load.reload : undefined}
            secondaryAction={
              <Button variant="secondary" onClick={onNavigateLogin}>
                {t("emergencypassportv_ir_a_inicio_de_sesion")}
              </Button>
            }
          />
        </Card>
      )}
    </main>
  );
}
