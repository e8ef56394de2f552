/*
 * Asks findUpdate for a newer version and, when there is one, shows a page with its notes and a
 * download button. The manifest in state decides whether anything is visible: setting it opens the
 * page and clearing it closes the page. The download state from usePackageDownload then steers the
 * rest, namely the button's label, whether the page may be closed, and what DownloadState
 * displays. A forced update uses the page without a way out, an optional one the page with a close
 * handler, and both share the same card.
 */
import { CircleCheck, Download, Rocket, ShieldCheck } from "lucide-react";
import { useEffect, useState } from "react";
import type { Translate } from "@/i18n/lookup";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { IconTile } from "@/ui/IconTile";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { LAYER } from "@/ui/layers/layers";
import { Notice } from "@/ui/Notice";
import { ProgressBar } from "@/ui/Progress";
import { Spinner } from "@/ui/Spinner";
import { MandatoryPage } from "./legal/MandatoryPage";
import { type PackageDownload, usePackageDownload } from "./updates/usePackageDownload";
import { findUpdate, type VersionManifest } from "./updates/versions";

interface UpdateModalProps {
  t: Translate;
  apiUrl: string;
}

/** Offers the newest native app inside the phone shell. Elsewhere it never shows. */
export function UpdateModal({ t, apiUrl }: UpdateModalProps) {
  // Undefined stands for several cases alike: the check is still running, it found nothing, or the
  // person put the update off.
  const [manifest, setManifest] = useState<VersionManifest>();
  const { download, startApkDownload } = usePackageDownload();

  useEffect(() => {
    // Each run of the effect has its own flag. When apiUrl changes or the component unmounts, the
    // cleanup lowers it, so a late answer for the old address can't overwrite the newer one.
    let wanted = true;
    void findUpdate(apiUrl).then((found) => wanted && setManifest(found));
    return () => {
      wanted = false;
    };
  }, [apiUrl]);

  // This return has to stay below the hooks, because React needs them to run in the same order on
  // every render.
  if (!manifest) return null;
  // A manifest that leaves the field out counts as an optional update.
  const forced = Boolean(manifest.forceUpdate);
  const downloading = download.status === "downloading";
  // Does nothing during a download. The guard matters although the "later" button is hidden then,
  // because FullScreenPage receives this same function as onClose. Closing only clears the state
  // and stores nothing, so the offer can return when the component mounts again or apiUrl changes.
  const close = () => !downloading && setManifest(undefined);
  // Takes off one leading v of either case before adding its own, so that "2.1.0", "v2.1.0" and
  // "V2.1.0" all come out as "v2.1.0" and none as "vv2.1.0".
  const version = `v${manifest.version.replace(/^v/i, "")}`;
  // Text keys for the download button, looked up by download.status. The button is hidden while
  // downloading, so that entry isn't displayed, but it keeps the lookup complete for every status.
  // "as const" preserves the literal keys, which a plain string type would lose.
  const start = {
    idle: "update_now",
    downloading: "update_now",
    completed: "updatemodal_reabrir_instalador",
    error: "updatemodal_reintentar_descarga",
  } as const;

  // Built once so that the forced and the optional page can't drift apart. Empty or absent notes
  // fall back to a general description, and line breaks within the notes are kept. The button
  // stays available after completion or an error, where it calls startApkDownload again with the
  // same manifest.
  const card = (
    <Card className="flex flex-col gap-5 p-6">
      <div className="flex items-center gap-4">
        <IconTile icon={Rocket} size="lg" />
        <Badge tone="brand">{version}</Badge>
      </div>
      <p className="whitespace-pre-line">{manifest.notes || t("new_version_desc")}</p>
      <p className="flex items-center gap-2 text-sm text-muted">
        <ShieldCheck size={18} aria-hidden className="shrink-0 text-success" />
        {t("updatemodal_actualizacion_oficial_in_app_de")}
      </p>
      <DownloadState download={download} t={t} />
      {!downloading && (
        <Button size="lg" icon={Download} onClick={() => startApkDownload(manifest)}>
          {t(start[download.status])}
        </Button>
      )}
      {!forced && !downloading && (
        <Button variant="ghost" onClick={close}>
          {t("remind_me_later")}
        </Button>
      )}
    </Card>
  );

  const title = t("new_version_available");
  // The forced page gets no close function at all, and the card above leaves out its "later"
  // button for the same reason. Both have to agree, or a forced update could be put off.
  if (forced) {
    return (
      <MandatoryPage title={title} subtitle={version} zIndex={LAYER.update}>
        {card}
      </MandatoryPage>
    );
  }
  return (
    <FullScreenPage
      title={title}
      subtitle={version}
      icon={<Rocket size={20} aria-hidden />}
      maxWidth="lg"
      zIndex={LAYER.update}
      onClose={close}
    >
      {card}
    </FullScreenPage>
  );
}

/**
 * Counts 1024 × 1024 bytes as one MB and keeps one decimal: 1,572,864 bytes give "1.5 MB" and 0
 * bytes give "0.0 MB".
 */
const megabytes = (bytes: number) => `${(bytes / 1_048_576).toFixed(1)} MB`;

/**
 * Turns the download status into one of four views. The first three return early, so the progress
 * view at the end is reached only while downloading.
 */
function DownloadState({ download, t }: { download: PackageDownload; t: Translate }) {
  if (download.status === "idle") return null;
  if (download.status === "completed") {
    return (
      <Notice tone="success" icon={CircleCheck} title={t("updatemodal_descarga_completa")}>
        {t("updatemodal_abriendo_el_instalador_de_android")}
      </Notice>
    );
  }
  // The message that came with the failure is preferred; the translated general text steps in when
  // it is empty or missing.
  if (download.status === "error") {
    return (
      <Notice tone="danger" title={t("updatemodal_no_se_pudo_completar_la")}>
        {download.message || t("updatemodal_error_al_descargar_la_actualizacion")}
      </Notice>
    );
  }
  // Read only after the other statuses have returned, since these numbers belong to a running
  // download.
  const { percent, done, total } = download;
  // The bar's inner element has a minimum width of 5%, so it can be seen even at 0 percent, while
  // the figure beside it shows the real value. A total of 0 means the size isn't known yet: a
  // "preparing" text then replaces what would read "0.0 MB / 0.0 MB".
  return (
    <div>
      <p className="flex items-center gap-2 text-sm font-semibold">
        <Spinner size={18} className="text-brand" />
        <span className="flex-1">{t("updatemodal_descargando_en_la_app")}</span>
        {percent} %
      </p>
      <ProgressBar
        percent={percent}
        label={t("updatemodal_descargando_en_la_app")}
        className="my-2.5 *:min-w-[5%]"
      />
      <p className="flex justify-between gap-4 text-xs text-muted">
        <span>
          {total > 0 ? `${megabytes(done)} / ${megabytes(total)}` : t("updatemodal_preparando_descarga")}
        </span>
        <span>{t("updatemodal_sin_salir_de_la_app")}</span>
      </p>
    </div>
  );
}
