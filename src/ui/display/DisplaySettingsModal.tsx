import { Accessibility, Contrast, type LucideIcon, Monitor, Moon, Palette, Sun, Type } from "lucide-react";
import { type ReactNode, useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Card } from "../Card";
import { classes } from "../classes";
import { Switch } from "../fields/Switch";
import { FullScreenPage } from "../layers/FullScreenPage";
import { type DisplayPrefs, readDisplayPrefs, saveDisplayPrefs } from "./displayPrefs";

interface DisplaySettingsModalProps {
  isOpen: boolean;
  onClose: () => void;
}

const textSizes = [
  { value: "normal", label: "display_size_normal", sample: "text-lg" },
  { value: "lg", label: "display_size_lg", sample: "text-2xl" },
  { value: "xl", label: "display_size_xl", sample: "text-3xl" },
] as const;

const themes = [
  { value: "light", label: "display_theme_light", icon: Sun },
  { value: "dark", label: "display_theme_dark", icon: Moon },
  { value: "system", label: "display_theme_system", icon: Monitor },
] as const;

/** Text size, theme and contrast of this device. Every choice applies at once. */
export function DisplaySettingsModal({ isOpen, onClose }: DisplaySettingsModalProps) {
  const { t } = useI18n();
  const [prefs, setPrefs] = useState(readDisplayPrefs);
  const change = (changes: Partial<DisplayPrefs>) => setPrefs(saveDisplayPrefs(changes));

  return (
    <FullScreenPage
      open={isOpen}
      onClose={onClose}
      title={t("display_title")}
      icon={<Accessibility size={20} aria-hidden />}
      maxWidth="lg"
    >
      <Card className="flex flex-col gap-7 p-3 pt-4 sm:p-6">
        <ChoiceRow icon={Type} title={t("display_text_size")}>
          {textSizes.map(({ value, label, sample }) => (
            <ChoiceButton
              key={value}
              chosen={prefs.textSize === value}
              label={t(label)}
              onClick={() => change({ textSize: value })}
            >
              <span className={classes("font-bold", sample)}>Aa</span>
            </ChoiceButton>
          ))}
        </ChoiceRow>
        <ChoiceRow icon={Palette} title={t("display_theme")}>
          {themes.map(({ value, label, icon: Icon }) => (
            <ChoiceButton
              key={value}
              chosen={prefs.theme === value}
              label={t(label)}
              onClick={() => change({ theme: value })}
            >
              <Icon size={24} aria-hidden />
            </ChoiceButton>
          ))}
        </ChoiceRow>
        <Switch
          icon={Contrast}
          label={t("display_contrast")}
          hint={t("display_contrast_desc")}
          checked={prefs.contrast}
          onChange={(contrast) => change({ contrast })}
        />
        <p className="text-xs text-muted">{t("display_saved_device")}</p>
      </Card>
    </FullScreenPage>
  );
}

function ChoiceRow({
  icon: Icon,
  title,
  children,
}: {
  icon: LucideIcon;
  title: string;
  children: ReactNode;
}) {
  return (
    <div>
      <h2 className="mb-3 flex items-center gap-2 text-sm font-bold">
        <Icon size={18} aria-hidden className="text-muted" />
        {title}
      </h2>
      <div className="grid grid-cols-3 gap-1.5 sm:gap-3">{children}</div>
    </div>
  );
}

interface ChoiceButtonProps {
  chosen: boolean;
  label: string;
  onClick: () => void;
  children: ReactNode;
}

function ChoiceButton({ chosen, label, onClick, children }: ChoiceButtonProps) {
  return (
    <button
      type="button"
      aria-pressed={chosen}
      onClick={onClick}
      className={classes(
        "flex min-h-24 flex-col items-center justify-between gap-2 rounded-lg border-2 py-3 transition-colors",
        chosen ? "border-brand bg-brand-soft text-brand" : "border-line text-ink hover:border-line-strong",
      )}
    >
      <span className="flex flex-1 items-center">{children}</span>
      <span className="px-0.5 text-xs leading-tight font-semibold tracking-tight in-data-[text-size=xl]:text-[0.75rem]">
        {label}
      </span>
    </button>
  );
}
