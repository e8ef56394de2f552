import { useState } from "react";
import { createRoot } from "react-dom/client";
import { I18nProvider } from "@/i18n/I18nProvider";
import { Button } from "@/ui/Button";
import { runTopBackHandler } from "@/ui/backHandlers";
import { ConfirmDialog } from "@/ui/ConfirmDialog";
import { FullScreenPage } from "@/ui/FullScreenPage";
import { notify } from "@/ui/notify";
import { TextField } from "@/ui/TextField";
import { ToastHost } from "@/ui/ToastHost";
import "@/ui/theme.css";

declare global {
  interface Window {
    pressPhoneBack: typeof runTopBackHandler;
  }
}
window.pressPhoneBack = runTopBackHandler;

const names = ["A", "B", "C"];

/** Three full-screen pages that open each other in every way, for the tests of the kit. */
function Pages() {
  const [open, setOpen] = useState<string[]>([]);
  const [asking, setAsking] = useState(false);
  const [text, setText] = useState("");
  const close = (name: string) => setOpen((shown) => shown.filter((other) => other !== name));
  const buttons = names.map((name) => (
    <Button key={name} onClick={() => setOpen([...open, name])}>
      Open {name}
    </Button>
  ));

  return (
    <>
      <main className="h-[200vh]">{buttons}</main>
      {names.map((name) => (
        <FullScreenPage
          key={name}
          as="form"
          title={`Page ${name}`}
          open={open.includes(name)}
          onClose={() => close(name)}
          onSubmit={(event) => {
            event.preventDefault();
            notify(`Sent ${text}`);
          }}
        >
          {buttons}
          <Button onClick={() => setOpen(["C"])}>Only C</Button>
          <Button onClick={() => setAsking(true)}>Ask</Button>
          <TextField label="Name" value={text} onChange={setText} />
        </FullScreenPage>
      ))}
      {asking && (
        <ConfirmDialog
          title="Sure?"
          confirmLabel="Yes"
          onConfirm={() => setAsking(false)}
          onCancel={() => setAsking(false)}
        />
      )}
      <ToastHost />
    </>
  );
}

createRoot(document.getElementById("root")!).render(
  <I18nProvider>
    <Pages />
  </I18nProvider>,
);
