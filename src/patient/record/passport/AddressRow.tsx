import { Check, Copy, ExternalLink as OpenIcon } from "lucide-react";
import { PRODUCTION_BACKEND } from "@/core/settings";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { ExternalLink } from "@/ui/text/ExternalLink";
import { useCopy } from "@/ui/text/useCopy";

const square = "flex size-11 shrink-0 items-center justify-center rounded-md";

/** The public address, to copy and to open. Without one, an example stands in its place. */
export function AddressRow({ address }: { address: string }) {
  const { t } = useI18n();
  const { copied, copyOrTell } = useCopy();
  const open = t("emergencypassportm_abrir_en_navegador");

  return (
    <div className="flex flex-wrap items-center justify-end gap-1 rounded-lg bg-sunken p-2">
      <p dir="ltr" className="min-w-0 flex-1 basis-28 truncate px-2 text-start font-mono text-xs text-muted">
        {address || `${PRODUCTION_BACKEND}/emergencia/...`}
      </p>
      <Button
        variant="secondary"
        size="sm"
        icon={copied ? Check : Copy}
        disabled={!address}
        onClick={() => copyOrTell(address)}
      >
        {t(copied ? "emergencypassportm_copiado" : "copy")}
      </Button>
      {address ? (
        <ExternalLink href={address} title={open} aria-label={open} className={`${square} hover:bg-surface`}>
          <OpenIcon size={20} aria-hidden />
        </ExternalLink>
      ) : (
        <span className={`${square} text-faint opacity-50`}>
          <OpenIcon size={20} aria-hidden />
        </span>
      )}
    </div>
  );
}
