import type { Place, Press } from "../../walk/place";
import { doctor } from "../steps";

const agenda: Press = "dh2_c_agenda";
const books: Press = "dh2_c_account";
const more: Press = { phone: ["more"], desktop: ["dnav_more"] };
const tab =
  (
    key: "docappt_view_week" | "docappt_view_day" | "docappt_view_agenda" | "acc_tab_expenses" | "inv_tab",
  ): Press =>
  (page, named) =>
    page.getByRole("tab", { name: named(key) }).click();

export const places: Place[] = [
  doctor("agenda", agenda),
  doctor("agenda week", agenda, tab("docappt_view_week")),
  doctor("agenda day", agenda, tab("docappt_view_day"), "docappt_more_actions"),
  doctor("agenda upcoming", agenda, tab("docappt_view_agenda")),
  doctor("new appointment", agenda, "docappt_new"),
  doctor("link", more, "link_title"),
  doctor("link edited", more, "link_title", "link_edit"),
  doctor("reviews", more, "reviews_inbox_title"),
  doctor("reviews answered", more, "reviews_inbox_title", "reviews_reply_edit"),
  doctor("books", books),
  doctor("movements", books, "acc_sc_movements", "acc_export_excel"),
  doctor("expenses", books, tab("acc_tab_expenses"), { text: "Guantes, gasas" }),
  doctor("new movement", books, "acc_add_expense"),
  doctor("invoices", books, tab("inv_tab")),
  doctor("new invoice", books, "acc_sc_movements", "inv_from_income", "inv_add_item"),
];
