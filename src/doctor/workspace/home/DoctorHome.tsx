import type { LucideIcon } from "lucide-react";
import { MessageCircleMore } from "lucide-react";
import type { ReactNode } from "react";
import { useNavigate } from "react-router";
import type { BackendAccess } from "@/core/request";
import { labelText } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { isFeatureEnabled } from "@/session/features";
import type { Hue } from "@/ui/display/hue";
import { IconTile } from "@/ui/IconTile";
import { DoctorTabs } from "../DoctorTabs";
import type { OpenDoctorScreen } from "../frame/doctorScreens";
import { ClinicalCalculator, ConsensusMeterModal, PreventiveCalendar } from "../frame/tools";
import { useTools } from "../frame/useTools";
import type { DoctorProfileRecord } from "../useDoctorProfile";
import { DoctorHomeDesktop } from "./DoctorHomeDesktop";
import { EvidenceAskBox } from "./EvidenceAskBox";
import { EmblemPicture, Greeting } from "./Greeting";
import { HomeTiles, type HomeToolId, HomeTools, navigateHomeTile } from "./homeTiles";

interface DoctorHomeProps extends BackendAccess {
  onNavigate: OpenDoctorScreen;
  doctorProfile?: DoctorProfileRecord;
  /** The wide layout has it above the navigation bar. */
  notice: ReactNode;
  onOpenScribe: () => void;
}

/** The portal's first screen, below the navigation bar. The window's width alone chooses between two layouts. */
export function DoctorHome({
  apiUrl,
  authHeaders,
  onNavigate,
  doctorProfile,
  notice,
  onOpenScribe,
}: DoctorHomeProps) {
  const { t } = useI18n();
  const navigate = useNavigate();
  const { openTool, toolProps } = useTools<HomeToolId>({ apiUrl, authHeaders });

  return (
    <>
      <DoctorHomeDesktop onNavigate={onNavigate} doctorProfile={doctorProfile} />
      <main className="mx-auto flex max-w-[40rem] flex-col gap-4 px-4 pt-4 pb-14 lg:hidden [@media(max-height:760px)]:gap-3 [@media(max-height:700px)]:pt-2">
        <div className="flex items-center justify-between gap-4">
          <div className="min-w-0">
            <Greeting doctorProfile={doctorProfile} />
            <p className="mt-1.5 text-sm text-pretty text-muted [@media(max-height:760px)]:hidden">
              {t("dh2_subtitle")}
            </p>
          </div>
          <EmblemPicture className="size-24 max-sm:large-text:hidden [@media(max-height:760px)]:size-16" />
        </div>
        <EvidenceAskBox
          onNavigate={onNavigate}
          dictateLabel={t("doctorhome_dictar_busqueda_o_consulta")}
          stopLabel={t("doctorhome_detener_grabacion")}
        />
        {notice}
        <div className="grid grid-cols-3 gap-2.5 max-sm:in-data-[text-size=xl]:grid-cols-2 [@media(max-height:900px)]:gap-2">
          {HomeTiles.map(({ id, title, icon, hue }) => (
            <TileButton
              key={id}
              title={labelText(t, title)}
              icon={icon}
              hue={hue}
              onClick={() => navigateHomeTile(id, onNavigate, navigate)}
            />
          ))}
          {HomeTools.map(({ id, title, icon, hue }) => (
            <TileButton
              key={id}
              title={labelText(t, title)}
              icon={icon}
              hue={hue}
              onClick={() => (id === "soap" ? onOpenScribe() : openTool(id))}
            />
          ))}
          {isFeatureEnabled("chat") && (
            <TileButton
              title={t("doctornav_chat_title")}
              icon={MessageCircleMore}
              hue="pink"
              onClick={() => void navigate("/medical-chat")}
            />
          )}
        </div>
      </main>
      <DoctorTabs activeTab="home" onNavigate={onNavigate} />

      <ClinicalCalculator {...toolProps("calc")} patientId={doctorProfile?.user_id} withExample />
      <PreventiveCalendar {...toolProps("prev")} patientId={doctorProfile?.user_id} />
      <ConsensusMeterModal {...toolProps("cons")} />
    </>
  );
}

interface TileButtonProps {
  title: string;
  icon: LucideIcon;
  hue: Hue;
  onClick: () => void;
}

function TileButton({ title, icon: Icon, hue, onClick }: TileButtonProps) {
  return (
    <button
      type="button"
      onClick={onClick}
      className="flex flex-col items-center gap-2 rounded-lg border border-line bg-surface px-1.5 py-3 shadow-sm transition active:scale-[0.98] [@media(max-height:900px)]:gap-1 [@media(max-height:900px)]:py-2"
    >
      <IconTile icon={Icon} hue={hue} className="[@media(max-height:900px)]:size-9" />
      <span className="flex min-h-8 items-center text-center text-xs leading-tight font-semibold text-balance">
        {title}
      </span>
    </button>
  );
}
