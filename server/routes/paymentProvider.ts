import type { FastifyInstance, FastifyReply } from 'fastify';
import { html } from '../html';
import { billOf } from '../orders';
import { awaiting, markPaid, proofOf } from '../payments';
import { Refusal } from '../refusal';
import { parameter, query, type Server } from '../service';

const sumOf = (amount: number, currency: string) => `${currency === 'USD' ? '$' : '₹'}${amount.toFixed(2)}`;

/** The app behind the frame hears no keys that are typed in it. */
const tellsApp = `
  const tell = (message) => parent.postMessage(message, '*');
  addEventListener('keyup', ({ key }) => key === 'Escape' && tell({ closed: true }));`;

const page = (reply: FastifyReply, title: string, body: string) => reply.type('text/html').send(html(title, body));

/** How a payment in instalments can end, by the button, with the address that tells the app. */
const endings: [label: string, query: string][] = [
  ['Pay the first instalment', 'status=SUCCESS'],
  ['Cancel', 'error_code=USER_CANCELED'],
  ['More than I may spend', 'error_code=TXN_AMOUNT_EXCEEDS_APPLICABLE_CREDIT_LIMIT'],
  ['Not eligible', 'error_code=NOT_ELIGIBLE'],
  ['Refused by the bank', 'payment_status=FAILED'],
  ['Lose the connection', 'status=failure'],
];

/** Pages in place of the payment provider's. It tells the server of each payment by itself. */
export function paymentProvider(app: FastifyInstance, server: Server) {
  const wanted = (request: Parameters<typeof parameter>[0]) => {
    const found = awaiting(server, parameter(request, 'payment'));
    if (!found) throw new Refusal(410, 'This payment is closed. Please go back to your cart.');
    return found;
  };

  app.get('/outside/payment/:payment', (request, reply) => {
    const found = awaiting(server, parameter(request, 'payment'));
    const sum = found && sumOf(billOf(found.order).totalPrice, found.order.currency);
    const body = `
      <h1>Payment</h1>
      <p id="text" role="status">${sum ? `You pay <b>${sum}</b>` : 'This payment is closed. Please go back to your cart.'}</p>
      ${sum ? `<button data-end="pay">Pay ${sum}</button><button data-end="fail">Let the payment fail</button>` : ''}
      <button data-end="close">Close</button>
      <script>${tellsApp}
        document.onclick = async ({ target: { dataset: { end } } }) => {
          if (end === 'close') return tell({ closed: true });
          if (end === 'fail') return tell({ failed: { code: 'BAD_REQUEST_ERROR', description: 'The bank has refused the payment.' } });
          if (end !== 'pay') return;
          for (const button of document.querySelectorAll('button')) button.disabled = true;
          const reply = await fetch(location.href, { method: 'POST' });
          if (reply.ok) return tell({ paid: await reply.json() });
          document.querySelector('#text').textContent = await reply.text();
          document.querySelector('[data-end=close]').disabled = false;
        };
      </script>`;
    return page(reply, 'Payment', body);
  });
  app.post('/outside/payment/:payment', (request) => {
    const { person, order } = wanted(request);
    markPaid(server, person, order);
    return proofOf(parameter(request, 'payment'));
  });

  /** Goes on without an entry in the browser's history, which would outlive the frame. */
  const steps = `<script>${tellsApp}
    tell({ address: location.href });
    document.onclick = ({ target: { dataset: { to } } }) => to && location.replace(to);
  </script>`;
  app.get('/outside/pay-later/:payment', (request, reply) => {
    const { order } = wanted(request);
    const { totalPrice, instalment } = billOf(order);
    const [each, last] = [sumOf(instalment, 'INR'), sumOf(totalPrice - 2 * instalment, 'INR')];
    const body = `
      <h1>Pay in 3</h1>
      <p>${sumOf(totalPrice, 'INR')} in three instalments of ${each}${last === each ? '' : `, the last of ${last}`}, free of interest.</p>
      <button data-to="/outside/pay-later/${parameter(request, 'payment')}/choice">Continue</button>${steps}`;
    return page(reply, 'Pay in 3', body);
  });
  app.get('/outside/pay-later/:payment/choice', (request, reply) => {
    wanted(request);
    const buttons = endings.map(([label, end]) => `<button data-to="end?${end}">${label}</button>`).join('');
    return page(reply, 'Pay in 3', `<h1>Pay in 3</h1>${buttons}${steps}`);
  });
  app.get('/outside/pay-later/:payment/end', (request, reply) => {
    if (query(request, 'status') === 'SUCCESS') {
      const { person, order } = wanted(request);
      markPaid(server, person, order);
    }
    return page(reply, 'Pay in 3', `<p>One moment, please.</p>${steps}`);
  });
}
