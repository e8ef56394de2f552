import { TriangleAlert } from "lucide-react";
import { Component, type ErrorInfo, type ReactNode, useContext } from "react";
import { I18nContext } from "@/i18n/useI18n";
import { Button } from "./Button";

interface ErrorBoundaryProps {
  title?: string;
  message?: string;
  /** Draws the error in place of the card. */
  fallback?: (error: Error, reset: () => void) => ReactNode;
  onReset?: () => void;
  /** Without it the site's first page is loaded anew. */
  onGoHome?: () => void;
  children: ReactNode;
}

interface ErrorBoundaryState {
  error?: Error;
}

/** Catches a fault while its children are drawn and replaces only them, with a way on. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, ErrorBoundaryState> {
  override state: ErrorBoundaryState = {};

  static getDerivedStateFromError(error: unknown): ErrorBoundaryState {
    return { error: error instanceof Error ? error : new Error(String(error)) };
  }

  override componentDidCatch(error: Error, info: ErrorInfo) {
    console.error("ErrorBoundary capturo un error:", error, info.componentStack);
  }

  reset = () => {
    this.setState({ error: undefined });
    this.props.onReset?.();
  };

  override render() {
    const { error } = this.state;
    const { title, message, fallback, onGoHome, children } = this.props;
    if (!error) return children;
    if (fallback) return fallback(error, this.reset);
    return (
      <ErrorCard
        title={title}
        message={message}
        error={error}
        onRetry={this.reset}
        onGoHome={onGoHome ?? (() => window.location.assign("/"))}
      />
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

function ErrorCard({ title, message, error, onRetry, onGoHome }: ErrorCardProps) {
  // The fault may have struck the language itself: the keys then stand for the texts.
  const t = useContext(I18nContext)?.t ?? ((key: string) => key);
  return (
    <div role="alert" className="grid min-h-[60vh] place-items-center p-6">
      <div className="flex w-full max-w-md flex-col items-center gap-4 rounded-xl border border-line bg-surface p-8 text-center shadow-sm">
        <TriangleAlert size={40} aria-hidden className="text-warning" />
        <h1 className="text-xl font-bold">{title ?? t("error_boundary_title")}</h1>
        <p className="text-muted">{message ?? t("error_boundary_message")}</p>
        <pre className="max-h-32 w-full overflow-auto rounded-md bg-canvas p-3 text-start text-xs whitespace-pre-wrap">
          {t("error_boundary_error_label")} {error.message}
        </pre>
        <div className="flex flex-wrap justify-center gap-3">
          <Button onClick={onRetry}>{t("error_boundary_retry")}</Button>
          <Button variant="secondary" onClick={onGoHome}>
            {t("error_boundary_go_home")}
          </Button>
        </div>
      </div>
    </div>
  );
}
