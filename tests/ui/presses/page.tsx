/*
 * Offers buttons that vanish, move, load, become disabled or toggle when pressed, some of them
 * lying over others. Nearly every action goes through act into one list, which is printed in the
 * output element and also decides which buttons remain. The resting of presses is switched on once
 * for the document, before React renders.
 */
import { useState } from "react";
import { createRoot } from "react-dom/client";
import { I18nProvider } from "@/i18n/I18nProvider";
import { Button } from "@/ui/Button";
import { restUnderFinger } from "@/ui/display/restUnderFinger";
import { ConfirmDialog } from "@/ui/layers/ConfirmDialog";
import "@/ui/theme.css";

/** Every kind of button that does something else at its second press, and one that doesn't. */
function Presses() {
  // Both the record that tests read and the state of the page: "once" disables its button, a row's
  // letter removes that row and "closed" removes Close. Words are only added, so a fresh start
  // needs a reload.
  const [done, setDone] = useState<string[]>([]);
  const [saving, setSaving] = useState(false);
  const [asking, setAsking] = useState(false);
  const [starred, setStarred] = useState(false);
  // Adds to the latest list. The call from save comes 200 ms late, and with the list of its own
  // render it would wipe out whatever was pressed meanwhile.
  const act = (what: string) => setDone((now) => [...now, what]);

  function save() {
    setSaving(true);
    setTimeout(() => {
      setSaving(false);
      act("saved");
    }, 200);
  }

  // The fixed parts overlap and set no z-index here, so their order matters: the list and the
  // scrolling box come after Delete and lie over it.
  return (
    <main style={{ height: "300vh" }}>
      <Button onClick={() => act("more")}>More</Button>
      <Button loading={saving} onClick={save}>
        Save
      </Button>
      <Button disabled={done.includes("once")} onClick={() => act("once")}>
        Once
      </Button>
      <Button onClick={() => act("far")} style={{ position: "absolute", inset: "150vh 0 auto" }}>
        Far down
      </Button>
      <Button onClick={() => setAsking(true)} style={{ position: "fixed", inset: "160px 0 0" }}>
        Delete
      </Button>
      <ul style={{ position: "fixed", top: 200 }}>
        {["A", "B", "C", "D"]
          .filter((row) => !done.includes(row))
          .map((row) => (
            <li key={row}>
              <Button onClick={() => act(row)}>Remove {row}</Button>
            </li>
          ))}
      </ul>
      {/* As a map that is set by a press, with its buttons. */}
      <div
        onPointerDown={({ target, currentTarget }) => target === currentTarget && act("beneath")}
        style={{ position: "fixed", inset: "200px 0 auto 50%", height: 240, overflow: "auto" }}
      >
        <Button aria-pressed={starred} onClick={() => setStarred(!starred)}>
          Star
        </Button>
        {!done.includes("closed") && <Button onClick={() => act("closed")}>Close</Button>}
        <Button onClick={() => act("step")}>Step</Button>
        <Button>{`${done.length} done`}</Button>
        <input
          type="range"
          aria-label="Position"
          onClick={({ currentTarget: slider }) => slider.setAttribute("aria-valuetext", slider.value)}
        />
        <div style={{ height: "200vh", pointerEvents: "none" }} />
      </div>
      <output style={{ display: "block" }}>{done.join(", ")}</output>
      {asking && (
        <ConfirmDialog
          title="Sure?"
          confirmLabel="Yes"
          onConfirm={() => act("deleted")}
          onCancel={() => setAsking(false)}
        />
      )}
    </main>
  );
}

restUnderFinger();
createRoot(document.getElementById("root")!).render(
  <I18nProvider>
    <Presses />
  </I18nProvider>,
);
