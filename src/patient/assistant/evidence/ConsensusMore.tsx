/*
 * Offers extra reading beside a result: buttons that lead to news and to trials, and the page that
 * shows the chosen one. ConsensusMore watches the load and reports a choice through onOpen; the
 * caller keeps that choice and renders MorePage with the loaded data. Both lists arrive in one
 * answer, so opening a page starts no further request here.
 */
import { ChevronRight, FlaskConical, type LucideIcon, Newspaper } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import type { Load } from "@/session/useLoad";
import { BackButton } from "@/ui/BackButton";
import { Card } from "@/ui/Card";
import { classes } from "@/ui/classes";
import { type Hue, hueLook } from "@/ui/display/hue";
import { LAYER } from "@/ui/layers/layers";
import { useHistoryLayer } from "@/ui/layers/useHistoryLayer";
import { ScreenHeader } from "@/ui/ScreenHeader";
import { Spinner } from "@/ui/Spinner";
import { ExternalLink } from "@/ui/text/ExternalLink";
import type { getMore } from "./api";
import { TrialsList } from "./ClinicalTrials";
import { WrittenByAi } from "./ConsensusResultView";
import { PlainLayer } from "./PlainLayer";

export type MoreList = "news" | "trials";
/**
 * Derived from what getMore resolves to, so a change to that answer shows up here as a type error.
 */
type More = Awaited<ReturnType<typeof getMore>>;

interface ConsensusMoreProps {
  more: Load<More>;
  onOpen: (list: MoreList) => void;
}

/** Ways to what is new on the question and to trials that look for participants. Only what was found shows. */
export function ConsensusMore({ more, onOpen }: ConsensusMoreProps) {
  const { t } = useI18n();
  // These lists are an extra, so a failed load leaves no trace: neither a message nor a retry.
  if (more.status === "failed") return null;
  if (more.status === "loading") {
    return (
      <p role="status" className="flex items-center justify-center gap-2.5 text-sm text-muted">
        <Spinner size={16} />
        {t("pav_more_loading")}
      </p>
    );
  }
  // The trials sit one level deeper than the news, because their list also carries the country
  // that TrialsList reads.
  const news = more.data.news.length;
  const trials = more.data.trials.trials.length;
  // Without this, an empty grid would remain in the page. With 0 news and 2 trials, the trials
  // button stands alone.
  if (news + trials === 0) return null;
  return (
    <div className="grid gap-3 sm:grid-cols-[repeat(auto-fit,minmax(16rem,1fr))]">
      {news > 0 && (
        <MoreButton
          icon={Newspaper}
          hue="green"
          title={t("pav_news_title")}
          text={news === 1 ? t("pav_news_count_one") : t("pav_news_count", { n: news })}
          onClick={() => onOpen("news")}
        />
      )}
      {trials > 0 && (
        <MoreButton
          icon={FlaskConical}
          hue="purple"
          title={t("pav_more_trials_title")}
          text={trials === 1 ? t("pav_trials_count_one") : t("pav_trials_count", { n: trials })}
          onClick={() => onOpen("trials")}
        />
      )}
    </div>
  );
}

interface MoreButtonProps {
  icon: LucideIcon;
  hue: Hue;
  title: string;
  text: string;
  onClick: () => void;
}

function MoreButton({ icon: Icon, hue, title, text, onClick }: MoreButtonProps) {
  // The icon and the chevron are hidden from screen readers, so the title and the text name the
  // button. The chevron is mirrored in right-to-left languages to keep pointing onward.
  return (
    <button
      type="button"
      onClick={onClick}
      className={classes(
        hueLook(hue),
        "flex min-h-18 items-center gap-4 rounded-lg border p-4 text-start transition hover:border-hue",
      )}
    >
      <Icon size={24} aria-hidden className="shrink-0" />
      <span className="min-w-0 flex-1">
        <span className="block text-sm font-bold">{title}</span>
        <span className="block text-xs">{text}</span>
      </span>
      <ChevronRight size={20} aria-hidden className="shrink-0 rtl:-scale-x-100" />
    </button>
  );
}

interface MorePageProps {
  list: MoreList;
  /**
   * The loaded data itself, not the load: the page has no waiting or failed state, so it can be
   * rendered only once the load is ready.
   */
  more: More;
  question: string;
  onClose: () => void;
}

/** Above the meter. The browser's back and the phone's close it alone. */
export function MorePage({ list, more, question, onClose }: MorePageProps) {
  const { t } = useI18n();
  // The layer is on for as long as the page is mounted; there is no open flag, so the caller
  // closes the page by no longer rendering it in answer to onClose.
  useHistoryLayer(true, onClose);
  // One heading serves as both the layer's label and the visible title, so the two cannot drift
  // apart.
  const heading = t(list === "news" ? "pav_news_title" : "pav_more_trials_title");
  return (
    <PlainLayer label={heading} zIndex={LAYER.innerPage} onBack={onClose}>
      <BackButton label={t("pav_back_results")} onClick={onClose} />
      <ScreenHeader title={heading} subtitle={<bdi>{question}</bdi>} />
      {list === "trials" ? (
        <TrialsList list={more.trials} />
      ) : (
        <ul className="space-y-3">
          {more.news.map((point, index) => (
            <li key={index}>
              <Card className="space-y-3 p-5">
                <p dir="auto" className="text-base text-pretty">
                  {point.text}
                </p>
                <ExternalLink href={point.url} className="inline-block py-1 text-sm">
                  {point.source}
                </ExternalLink>
              </Card>
            </li>
          ))}
        </ul>
      )}
      <p className="text-sm text-muted">{t(list === "trials" ? "pav_trials_doctor" : "pcons_footer")}</p>
      <WrittenByAi />
    </PlainLayer>
  );
}
