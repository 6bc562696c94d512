import { nextId } from './ids';
import { replyFile } from './Reply';

/** Leads to the page of an outside app and back: good once, and for ten minutes. */
export interface ConnectTicket {
  id: string;
  personId: string;
  returnUrl: string;
  until: number;
}

const TICKET_MS = 600_000;

export const connectTicket = (personId: string, returnUrl: string): ConnectTicket => ({
  id: nextId(),
  personId,
  returnUrl,
  until: Date.now() + TICKET_MS,
});

/** Whether an address leads to the app, not to code that a browser would run. */
export const leadsBack = (url: string) =>
  URL.canParse(url) && /^(https?|zelmora|exp):$/.test(new URL(url).protocol);

/** Stands for the page on which an outside app asks whether it may be connected. */
export const allowPage = (name: string) =>
  replyFile(
    `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${name}</title><link rel="icon" href="data:,">
<style>body{font:16px/1.5 system-ui;max-width:22rem;margin:14vh auto;padding:0 1.5rem;color:#14161f}
button{width:100%;padding:.85rem;border:0;border-radius:12px;font:600 1rem system-ui;background:#3f66ea;color:#fff}</style>
<p>Test connection: nothing leaves this computer.</p><h1>${name}</h1>
<form method="post"><button>Allow</button></form>`,
    'text/html; charset=utf-8',
  );
