/*
 * Simulates a payment from start to finish. startPayment stores an open payment under a fresh key
 * and returns the address of its page; the GET route shows that page, and the POST route settles
 * the payment and sends the browser back to the consult. Whoever holds the key reaches the
 * payment, since neither route asks for an account.
 */
import { type Api, type Ask, formOf, refuse } from "../api";
import { kept } from "../kept";
import { outsidePage } from "../outsidePage";
import type { Services } from "../services";

/**
 * In cents, so 2500 is shown as 25 euros.
 */
export const PRICE_CENTS = 2500;

const CHECKOUT_PATH = "/api/stand-in/checkout";

export interface Payment {
  consultId: number;
  /** The checkout page. Its address is its secret. */
  url: string;
  /**
   * Leaves "open" once, for "paid" or "cancelled", and does not change again in this code.
   */
  state: "open" | "paid" | "cancelled";
}

const paymentsOf = kept(() => new Map<string, Payment>());

export function startPayment(services: Services, consultId: number): Payment {
  // The same key files the payment in the map and ends its address, which is how asked finds it
  // again.
  const key = services.ids.key();
  const payment: Payment = { consultId, url: `${services.address}${CHECKOUT_PATH}/${key}`, state: "open" };
  paymentsOf(services).set(key, payment);
  return payment;
}

const asked = (c: Ask) =>
  paymentsOf(c.var).get(c.req.param("key") ?? "") ?? refuse(404, "Este pago no existe.");

const CHOICE = `<button name="choice" value="pay">Pagar</button><button name="choice" value="cancel">Cancelar el pago</button>`;
/**
 * This button has no name, so its form sends no choice and the POST merely leads back.
 */
const SETTLED = `<p>Este pago ya está cerrado.</p><button>Volver a TELAU</button>`;

/** Plays the payment provider's hosted page. */
export function checkoutRoutes(api: Api) {
  api.get(`${CHECKOUT_PATH}/:key`, (c) => {
    const amount = (PRICE_CENTS / 100).toLocaleString("es-ES", { style: "currency", currency: "EUR" });
    return outsidePage(c, {
      title: "Pago simulado",
      replaces: "la pasarela de pago: no se cobra nada",
      style: `
        body { background: #f3f3f5; color: #1c1c22 }
        main { flex: 1; display: grid; place-items: center; padding: 1rem }
        form { display: grid; gap: .75rem; width: min(24rem, 100%); padding: 2rem; border-radius: 1rem; background: #fff; text-align: center }
        h1 { font-size: 1rem; font-weight: 500; outline: none }
        strong { margin-bottom: .75rem; font-size: 2.25rem }
        button { background: #e8e8ec; color: inherit }
        button:first-of-type { background: #1c1c22; color: #fff }`,
      body: `<form method="post"><h1 tabindex="-1" autofocus>Videoconsulta con el médico de guardia</h1><strong>${amount}</strong>
        ${asked(c).state === "open" ? CHOICE : SETTLED}</form>`,
    });
  });
  api.post(`${CHECKOUT_PATH}/:key`, async (c) => {
    const payment = asked(c);
    const choice = (await formOf(c)).text("choice");
    // A second submission keeps the first outcome. While the payment is open, any choice but "pay"
    // cancels it, even a missing one.
    if (payment.state === "open") payment.state = choice === "pay" ? "paid" : "cancelled";
    const outcome = payment.state === "paid" ? "ok" : "cancelado";
    // With 303 the browser fetches the next page by GET, so reloading it does not send the form
    // again.
    return c.redirect(
      `${c.var.address}/paciente/medico-ahora?consulta=${payment.consultId}&pago=${outcome}`,
      303,
    );
  });
}
