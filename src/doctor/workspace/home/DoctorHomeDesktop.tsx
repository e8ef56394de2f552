import { ArrowRight } from "lucide-react";
import { useNavigate } from "react-router";
import { labelText } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { IconTile } from "@/ui/IconTile";
import type { OpenDoctorScreen } from "../frame/doctorScreens";
import type { DoctorProfileRecord } from "../useDoctorProfile";
import { EvidenceAskBox } from "./EvidenceAskBox";
import { EmblemPicture, Greeting } from "./Greeting";
import { HomeTiles, navigateHomeTile } from "./homeTiles";

interface DoctorHomeDesktopProps {
  onNavigate: OpenDoctorScreen;
  doctorProfile?: DoctorProfileRecord;
}

/** The home from 1024 px on. */
export function DoctorHomeDesktop({ onNavigate, doctorProfile }: DoctorHomeDesktopProps) {
  const { t } = useI18n();
  const navigate = useNavigate();
  return (
    <main className="mx-auto hidden w-full max-w-[88rem] px-8 pt-10 pb-18 lg:block">
      <div className="flex items-center justify-between gap-12">
        <div className="max-w-[44rem] min-w-0 flex-1">
          <Greeting doctorProfile={doctorProfile} />
          <p className="mt-3 text-lg font-semibold text-pretty">{t("dh2_subtitle")}</p>
          <p className="mt-1 text-sm text-pretty text-muted">{t("dh2_text")}</p>
          <EvidenceAskBox
            onNavigate={onNavigate}
            dictateLabel={t("doctorhomedesktop_dictar_consulta_con_voz")}
            className="mt-6"
          />
        </div>
        <EmblemPicture className="me-8 size-64" />
      </div>
      <div className="mt-10 grid grid-cols-2 gap-4 xl:grid-cols-4">
        {HomeTiles.map(({ id, title, text, icon: Icon, hue }) => (
          <button
            key={id}
            type="button"
            onClick={() => navigateHomeTile(id, onNavigate, navigate)}
            className="group flex items-start gap-4 rounded-xl border border-line bg-surface p-5 text-start shadow-sm transition hover:border-brand-line hover:shadow-md xl:flex-col"
          >
            <IconTile icon={Icon} hue={hue} />
            <span className="flex min-w-0 flex-1 flex-col self-stretch">
              <span className="flex items-start justify-between gap-3 font-bold">
                {labelText(t, title)}
                <ArrowRight
                  size={18}
                  aria-hidden
                  className="mt-1 shrink-0 text-faint transition group-hover:translate-x-0.5 group-hover:text-brand rtl:-scale-x-100"
                />
              </span>
              <span className="mt-1 text-sm text-pretty text-muted">{t(text)}</span>
            </span>
          </button>
        ))}
      </div>
    </main>
  );
}
