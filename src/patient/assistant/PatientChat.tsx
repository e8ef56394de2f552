import { PanelLeft, SquarePen } from "lucide-react";
import { useRef, useState } from "react";
import { API_BASE } from "@/core/backend";
import { firstNameOf } from "@/core/names";
import { SeniorVoiceAssistant } from "@/family/SeniorVoiceAssistant";
import type { PatientBarProps, PatientProfile } from "@/health/patientProfile";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { PatientTopNav } from "@/patient/home/PatientTopNav";
import { Button } from "@/ui/Button";
import { classes } from "@/ui/classes";
import { useWideScreen } from "@/ui/display/useWideScreen";
import { FilePicker } from "@/ui/fields/FilePicker";
import { useBackHandler } from "@/ui/layers/backHandlers";
import { ChatComposer } from "./chat/ChatComposer";
import { ChatHelp, ChatHelpButton } from "./chat/ChatHelp";
import { ChatNotices } from "./chat/ChatNotices";
import { ChatWelcome, type Suggestion } from "./chat/ChatWelcome";
import type { Assistant } from "./chat/conversation";
import { MessageList } from "./chat/MessageList";
import { SessionSidebar } from "./chat/SessionSidebar";

interface PatientChatProps extends Assistant, Omit<PatientBarProps, "userProfile"> {
  authHeaders: Record<string, string>;
  patientProfile?: PatientProfile;
}

/** Three beside one another on a phone: the symbol above its word. */
const TOOL = "flex-1 flex-col px-1!";

/** The patient's assistant. The root keeps the conversation; this screen shows it. */
export function PatientChat(props: PatientChatProps) {
  const { messages, inputMessage, setInputMessage, handleSend, patientProfile, username } = props;
  const { t } = useI18n();
  const [sidebarOpen, setSidebarOpen] = useState(false);
  const [helpOpen, setHelpOpen] = useState(false);
  const [voiceOpen, setVoiceOpen] = useState(false);
  const wide = useWideScreen();
  const filePicker = useRef<HTMLInputElement>(null);
  const pdfPicker = useRef<HTMLInputElement>(null);
  // On a wide screen the list always stands there: closing it would be a press that does nothing.
  useBackHandler(sidebarOpen && !wide, () => setSidebarOpen(false));

  function openSession(id: string) {
    props.loadSession(id);
    setSidebarOpen(false);
  }

  function follow(suggestion: Suggestion) {
    const value = inputMessage.trim();
    const askAbout = (typed: TextKey, nothingTyped: TextKey) =>
      handleSend(undefined, value ? t(typed, { value }) : t(nothingTyped));
    switch (suggestion) {
      case "result":
        setInputMessage(t("patientchat_que_puede_significar_este_resultado"));
        return filePicker.current?.click();
      case "report":
        setInputMessage(t("patientchat_por_favor_explicame_este_informe"));
        return pdfPicker.current?.click();
      case "symptom":
        return askAbout(
          "patientchat_hola_telau_quiero_consultar_estos",
          "patientchat_hola_telau_quiero_consultar_unos",
        );
      case "treatment":
        return askAbout("patientchat_hola_telau_enfermedad_valor", "patientchat_hola_telau_enfermedad");
    }
  }

  return (
    <div className="flex h-dvh flex-col">
      <PatientTopNav
        activeTab="chat"
        onNavigate={props.onNavigate}
        userProfile={patientProfile}
        username={username}
        onLogout={props.onLogout}
        onBack={props.onBack}
      />
      <div className="flex border-b border-line bg-surface p-1 lg:hidden">
        <Button
          variant="ghost"
          size="sm"
          icon={PanelLeft}
          title={t("patientchat_abrir_conversaciones")}
          aria-expanded={sidebarOpen}
          onClick={() => setSidebarOpen(!sidebarOpen)}
          className={TOOL}
        >
          {t("chat_toolbar_conversations")}
        </Button>
        <Button variant="ghost" size="sm" icon={SquarePen} onClick={props.startNewSession} className={TOOL}>
          {t("patientchat_nueva_consulta")}
        </Button>
        <ChatHelpButton onClick={() => setHelpOpen(true)} className={TOOL} />
      </div>
      <div className="relative flex min-h-0 flex-1">
        {sidebarOpen && (
          // biome-ignore lint/a11y/noStaticElementInteractions: a shortcut; the toolbar's button closes it too
          // biome-ignore lint/a11y/useKeyWithClickEvents: as above
          <div
            onClick={() => setSidebarOpen(false)}
            className="absolute inset-0 z-10 animate-fade-in bg-navy/50 lg:hidden dark:bg-black/60"
          />
        )}
        <aside
          className={classes(
            "z-20 w-88 max-w-[88%] shrink-0 border-e border-line bg-surface lg:static lg:block",
            sidebarOpen ? "absolute inset-y-0 start-0 shadow-lg" : "hidden",
          )}
        >
          <SessionSidebar
            sessions={props.sessions}
            currentSessionId={props.currentSessionId}
            deleteSession={props.deleteSession}
            onOpen={openSession}
            onNew={props.startNewSession}
            onHelp={() => setHelpOpen(true)}
          />
        </aside>
        <main className="flex min-w-0 flex-1 flex-col gap-2">
          {messages.length > 0 ? (
            <MessageList {...props} patientPhoto={patientProfile?.photo_url}>
              {!wide && <ChatNotices />}
            </MessageList>
          ) : (
            <ChatWelcome
              firstName={firstNameOf(patientProfile?.full_name || username || t("default_patient_name"))}
              onSuggestion={follow}
            >
              {!wide && <ChatNotices />}
            </ChatWelcome>
          )}
          <ChatComposer
            {...props}
            onAttach={() => filePicker.current?.click()}
            onVoice={() => setVoiceOpen(true)}
            onSend={() => handleSend()}
          >
            {/* On a phone they would leave the conversation little room. */}
            {wide && <ChatNotices />}
          </ChatComposer>
        </main>
      </div>
      <FilePicker ref={filePicker} onPick={props.onAddAttachments} />
      <input
        ref={pdfPicker}
        type="file"
        hidden
        accept="application/pdf"
        onChange={(event) => {
          props.handlePdfChange(event);
          event.target.value = "";
        }}
      />
      <ChatHelp open={helpOpen} onClose={() => setHelpOpen(false)} />
      <SeniorVoiceAssistant
        isOpen={voiceOpen}
        onClose={() => setVoiceOpen(false)}
        apiUrl={API_BASE}
        authHeaders={props.authHeaders}
        firstName={firstNameOf(patientProfile?.full_name)}
      />
    </div>
  );
}
