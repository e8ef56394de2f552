import { BookOpenCheck, Headset, Quote, ShieldCheck } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Brand } from "@/ui/Brand";
import { SafeImage } from "@/ui/SafeImage";
import { type Feature, Features } from "../registration/Features";

const BENEFITS: Feature[] = [
  [ShieldCheck, "dcf_benefit1_title", "dcf_benefit1_text"],
  [BookOpenCheck, "dcf_benefit2_title", "dcf_benefit2_text"],
  [Quote, "dcf_benefit3_title", "dcf_benefit3_text"],
  [Headset, "dcf_benefit4_title", "dcf_benefit4_text"],
];

/** Beside the form, where there is room. */
export function PictureColumn() {
  const { t } = useI18n();
  return (
    <aside className="flex flex-col gap-5 bg-brand-soft p-6 pt-4 max-md:hidden lg:px-10 lg:pb-8">
      <SafeImage
        sources={["/images/telau_cover_hero.webp"]}
        alt=""
        className="h-55 w-full mask-b-from-80% object-cover object-[78%_100%] lg:h-75"
      />
      <Features features={BENEFITS} className="mb-auto" />
      <Brand line={t("dcf_motto")} />
    </aside>
  );
}
