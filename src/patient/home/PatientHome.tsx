import { useState } from "react";
import type { PatientPageProps } from "@/health/patientProfile";
import { useWindowEvent } from "@/session/useWindowEvent";
import { useWideScreen } from "@/ui/display/useWideScreen";
import { pastedFiles } from "@/ui/fields/pastedFiles";
import { PatientHomeDesktop } from "./start/PatientHomeDesktop";
import { PatientHomeMobile } from "./start/PatientHomeMobile";
import { CognitiveGamesModal, ContactSupportModal, PreventiveCalendar } from "./start/sheets";

interface PatientHomeProps extends PatientPageProps {
  onAddAttachments?: (files: File[]) => void;
}

/** The patient's start page, in one of two layouts. */
export function PatientHome({ onAddAttachments, apiUrl, authHeaders, ...page }: PatientHomeProps) {
  const wide = useWideScreen();
  const [gamesOpen, setGamesOpen] = useState(false);
  const [calendarOpen, setCalendarOpen] = useState(false);
  // Kept here: turning a tablet changes the layout, and must not end a talk with support.
  const [supportOpen, setSupportOpen] = useState(false);
  const openSupport = () => setSupportOpen(true);
  const access = { apiUrl, authHeaders };

  /** The files go first: the navigation starts a new chat, which keeps what is waiting to be sent. */
  function askAbout(files: File[]) {
    onAddAttachments?.(files);
    page.onNavigate("general_chat");
  }

  useWindowEvent("paste", (event) => {
    const files = pastedFiles(event);
    if (files.length === 0) return;
    event.preventDefault();
    askAbout(files);
  });

  return (
    <>
      {wide ? (
        <PatientHomeDesktop {...page} onOpenSupport={openSupport} onOpenGames={() => setGamesOpen(true)} />
      ) : (
        <PatientHomeMobile
          {...page}
          onOpenSupport={openSupport}
          onFiles={askAbout}
          onOpenGames={() => setGamesOpen(true)}
          onOpenCalendar={() => setCalendarOpen(true)}
        />
      )}
      {supportOpen && <ContactSupportModal isOpen onClose={() => setSupportOpen(false)} />}
      {gamesOpen && <CognitiveGamesModal {...access} isOpen onClose={() => setGamesOpen(false)} />}
      {calendarOpen && (
        <PreventiveCalendar {...access} isOpen patientMode onClose={() => setCalendarOpen(false)} />
      )}
    </>
  );
}
