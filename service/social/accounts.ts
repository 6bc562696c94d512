/*
 * Serves the calls by which a person lists, links and disconnects accounts on outside networks.
 * Linking takes two requests: a signed-in POST makes or reuses the account and hands out a link
 * with a ticket, and the open page under that link redeems the ticket, connects the account and
 * sends the browser back. Accounts are kept per person and tickets per world; the ticket carries
 * the ids that join the two. Disconnecting also switches off the rules that post to the account.
 */
import type { SocialAccount } from '@/contract/creator';
import { demoId, nextId } from '../frame/ids';
import { keep, keptFor } from '../frame/keptFor';
import { on, onOpen } from '../frame/on';
import { allowPage, type ConnectTicket, connectTicket, leadsBack } from '../frame/outsideApp';
import { refuse } from '../frame/Refusal';
import { Reply } from '../frame/Reply';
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

interface Ticket extends ConnectTicket {
  accountId: string;
}

/**
 * Kept by world, not by person: the open page has only the ticket's id and must find the person
 * through it.
 */
const ticketsOf = keptFor((_world: World): Ticket[] => []);

on('POST /v1/me/social-accounts', ({ world, me, body, origin }) => {
  const { provider, returnUrl } = body;
  // Own keys only, so that an inherited name such as "toString" is refused like any unknown
  // provider.
  if (!Object.hasOwn(NAMES, provider)) refuse(404, 'social.unknown', 'This app cannot be connected');
  if (!leadsBack(returnUrl)) refuse(400, 'social.bad_return', 'This connection has no way back');
  const accounts = socialAccountsOf(me);
  // One entry per provider: linking again reuses it, and rules that name its id keep their
  // account. A new entry needs a fresh id, as the one from account() depends on the provider alone
  // and would be the same for two people.
  const found =
    accounts.find((each) => each.provider === provider) ??
    keep(accounts, { ...account(provider, { status: 'pending' }), id: nextId() });
  if (found.status !== 'connected') Object.assign(found, { status: 'pending', lastError: null });
  const ticket = keep(ticketsOf(world), { ...connectTicket(me.id, returnUrl), accountId: found.id });
  return { url: `${origin}/link-account/${ticket.id}` };
});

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
  return allowPage(name);
});

onOpen('POST /link-account/{ticket}', ({ world, path }) => {
  const { ticket, person, account: linked } = ticketBy(world, path.ticket);
  // ticketBy takes only tickets whose end is still ahead, so a second POST with this one gets a
  // 404.
  ticket.until = 0;
  const handle = linked.handle || (person.handle ?? person.displayName.toLowerCase().replace(/\W+/g, '.'));
  Object.assign(linked, { status: 'connected', lastError: null, handle });
  return new Reply(303, undefined, { location: ticket.returnUrl });
});

on('DELETE /v1/me/social-accounts/{accountId}', ({ world, me, path }) => {
  const found =
    socialAccountsOf(me).find(({ id }) => id === path.accountId) ??
    refuse(404, 'social.not_found', 'This is no longer there');
  // The entry stays in the list because accountOf looks it up for each rule, also for those
  // switched off.
  Object.assign(found, { status: 'disconnected', followers: null, lastError: null });
  for (const community of world.communities)
    if (community.creatorId === me.id) switchOff(community, (rule) => rule.accountId === found.id);
  return { ok: true };
});
