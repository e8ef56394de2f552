/* Shows push notifications and opens their address. Nothing is cached: the application is always the newest. */

self.addEventListener("install", () => self.skipWaiting());
self.addEventListener("activate", (event) => event.waitUntil(self.clients.claim()));

function payloadOf(data) {
  try {
    return data.json();
  } catch {
    return { title: "Notificación", body: data?.text() };
  }
}

self.addEventListener("push", (event) => {
  const { title, body, icon, url } = payloadOf(event.data);
  event.waitUntil(
    self.registration.showNotification(title, {
      body,
      icon: icon || "/logo.png",
      badge: "/favicon.png",
      vibrate: [200, 100, 200, 100, 200, 100, 200],
      data: { url: url || "/" },
    }),
  );
});

/** A notification only opens this site, whatever address it carries ("//host" is another site). */
function ownAddress(url) {
  const { origin } = self.location;
  try {
    const address = new URL(url, origin);
    return address.origin === origin ? address.href : `${origin}/`;
  } catch {
    return `${origin}/`;
  }
}

async function open(address) {
  const pages = await self.clients.matchAll({ type: "window", includeUncontrolled: true });
  const page = pages.find((candidate) => candidate.url === address);
  return page ? page.focus() : self.clients.openWindow(address);
}

self.addEventListener("notificationclick", (event) => {
  event.notification.close();
  event.waitUntil(open(ownAddress(event.notification.data?.url)));
});
