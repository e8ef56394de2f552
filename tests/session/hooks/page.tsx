/*
 * Draws one person's note with two save buttons, as the page on which the load, action and refresh
 * hooks are tested. The load supplies the text, the action writes a new one, and the refresh reads
 * it again except while a write is busy. Callbacks and drawn texts go into window.seen and
 * window.drawn, where the tests find them.
 */
import { useState } from "react";
import { createRoot } from "react-dom/client";
import { type BackendAccess, ownAccess, requestJson } from "@/core/request";
import { clearToken } from "@/core/token";
import { I18nProvider } from "@/i18n/I18nProvider";
import { useAction } from "@/session/useAction";
import { shownOf, useLoad } from "@/session/useLoad";
import { useRefresh } from "@/session/useRefresh";
import { FormError } from "@/ui/fields/FormError";
import { ToastHost } from "@/ui/layers/ToastHost";

declare global {
  interface Window {
    /** What the action's callbacks were given, and every note that was drawn under a name. */
    seen: string[];
    drawn: Set<string>;
  }
}
window.seen = [];
window.drawn = new Set();

const repeat = (new URLSearchParams(location.search).get("repeat") ?? undefined) as
  | "queue"
  | "replace"
  | undefined;
const readNote = (access: BackendAccess, name: string) =>
  requestJson<string>(access, "/api/notes/:name", { params: { name } });
const writeNote = (access: BackendAccess, name: string, text: string) =>
  requestJson<string>(access, "/api/notes/:name", { method: "POST", params: { name }, json: text });

/** One person's note, which is read every ten seconds and can be written. */
function Note({ name }: { name: string }) {
  const access = ownAccess();
  const note = useLoad(access, readNote, name);
  const save = useAction(access, writeNote, {
    subject: name,
    about: name,
    repeat,
    inline: true,
    failure: "health_save_error",
    onDone: (text) => {
      window.seen.push(`done ${text}`);
      // Puts the saved text in place without another read; a note that is still loading or has
      // failed has nothing to replace.
      if (note.status === "ready") note.replace(text);
    },
    deliver: (text) => window.seen.push(`delivered ${text}`),
    recheck: note.refresh,
  });
  useRefresh(note, { every: 10_000, event: "changed", paused: save.busy });

  const shown = `${name}: ${note.status} ${shownOf(note) ?? ""}`.trim();
  // Noted during the render itself, so that a state which the next one replaces at once is caught
  // too.
  window.drawn.add(shown);
  return (
    <>
      <h1>{shown}</h1>
      {["one", "two"].map((text) => (
        <button key={text} type="button" aria-busy={save.busy} onClick={() => save.run(name, text)}>
          Save {text}
        </button>
      ))}
      <FormError text={save.error} />
    </>
  );
}

/**
 * Note has no key, so going from Ana to Luis keeps the component and hands its hooks a new
 * subject, while an empty name takes it off the page. ToastHost stands outside it, so notices can
 * outlive it.
 */
function Notes() {
  const [name, setName] = useState("Ana");
  const signOut = () => void clearToken().then(() => setName(""));
  return (
    <main>
      {name && <Note name={name} />}
      <button type="button" onClick={() => setName("Luis")}>
        Luis
      </button>
      <button type="button" onClick={() => setName("")}>
        Close
      </button>
      <button type="button" onClick={signOut}>
        Sign out
      </button>
      <ToastHost />
    </main>
  );
}

createRoot(document.getElementById("root")!).render(
  <I18nProvider>
    <Notes />
  </I18nProvider>,
);
