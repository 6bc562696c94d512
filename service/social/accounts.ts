import type { SocialAccount } from '@/contract/creator';
import { demoId, nextId } from '../frame/ids';
import { keep, keptFor } from '../frame/keptFor';
import { on, onOpen } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { Reply, replyFile } from '../frame/Reply';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { switchOff } from './storedRules';

const NAMES: Record<string, string> = {
  instagram: 'Instagram',
  youtube: 'YouTube',
  facebook: 'Facebook',
  linkedin: 'LinkedIn',
};

const account = (key: string, own: Partial<SocialAccount>): SocialAccount => ({
  id: demoId(`social ${key}`),
  provider: key,
  handle: '',
  status: 'connected',
  followers: null,
  lastError: null,
  ...own,
});

export const socialAccountsOf = keptFor(({ handle }: Person): SocialAccount[] =>
  handle === 'meera'
    ? [
        account('instagram', { handle: 'riverside.runners', followers: 48_200 }),
        account('youtube', { status: 'pending' }),
      ]
    : [],
);

on('GET /v1/me/social-accounts', ({ me }) => socialAccountsOf(me));

interface Ticket {
  id: string;
  accountId: string;
  personId: string;
  returnUrl: string;
  until: number;
}

const ticketsOf = keptFor((_world: World): Ticket[] => []);
const TICKET_MS = 600_000;

on('POST /v1/me/social-accounts', ({ world, me, body, origin }) => {
  const { provider, returnUrl } = body;
  if (!Object.hasOwn(NAMES, provider)) refuse(404, 'social.unknown', 'This app cannot be connected');
  if (!URL.canParse(returnUrl) || !/^(https?|zelmora|exp):$/.test(new URL(returnUrl).protocol))
    refuse(400, 'social.bad_return', 'This connection has no way back');
  const accounts = socialAccountsOf(me);
  const found =
    accounts.find((each) => each.provider === provider) ??
    keep(accounts, { ...account(provider, { status: 'pending' }), id: nextId() });
  if (found.status !== 'connected') Object.assign(found, { status: 'pending', lastError: null });
  const ticket = keep(ticketsOf(world), {
    id: nextId(),
    accountId: found.id,
    personId: me.id,
    returnUrl,
    until: Date.now() + TICKET_MS,
  });
  return { url: `${origin}/link-account/${ticket.id}` };
});

/** Good once, and for ten minutes. */
function ticketBy(world: World, id: string) {
  const ticket = ticketsOf(world).find((each) => each.id === id && each.until > Date.now());
  const person = world.people.find((each) => each.id === ticket?.personId);
  const found = person && socialAccountsOf(person).find((each) => each.id === ticket?.accountId);
  return ticket && found
    ? { ticket, person, account: found }
    : refuse(404, 'social.ticket_over', 'Start again from the app');
}

onOpen('GET /link-account/{ticket}', ({ world, path }) => {
  const name = NAMES[ticketBy(world, path.ticket).account.provider] ?? '';
  return replyFile(
    `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${name}</title><link rel="icon" href="data:,">
<style>body{font:16px/1.5 system-ui;max-width:22rem;margin:14vh auto;padding:0 1.5rem;color:#14161f}
button{width:100%;padding:.85rem;border:0;border-radius:12px;font:600 1rem system-ui;background:#3f66ea;color:#fff}</style>
<p>Test connection: nothing leaves this computer.</p><h1>${name}</h1>
<form method="post"><button>Allow</button></form>`,
    'text/html; charset=utf-8',
  );
});

onOpen('POST /link-account/{ticket}', ({ world, path }) => {
  const { ticket, person, account: linked } = ticketBy(world, path.ticket);
  ticket.until = 0;
  const handle = linked.handle || (person.handle ?? person.displayName.toLowerCase().replace(/\W+/g, '.'));
  Object.assign(linked, { status: 'connected', lastError: null, handle });
  return new Reply(303, undefined, { location: ticket.returnUrl });
});

on('DELETE /v1/me/social-accounts/{accountId}', ({ world, me, path }) => {
  const found =
    socialAccountsOf(me).find(({ id }) => id === path.accountId) ??
    refuse(404, 'social.not_found', 'This is no longer there');
  Object.assign(found, { status: 'disconnected', followers: null, lastError: null });
  for (const community of world.communities)
    if (community.creatorId === me.id) switchOff(community, (rule) => rule.accountId === found.id);
  return { ok: true };
});
