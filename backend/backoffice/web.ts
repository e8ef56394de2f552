/*
 * Answers the staff's requests about leads, visits to the site and newsletter subscribers. Each
 * route calls requireStaff before it reads anything, the two newsletter routes through
 * subscribersOf. The leads are the one state held here: leadsOf builds them from the
 * demonstration, and a change of status is written onto the object in that list. Visit figures are
 * worked out from the clock on each request.
 */
import { LEAD_STATUSES, type NewsletterSubscriber, type WebLead, type WebStats } from "@/backoffice/web/api";
import { newsletterOf } from "../account/newsletter";
import { type Api, type Ask, bodyOf, countOf, refuse, type Wire } from "../api";
import { DAY, dayAfter, MINUTE, minutesOf } from "../clock";
import { demoLeads, demoVisitShares } from "../demo/backoffice";
import { daysAgoAt } from "../demo/when";
import { kept } from "../kept";
import { oneOf } from "../shapes";
import { requireStaff } from "./staff";

const leadsOf = kept(({ ids, clock }): WebLead[] =>
  demoLeads.map(({ daysAgo, ...lead }) => ({
    ...lead,
    id: ids.next(),
    created_at: daysAgoAt(clock, daysAgo, "09:40"),
  })),
);

/** Made up from the date, so that a day has the same views in every period. Weekends are quieter. */
function viewsOn(day: string): number {
  const date = new Date(day);
  // A bare date is midnight UTC, so the division gives a whole day number and the result lies
  // between 180 and 269. For 2026-03-09 it is day 20521, 20521 * 37 leaves 37, and the day has 217
  // views.
  const usual = 180 + (((date.getTime() / DAY) * 37) % 90);
  return Math.round(date.getUTCDay() % 6 === 0 ? usual / 2 : usual);
}

function subscribersOf(c: Ask) {
  requireStaff(c);
  return c.var.people.all.flatMap((person) => {
    const { subscribed, since, key } = newsletterOf(c.var, person);
    return subscribed
      ? { email: person.email, role: person.role, language: "es", subscribed_at: since, key }
      : [];
  });
}

/** Quoted, and never the start of a formula: people choose their own address. */
const cell = (text: string) => `"${text.replace(/^[=+\-@]/, "'$&").replaceAll('"', '""')}"`;

export function webRoutes(api: Api) {
  api.get("/api/admin/leads", (c) => {
    requireStaff(c);
    return c.json(leadsOf(c.var));
  });

  api.patch("/api/admin/leads/:id", async (c) => {
    requireStaff(c);
    const lead =
      leadsOf(c.var).find(({ id }) => String(id) === c.req.param("id")) ??
      refuse(404, "Esta solicitud no existe.");
    // The body is read and checked before the assignment, so a refused request leaves the lead as
    // it was.
    lead.status =
      (await bodyOf(c, { status: oneOf(...LEAD_STATUSES) })).status ?? refuse(422, "Falta el estado.");
    return c.json(lead);
  });

  api.get("/api/admin/web-stats", (c) => {
    requireStaff(c);
    const length = countOf(c, "days", { usual: 30, most: 365 });
    const today = c.var.clock.today();
    // The part of today that has passed: at 06:00 it is 360 minutes of 1440, or 0.25.
    const soFar = (minutesOf(c.var.clock.timeOf()) * MINUTE) / DAY;
    // Oldest day first, today last: with 30 days the offsets run from -29 to 0.
    const series = Array.from({ length }, (_, place) => dayAfter(today, place + 1 - length)).map((day) => ({
      day,
      views: Math.ceil(viewsOn(day) * (day === today ? soFar : 1)),
    }));
    const views = series.reduce((sum, day) => sum + day.views, 0);
    // Each count is rounded by itself, so the counts of one ranking need not add up to the total.
    const ranking = (kind: keyof typeof demoVisitShares) =>
      Object.entries(demoVisitShares[kind]).map(([name, share]) => ({
        name,
        count: Math.round(views * share),
      }));
    return c.json({
      views,
      visitors: Math.round(views * 0.42),
      series,
      pages: ranking("pages"),
      clicks: ranking("clicks"),
      referrers: ranking("referrers"),
      languages: ranking("languages"),
      devices: ranking("devices"),
    } satisfies Wire<WebStats>);
  });

  // The key goes into a person's unsubscribe link, so it is taken out of this answer.
  api.get("/api/newsletter/subscribers", (c) =>
    c.json(
      subscribersOf(c).map(({ key: _key, ...subscriber }) => subscriber) satisfies Wire<
        NewsletterSubscriber[]
      >,
    ),
  );

  api.get("/api/newsletter/subscribers.csv", (c) => {
    const rows = subscribersOf(c).map(({ email, role, language, subscribed_at, key }) =>
      [email, role, language, subscribed_at, `${c.var.address}/api/newsletter/unsubscribe?key=${key}`]
        .map(cell)
        .join(),
    );
    // The empty last entry ends the final row with a line break too.
    const lines = ["email,role,language,subscribed_at,unsubscribe_url", ...rows, ""];
    return c.body(lines.join("\r\n"), 200, { "Content-Type": "text/csv; charset=utf-8" });
  });
}
