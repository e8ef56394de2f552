import { type Api, type Ask, bodyOf, refuse } from "../../api";
import { oneOf } from "../../shapes";
import { type Availability, type Exception, exceptionsOf, ownListing } from "./listings";

const MODALITY = oneOf("video", "in_person", "both");
const TIME = /^([01]\d|2[0-3]):[0-5]\d(:00)?$/;

async function blockIn(c: Ask): Promise<Omit<Availability, "id">> {
  const {
    weekday,
    start_time = "",
    end_time = "",
    modality,
    slot_duration_minutes = null,
    valid_from = null,
    valid_until = null,
  } = await bodyOf(c, {
    weekday: oneOf(0, 1, 2, 3, 4, 5, 6),
    start_time: "string",
    end_time: "string",
    modality: MODALITY,
    slot_duration_minutes: oneOf(15, 20, 30, 45, 60, 90),
    valid_from: "date",
    valid_until: "date",
  });
  const inOrder = TIME.test(start_time) && TIME.test(end_time) && start_time < end_time;
  if (weekday === undefined || !modality || !inOrder) refuse(422, "La franja no es válida.");
  return { weekday, start_time, end_time, modality, slot_duration_minutes, valid_from, valid_until };
}

const named = <T extends { id: number }>(c: Ask, list: T[]): T =>
  list.find(({ id }) => String(id) === c.req.param("id")) ?? refuse(404, "Ya no está en tu horario.");

function remove(c: Ask, list: { id: number }[]) {
  list.splice(list.indexOf(named(c, list)), 1);
  return c.body(null, 204);
}

export function scheduleRoutes(api: Api) {
  const blocks = (c: Ask) => ownListing(c).availability_schedules;
  api.get("/api/doctors/me/schedule", (c) => c.json(blocks(c)));
  api.post("/api/doctors/me/schedule", async (c) => {
    const list = blocks(c);
    list.push({ ...(await blockIn(c)), id: c.var.ids.next() });
    return c.json(list.at(-1)!, 201);
  });
  api.patch("/api/doctors/me/schedule/:id", async (c) =>
    c.json(Object.assign(named(c, blocks(c)), await blockIn(c))),
  );
  api.delete("/api/doctors/me/schedule/:id", (c) => remove(c, blocks(c)));

  const exceptions = (c: Ask) => exceptionsOf(c.var, ownListing(c));
  api.get("/api/doctors/me/exceptions", (c) => c.json(exceptions(c)));
  api.post("/api/doctors/me/exceptions", async (c) => {
    const list = exceptions(c);
    const { kind, start_at, end_at, modality, reason } = await bodyOf(c, {
      kind: oneOf("unavailable", "extra"),
      start_at: "date",
      end_at: "date",
      modality: MODALITY,
      reason: "string",
    });
    if (!kind || !start_at || !end_at || Date.parse(start_at) >= Date.parse(end_at)) {
      refuse(422, "El periodo no es válido.");
    }
    const exception: Exception = {
      id: c.var.ids.next(),
      kind,
      start_at: new Date(start_at).toISOString(),
      end_at: new Date(end_at).toISOString(),
      modality: modality ?? null,
      reason: reason ?? null,
    };
    list.push(exception);
    return c.json(exception, 201);
  });
  api.delete("/api/doctors/me/exceptions/:id", (c) => remove(c, exceptions(c)));

  api.get("/api/doctors/me/fees", (c) => c.json(ownListing(c).fees));
  api.put("/api/doctors/me/fees", async (c) => {
    const listing = ownListing(c);
    const { currency = "", fees } = await bodyOf(c, {
      currency: "string",
      fees: [{ modality: oneOf("video", "in_person"), price: "number" }],
    });
    if (!fees || !/^[A-Z]{3}$/.test(currency)) refuse(422, "Faltan las tarifas o su moneda.");
    listing.fees = fees.map(({ modality, price = 0 }) =>
      modality && price > 0 ? { modality, price, currency } : refuse(422, "La tarifa no es válida."),
    );
    return c.json(listing.fees);
  });
}
