import { expect, test } from "vitest";
import { sessionItems } from "./sessionList";

test.each([
  ["es-ES", "05/03"],
  ["en-US", "03/05"],
])("in %s an older conversation is dated %s", (locale, time) => {
  const sessions = [{ id: "1", created_at: "2020-03-05T12:00:00" }];
  expect(sessionItems(sessions, "", { t: (key) => key, locale })).toMatchObject([{ time }]);
});
