import { BadgeCheck, BookUser, SearchX } from "lucide-react";
import { useState } from "react";
import { useNavigate } from "react-router";
import { shareByWhatsApp } from "@/core/sharing";
import { translateSpecialty } from "@/i18n/catalogTranslations";
import { useI18n } from "@/i18n/useI18n";
import { shownOf, useLoad } from "@/session/useLoad";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { EmptyState } from "@/ui/EmptyState";
import { LoadFailed } from "@/ui/LoadFailed";
import { LoadingState } from "@/ui/LoadingState";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { type DirectorySpecialist, listSpecialists } from "./directory/api";
import { DirectoryFilters } from "./directory/DirectoryFilters";
import { DirectoryProfileSheet } from "./directory/DirectoryProfileSheet";
import { SpecialistCard } from "./directory/SpecialistCard";
import { EVERYBODY, enquiryText, firstSelection, matchingSpecialists } from "./directory/specialists";

interface DoctorDirectoryModalProps {
  isOpen: boolean;
  onClose: () => void;
  /** What the assistant has suggested, by its Spanish name. */
  recommendedSpecialty?: string;
  apiUrl?: string;
  patientName?: string;
}

/** The platform's verified specialists, over the patient's pages. Each opening starts anew. */
export function DoctorDirectoryModal({ isOpen, ...directory }: DoctorDirectoryModalProps) {
  return isOpen ? <Directory key={directory.recommendedSpecialty} {...directory} /> : null;
}

function Directory({
  onClose,
  recommendedSpecialty: recommended = "",
  apiUrl = "",
  patientName = "",
}: Omit<DoctorDirectoryModalProps, "isOpen">) {
  const { t, language } = useI18n();
  const navigate = useNavigate();
  const specialists = useLoad({ apiUrl, authHeaders: {} }, listSpecialists);
  const [selection, setSelection] = useState(firstSelection(recommended));
  const [search, setSearch] = useState("");
  const [profile, setProfile] = useState<DirectorySpecialist>();
  const shown = matchingSpecialists(shownOf(specialists) ?? [], selection, search);

  function openDirectoryWhatsApp({ full_name: doctor = "", specialty = "" }: DirectorySpecialist) {
    setProfile(undefined);
    const enquiry = {
      doctor,
      specialty: translateSpecialty(specialty, language, t),
      patientName,
      referred: recommended !== "",
    };
    shareByWhatsApp(enquiryText(enquiry, t));
  }

  function requestVisit() {
    onClose();
    void navigate("/paciente/especialistas");
  }

  function showEverybody() {
    setSelection(EVERYBODY);
    setSearch("");
  }

  return (
    <FullScreenPage
      title={t("doctordirectorymod_directorio_de_especialistas")}
      subtitle={t("doctordirectorymod_conectate_al_instante_con_medicos")}
      icon={<BookUser size={20} aria-hidden />}
      actions={
        <Badge tone="success" icon={BadgeCheck} className="max-lg:hidden">
          {t("doctordirectorymod_verificados")}
        </Badge>
      }
      maxWidth="5xl"
      bodyClassName="flex flex-col gap-4"
      onClose={onClose}
    >
      <DirectoryFilters
        recommended={recommended}
        selection={selection}
        onSelect={setSelection}
        search={search}
        onSearch={setSearch}
      />
      {specialists.status === "loading" ? (
        <LoadingState label={t("directory_loading")} />
      ) : specialists.status === "failed" ? (
        <LoadFailed message={t("directory_load_error")} onRetry={specialists.reload} />
      ) : specialists.data.length === 0 ? (
        <EmptyState icon={BookUser} title={t("directory_empty")} />
      ) : shown.length === 0 ? (
        <EmptyState
          icon={SearchX}
          title={t("doctordirectorymod_no_encontramos_especialistas_con_ese")}
          text={t("doctordirectorymod_intenta_buscar_con_otra_especialidad")}
          action={<Button onClick={showEverybody}>{t("doctordirectorymod_ver_todos_los_medicos")}</Button>}
        />
      ) : (
        <ul className="grid grid-cols-1 gap-4 md:grid-cols-2">
          {shown.map((specialist, place) => (
            <SpecialistCard
              key={specialist.id ?? specialist.user_id ?? `place ${place}`}
              specialist={specialist}
              onProfile={() => setProfile(specialist)}
              onWhatsApp={() => openDirectoryWhatsApp(specialist)}
              onRequest={requestVisit}
            />
          ))}
        </ul>
      )}
      <div className="flex flex-wrap items-center justify-between gap-3">
        <p aria-live="polite" className="text-sm text-muted">
          {specialists.status === "ready" &&
            (shown.length === 1
              ? t("esp_result_one")
              : `${shown.length} ${t("doctordirectorymod_especialistas_encontrados")}`)}
        </p>
        <Button variant="secondary" onClick={onClose}>
          {t("doctordirectorymod_cerrar_directorio")}
        </Button>
      </div>
      {profile && (
        <DirectoryProfileSheet
          specialist={profile}
          onClose={() => setProfile(undefined)}
          onWhatsApp={() => openDirectoryWhatsApp(profile)}
          onRequest={requestVisit}
        />
      )}
    </FullScreenPage>
  );
}
