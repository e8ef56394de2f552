/*
 * Lists a movement's attachments as links and opens the pressed one through openAttachment.
 */
import { Paperclip } from "lucide-react";
import type { BackendAccess } from "@/core/request";
import { useAction } from "@/session/useAction";
import { LinkButton } from "@/ui/LinkButton";
import { openAttachment } from "./api";
import type { AccountingMovement } from "./movements";

/** A movement's receipts, each of which opens in a window of its own. */
export function Receipts({ access, movement }: { access: BackendAccess; movement: AccountingMovement }) {
  // One action serves all the links of the movement; "parallel" lets a second receipt be opened
  // while the first is still on its way.
  const open = useAction(access, openAttachment, {
    failure: { otherwise: "acc_error_attachment", detail: "ignored" },
    repeat: "parallel",
  });
  // A movement without a list of attachments renders nothing.
  return movement.attachments?.map((attachment) => (
    <LinkButton
      key={attachment.id}
      onClick={() => open.run(attachment)}
      className="flex! min-h-8! max-w-full text-xs"
    >
      <Paperclip size={14} aria-hidden className="shrink-0" />
      <bdi className="truncate">{attachment.file_name}</bdi>
    </LinkButton>
  ));
}
