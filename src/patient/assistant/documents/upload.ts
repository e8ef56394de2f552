import { type BackendAccess, RequestError } from "@/core/request";
import { type DocumentUploadResult, listsOf, uploadDocuments } from "@/health/documents";
import type { TextKey, TextValues, Translate } from "@/i18n/lookup";
import type { ShownAnalysis } from "./shownAnalysis";

const FILE_TYPES = [
  "application/pdf",
  "image/jpeg",
  "image/png",
  "image/webp",
  "image/heic",
  "image/bmp",
  "image/gif",
];
const FILE_ENDINGS = [".pdf", ".jpg", ".jpeg", ".png", ".webp", ".heic", ".bmp", ".gif"];
const LARGEST_FILE = 10 * 1024 * 1024;
const SHORTEST_TEXT = 10;

/** What a file picker offers. */
export const ACCEPTED_FILES = FILE_ENDINGS.join(",");

/** Why something is not uploaded, as a text of the catalog. */
class UploadFailure extends RequestError {
  override name = "UploadFailure";

  constructor(
    readonly key: TextKey,
    readonly values?: TextValues,
  ) {
    super(0);
  }
}

const isReadable = ({ name, type }: File) =>
  FILE_TYPES.includes(type) || FILE_ENDINGS.some((ending) => name.toLowerCase().endsWith(ending));

/** The first file that cannot be taken stops them all. */
export function checkFiles(files: readonly File[]) {
  for (const file of files) {
    if (!isReadable(file)) throw new UploadFailure("unsupported_format", { fileName: file.name });
    if (file.size > LARGEST_FILE) {
      throw new UploadFailure("documentanalyzer_el_archivo_excede_el_tamano", { name: file.name });
    }
  }
}

export interface PasswordRequest {
  filename: string;
  /** The last password did not open the file. */
  wrong: boolean;
}

/** Asks the person; without an answer the file stays closed. */
type AskPassword = (request: PasswordRequest) => Promise<string | undefined>;

function passwordRequestOf(error: unknown): PasswordRequest | undefined {
  const body =
    error instanceof RequestError ? (error.body as Record<string, unknown> | undefined) : undefined;
  if (body?.code !== "pdf_password_required" && body?.code !== "pdf_password_wrong") return undefined;
  return { filename: String(body.filename ?? ""), wrong: body.code === "pdf_password_wrong" };
}

/** Sends, and sends again with a password for as long as the backend asks for one. It is kept nowhere. */
async function sendWithPdfPassword<Answer>(
  send: (password?: string) => Promise<Answer>,
  askPassword: AskPassword,
): Promise<Answer> {
  let password: string | undefined;
  for (;;) {
    try {
      return await send(password);
    } catch (error) {
      const request = passwordRequestOf(error);
      if (!request) throw error;
      password = await askPassword(request);
      if (!password) throw new UploadFailure("pdf_password_cancelled");
    }
  }
}

interface Reading {
  language: string;
  askPassword: AskPassword;
}

/** Has files analysed; the analysis waits as a draft until the person keeps it. */
export async function analyseFiles(
  access: BackendAccess,
  files: readonly File[],
  { language, askPassword }: Reading,
): Promise<ShownAnalysis> {
  const answer: DocumentUploadResult | undefined = await sendWithPdfPassword(
    (pdfPassword) =>
      uploadDocuments(access, files, { language, draft: true, repeatSingle: true, pdfPassword }),
    askPassword,
  );
  if (!answer || (answer.extracted_text ?? "").trim().length < SHORTEST_TEXT) {
    throw new UploadFailure("text_extraction_failed");
  }
  return {
    ...answer,
    ...listsOf(answer),
    filename: answer.filename || files.map(({ name }) => name).join(", "),
  };
}

export function uploadErrorText(error: RequestError, t: Translate): string {
  if (error instanceof UploadFailure) return t(error.key, error.values);
  if (error.status === 0) return t("server_connection_error");
  if (error.status < 300) return t("unexpected_error");
  return error.joinedDetail ?? t("server_error", { status: error.status });
}
