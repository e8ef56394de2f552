import type { Api } from "../../api";
import { agendaRoutes } from "./agenda";
import { invoiceRoutes } from "./invoices";
import { linkRoutes } from "./link";
import { movementRoutes } from "./movements";
import { spreadsheetRoutes } from "./spreadsheet";

export function practiceRoutes(api: Api) {
  agendaRoutes(api);
  linkRoutes(api);
  movementRoutes(api);
  invoiceRoutes(api);
  spreadsheetRoutes(api);
}
