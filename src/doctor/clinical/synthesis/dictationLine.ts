import { getToken } from "@/core/token";

/** What the backend has recognised. Words that are not final are replaced by the next frame. */
export interface DictationFrame {
  transcript?: string;
  is_final?: boolean;
}

/** Keeps the path of the backend's address, less a closing "/api". The backend hears English or Spanish. */
export function dictationAddress(apiUrl: string, language: string): string {
  const base = apiUrl.replace(/\/api$/, "").replace(/^http/, "ws");
  return `${base}/api/transcribe/stream?language=${language.startsWith("en") ? "en" : "es"}`;
}

interface LineEvents {
  /** Signed in: audio may follow. */
  onReady: () => void;
  /** Everything heard so far. */
  onText: (text: string) => void;
  onEnd: (lost: boolean) => void;
}

/** Opens the socket that turns audio into words. After `close` it tells nothing more. */
export function openDictationLine(address: string, { onReady, onText, onEnd }: LineEvents) {
  const socket = new WebSocket(address);
  const send = (frame: string | Blob) => {
    if (socket.readyState === WebSocket.OPEN) socket.send(frame);
  };
  let settled = "";

  socket.onopen = () => {
    send(JSON.stringify({ action: "auth", token: getToken() ?? "" }));
    onReady();
  };
  socket.onmessage = ({ data }) => {
    const frame = frameOf(data);
    if (!frame?.transcript) return;
    const text = settled ? `${settled} ${frame.transcript}` : frame.transcript;
    if (frame.is_final) settled = text;
    onText(text);
  };
  socket.onerror = () => onEnd(true);
  // A connection that breaks once it is open reports no error: it only closes without a goodbye.
  socket.onclose = ({ wasClean }) => onEnd(!wasClean);

  function close() {
    socket.onopen = socket.onmessage = socket.onerror = socket.onclose = null;
    send(JSON.stringify({ type: "close" }));
    socket.close();
  }
  return { send, close };
}

function frameOf(data: string): DictationFrame | undefined {
  try {
    return JSON.parse(data);
  } catch (error) {
    console.error("Error parseando WebSocket msg:", error);
  }
}
