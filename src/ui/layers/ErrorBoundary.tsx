import { House, RotateCw, TriangleAlert } from "lucide-react";
import { Component, type ErrorInfo, type ReactNode, useContext, useEffect, useEffectEvent } from "react";
import { I18nContext } from "@/i18n/useI18n";
import { Button } from "../Button";
import { Card } from "../Card";
import { tabStopWhenScrolling } from "../display/tabStop";
import { takeFocus } from "../display/takeFocus";
import { Outcome } from "../Outcome";

interface ErrorBoundaryProps {
  title?: string;
  message?: string;
  /** Draws the error in place of the card. */
  fallback?: (error: Error, reset: () => void) => ReactNode;
  onReset?: () => void;
  /** Names what is drawn inside: with another name a fault is left behind. */
  place?: unknown;
  /** Without it the site's first page is loaded anew. */
  onGoHome?: () => void;
  children: ReactNode;
}

interface ErrorBoundaryState {
  error?: Error;
  place?: unknown;
}

/** Catches a fault while its children are drawn and replaces only them, with a way on. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, ErrorBoundaryState> {
  override state: ErrorBoundaryState = {};

  static getDerivedStateFromError(error: unknown): ErrorBoundaryState {
    return { error: error instanceof Error ? error : new Error(String(error)) };
  }

  static getDerivedStateFromProps({ place }: ErrorBoundaryProps, state: ErrorBoundaryState) {
    return place === state.place ? null : { place, error: undefined };
  }

  override componentDidCatch(error: Error, info: ErrorInfo) {
    console.error("ErrorBoundary capturo un error:", error, info.componentStack);
  }

  reset = () => {
    this.setState({ error: undefined });
    this.props.onReset?.();
  };

  /** The way home may lead to a screen that this same boundary draws. */
  goHome = () => {
    const { onGoHome } = this.props;
    if (!onGoHome) return window.location.assign("/");
    onGoHome();
    this.setState({ error: undefined });
  };

  override render() {
    const { error } = this.state;
    const { title, message, fallback, children } = this.props;
    if (!error) return children;
    if (fallback) return fallback(error, this.reset);
    return (
      <ErrorCard title={title} message={message} error={error} onRetry={this.reset} onGoHome={this.goHome} />
    );
  }
}

interface ErrorCardProps {
  title?: string;
  message?: string;
  error: Error;
  onRetry: () => void;
  onGoHome: () => void;
}

/** The card may stand in for the whole application, and then nothing else leads the focus to a heading. */
function takeLostFocus(heading: HTMLElement | null) {
  if (document.activeElement === document.body) takeFocus(heading);
}

function ErrorCard({ title, message, error, onRetry, onGoHome }: ErrorCardProps) {
  // The outermost boundary may stand outside the provider of texts, or catch its fault.
  const t = useContext(I18nContext)?.t ?? ((key: string) => key);
  useLeavingBack(onRetry);
  return (
    <div role="alert" className="flex min-h-[60dvh] items-center justify-center p-4">
      <Card className="flex w-full max-w-lg flex-col items-center p-6 text-center sm:p-8">
        <Outcome
          icon={TriangleAlert}
          tone="warning"
          title={title ?? t("error_boundary_title")}
          titleAs="h1"
          titleRef={takeLostFocus}
          text={message ?? t("error_boundary_message")}
        />
        <p
          dir="ltr"
          ref={tabStopWhenScrolling}
          className="mt-5 max-h-28 w-full overflow-auto rounded-md bg-sunken p-3 text-start font-mono text-xs wrap-anywhere text-muted"
        >
          {t("error_boundary_error_label")} {error.message || error.name}
        </p>
        <div className="mt-6 flex flex-wrap justify-center gap-3">
          <Button icon={RotateCw} onClick={onRetry}>
            {t("error_boundary_retry")}
          </Button>
          <Button variant="secondary" icon={House} onClick={onGoHome}>
            {t("error_boundary_go_home")}
          </Button>
        </div>
      </Card>
    </div>
  );
}

/** The router's number of the current history entry. Pages that open over a screen share the screen's. */
const entryNumber = () => (window.history.state as { idx?: number } | null)?.idx;

/** The browser's back leaves a fault behind, as it leaves any screen. */
function useLeavingBack(onLeave: () => void) {
  const leave = useEffectEvent(onLeave);
  useEffect(() => {
    const entry = entryNumber();
    const moved = () => {
      if (entryNumber() !== entry) leave();
    };
    window.addEventListener("popstate", moved);
    return () => window.removeEventListener("popstate", moved);
  }, []);
}
