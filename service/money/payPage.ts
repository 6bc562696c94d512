import { onOpen } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { Reply, replyFile } from '../frame/Reply';
import type { World } from '../world/World';
import { paymentBy } from './gateway';

const escape = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const STYLE = `body{font:16px/1.5 system-ui;max-width:22rem;margin:14vh auto;padding:0 1.5rem;color:#14161f}
p{color:#5b6070;margin:0}h1{font-size:1.25rem;margin:1.5rem 0 0}b{display:block;font-size:2.25rem;margin-bottom:1.5rem}
button{display:block;width:100%;margin:.6rem 0;padding:.85rem;border:0;border-radius:12px;font:600 1rem system-ui;
background:#edeff4;color:inherit;cursor:pointer}#pay{background:#3f66ea;color:#fff}`;

function asked(world: World, query: { callback?: string; order?: string; subscription?: string }) {
  const { callback = '' } = query;
  if (!URL.canParse(callback) || !/^(https?|zelmora):$/.test(new URL(callback).protocol))
    refuse(400, 'payment.bad_callback', 'This payment has no way back');
  const payment = paymentBy(world, query.order ?? query.subscription ?? '');
  return payment
    ? { payment, back: new URL(callback).href }
    : refuse(404, 'order.not_found', 'This order does not exist');
}

/** Stands in for the gateway's page. Name and amount are the order's own, whatever the address says. */
onOpen('GET /pay', ({ world, query }) => {
  const { payment } = asked(world, query);
  const sends = (result: string) => {
    const fields = Object.entries({ ...query, result });
    return `formaction="/pay?${escape(new URLSearchParams(fields).toString())}"`;
  };
  const choices = payment.isOpen()
    ? `<button id="pay" ${sends('paid')}>Pay</button><button ${sends('failed')}>Let it fail</button>`
    : '<p>There is nothing to pay here any more.</p>';
  return replyFile(
    `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${escape(payment.name)}</title><link rel="icon" href="data:,"><style>${STYLE}</style>
<p>Test payment: no money moves.</p><h1>${escape(payment.name)}</h1>
<b>₹${(payment.amountPaise / 100).toLocaleString('en-IN', { minimumFractionDigits: 2 })}</b>
<form method="post">${choices}<button type="button" onclick="window.close()">Close</button></form>`,
    'text/html; charset=utf-8',
  );
});

onOpen('POST /pay', ({ world, query }) => {
  const { payment, back } = asked(world, query);
  if (payment.isOpen()) payment[query.result === 'paid' ? 'paid' : 'failed']();
  return new Reply(303, undefined, { location: back });
});
