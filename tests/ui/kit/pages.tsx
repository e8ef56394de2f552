/*
 * Mounts a page on which browser tests can try the shared fields, layers, display settings and
 * dictation in real use. Its components keep separate state, and the forms report through notify
 * what they would send. The back handler is put on window and the display preferences are started
 * before React renders, and I18nProvider wraps the whole tree.
 */
import { useRef, useState } from "react";
import { createRoot } from "react-dom/client";
import { notify } from "@/core/notify";
import { I18nProvider } from "@/i18n/I18nProvider";
import { Button } from "@/ui/Button";
import { DisplaySettingsModal } from "@/ui/display/DisplaySettingsModal";
import { startDisplayPrefs } from "@/ui/display/displayPrefs";
import { allReadable } from "@/ui/fields/allReadable";
import { DateField } from "@/ui/fields/DateField";
import { NumberField } from "@/ui/fields/NumberField";
import { TextArea } from "@/ui/fields/TextArea";
import { TextField } from "@/ui/fields/TextField";
import { runTopBackHandler } from "@/ui/layers/backHandlers";
import { ConfirmDialog } from "@/ui/layers/ConfirmDialog";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { ToastHost } from "@/ui/layers/ToastHost";
import { useDictation } from "@/ui/voice/useDictation";
import "@/ui/theme.css";

declare global {
  interface Window {
    pressPhoneBack: typeof runTopBackHandler;
  }
}
// Modules keep their imports to themselves, so a test that runs code in the page reaches the
// handler through window.
window.pressPhoneBack = runTopBackHandler;

const names = ["A", "B", "C"];

/** Three full-screen pages that open each other in every way. */
function Pages() {
  // The order of opening has no effect on the drawing, which follows names. Pressing Open A twice
  // gives ["A", "A"], and close drops both copies, so closing once is enough.
  const [open, setOpen] = useState<string[]>([]);
  const [asking, setAsking] = useState(false);
  // Shared by Name and Notes on all three pages: what is typed on one shows on the others and is
  // sent by whichever is submitted.
  const [text, setText] = useState("");
  const close = (name: string) => setOpen((shown) => shown.filter((other) => other !== name));
  const buttons = names.map((name) => (
    <Button key={name} onClick={() => setOpen([...open, name])}>
      Open {name}
    </Button>
  ));

  return (
    <>
      <main className="h-[200vh]">
        {buttons}
        <Settings />
        <Dictation />
        <Figures />
      </main>
      {names.map((name) => (
        <FullScreenPage
          key={name}
          as="form"
          title={`Page ${name}`}
          open={open.includes(name)}
          onClose={() => close(name)}
          onSubmit={(event) => {
            // Without this the browser would submit the form itself and load the page anew, losing
            // the open pages and the text.
            event.preventDefault();
            notify(`Sent ${text}`);
          }}
        >
          {buttons}
          <Button onClick={() => setOpen(["C"])}>Only C</Button>
          <Button onClick={() => setAsking(true)}>Ask</Button>
          <TextField label="Name" value={text} onChange={setText} />
          <TextArea label="Notes" value={text} onChange={setText} />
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

function Settings() {
  const [open, setOpen] = useState(false);
  return (
    <>
      <Button onClick={() => setOpen(true)}>Display</Button>
      <DisplaySettingsModal isOpen={open} onClose={() => setOpen(false)} />
    </>
  );
}

function Dictation() {
  const [text, setText] = useState("");
  const dictation = useDictation({ text, onText: setText, continuous: true });
  const send = () => {
    // Comes before the field is emptied, as dictation writes into the same text, and words handed
    // on afterwards would fill it again.
    dictation.cancel();
    setText("");
  };
  return (
    <>
      <TextField label="Question" value={text} onChange={setText} />
      <Button aria-pressed={dictation.listening} onClick={dictation.toggle}>
        Dictate
      </Button>
      <Button onClick={send}>Send</Button>
    </>
  );
}

/** What the fields hand on, sent as a form and by a button outside it. */
function Figures() {
  // Lets the button outside the form have the fields checked. A press there fires no submit event,
  // so it calls send itself.
  const form = useRef<HTMLFormElement>(null);
  const [values, setValues] = useState({ price: "1234.567", weight: "", day: "", month: "2026-03" });
  const bound = (name: keyof typeof values) => ({
    label: name,
    value: values[name],
    // Builds on the latest values, not on those of the last render, so two fields that change
    // together don't undo each other.
    onChange: (value: string) => setValues((now) => ({ ...now, [name]: value })),
  });
  // Empty values keep their place: at the start this gives 1234.567, three spaces and 2026-03.
  const send = () => notify(Object.values(values).join(" "));
  return (
    <>
      <form
        ref={form}
        onSubmit={(event) => {
          event.preventDefault();
          send();
        }}
      >
        <NumberField {...bound("price")} decimals={2} min={1} />
        <NumberField {...bound("weight")} />
        <DateField {...bound("day")} />
        <DateField {...bound("month")} type="month" />
        <Button type="submit">Submit</Button>
      </form>
      <Button onClick={() => allReadable(form.current) && send()}>Check and send</Button>
      <Button onClick={() => setValues({ ...values, price: "80" })}>Load</Button>
    </>
  );
}

startDisplayPrefs();
createRoot(document.getElementById("root")!).render(
  <I18nProvider>
    <Pages />
  </I18nProvider>,
);
