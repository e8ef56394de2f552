import { BellPlus, Download, FolderInput, Send } from "lucide-react";

/** What can be done with a report. */
export const ReportActions = [
  { name: "save", icon: FolderInput, title: "tx_act_save", text: "tx_act_save_t" },
  { name: "download", icon: Download, title: "tx_act_download", text: "tx_act_download_t" },
  { name: "send", icon: Send, title: "tx_act_send", text: "tx_act_send_t" },
  { name: "tasks", icon: BellPlus, title: "tx_act_tasks", text: "tx_act_tasks_t" },
] as const;
