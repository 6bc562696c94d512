/*
 * Serves a page for choosing an account. Each link leads back to `returnTo` with a ticket for that
 * account, bound to the caller's challenge, and the last one leads back with an error instead.
 */
import { onOpen } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { replyFile } from '../frame/Reply';
import { googleProof } from './google';

/** Who can be picked on the page that stands in for Google's. */
const ACCOUNTS = [
  { name: 'Asha Verma', email: 'asha.verma@example.com' },
  { name: 'Kiran Bose', email: 'kiran.bose@example.com' },
];

/**
 * Writes signs that mean something in HTML as numbers, such as & as &#38;, so an address with
 * several parameters fits into an attribute.
 */
const escape = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

function backTo(returnTo: string, name: string, value: string) {
  const url = new URL(returnTo);
  // Replaces a parameter of the same name and keeps the others that `returnTo` has.
  url.searchParams.set(name, value);
  return escape(url.href);
}

onOpen('GET /v1/auth/google/start', ({ query }) => {
  const { returnTo = '', challenge } = query;
  // `canParse` goes first because `new URL` throws on bad text. Other schemes are refused since
  // the address becomes a link on this page, where `javascript:` would run.
  if (!URL.canParse(returnTo) || !/^https?:$/.test(new URL(returnTo).protocol) || !challenge)
    return refuse(400, 'google.bad_request', 'This sign-in has no way back');
  const people = ACCOUNTS.map((account) => {
    const href = backTo(returnTo, 'googleTicket', googleProof(account, challenge));
    return `<a href="${href}"><b>${account.name}</b>${account.email}</a>`;
  });
  return replyFile(
    `<!doctype html><meta name="viewport" content="width=device-width"><title>Choose an account</title>
<style>body{font:16px/1.5 system-ui;max-width:22rem;margin:12vh auto;padding:0 1.5rem}
a{display:block;padding:.9rem 0;border-bottom:1px solid #ddd;color:#444;text-decoration:none}
b{display:block;color:#111}</style><h1>Choose an account</h1>${people.join('')}
<a href="${backTo(returnTo, 'googleError', 'cancelled')}">Cancel</a>`,
    'text/html; charset=utf-8',
  );
});
