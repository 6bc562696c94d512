/*
 * Connects a community to outside apps for calendars, calls and sheets, and lists the people who
 * pay on the creator's own website. Connecting takes two steps: a manager asks for a ticket, and
 * the open page with that ticket then confirms it, once. Apps are kept per community and changed
 * in place, because connectedBy remembers by the app object whose account it runs on. disconnect
 * and the confirming route decide which app has makesLinks, which newMeetingLink reads, and a
 * recurring check cuts off apps of people who left the team.
 */
import type { ExternalSubscriber, IntegrationApp } from '@/contract/administration';
import { audit } from '../communities/audit';
import { demoId } from '../frame/ids';
import { everySecond } from '../frame/everySecond';
import { keptFor } from '../frame/keptFor';
import { on, onOpen } from '../frame/on';
import { allowPage, type ConnectTicket, connectTicket, leadsBack } from '../frame/outsideApp';
import { refuse } from '../frame/Refusal';
import { Reply } from '../frame/Reply';
import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import { communityBy, isStaff, mayManage } from '../world/access';
import { moment } from '../world/clock';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

/**
 * These keys decide which apps exist: appsOf makes one entry for each, in this order, and appBy
 * refuses other kinds.
 */
const NAMES: Record<string, string> = {
  google_calendar: 'Google Calendar',
  zoom: 'Zoom',
  google_meet: 'Google Meet',
  google_sheets: 'Google Sheets',
};
const MEETINGS = ['zoom', 'google_meet'];
const SHEET = 'https://docs.google.com/spreadsheets/d/example';

const blankApp = (kind: string): IntegrationApp => ({
  kind,
  status: 'none',
  lastError: null,
  lastSyncAt: null,
  makesLinks: false,
  sheetUrl: null,
});

const DEMO: Record<string, Partial<IntegrationApp>> = {
  google_calendar: { status: 'connected' },
  zoom: { status: 'connected', makesLinks: true },
  google_meet: { status: 'error' },
  google_sheets: {
    status: 'connected',
    lastError: 'sync_failed',
    lastSyncAt: moment('3d 06:00'),
    sheetUrl: SHEET,
  },
};

/**
 * Each entry starts blank; the demo states go on top for riverside alone, since spreading false
 * adds nothing.
 */
export const appsOf = keptFor(({ handle }: StoredCommunity) =>
  Object.keys(NAMES).map((kind) => ({ ...blankApp(kind), ...(handle === 'riverside' && DEMO[kind]) })),
);

/** Never a meeting number that was made up: it may be somebody's. */
const ROOMS: Record<string, string> = {
  zoom: 'https://zoom.us/j/example',
  google_meet: 'https://meet.google.com/example',
};

/** The link for a video call, from the app that makes them here. */
export function newMeetingLink(community: StoredCommunity) {
  const app = appsOf(community).find(({ makesLinks, status }) => makesLinks && status === 'connected');
  return (app && ROOMS[app.kind]) ?? null;
}

const appBy = (community: StoredCommunity, kind: string) =>
  appsOf(community).find((app) => app.kind === kind) ??
  refuse(404, 'integration.unknown', 'This app cannot be connected');

on('GET /v1/communities/{communityId}/integrations', ({ world, me, path }) => ({
  apps: appsOf(mayManage(world, me, path.communityId, 'settings.manage')),
}));

interface Ticket extends ConnectTicket {
  communityId: string;
  kind: string;
}

const ticketsOf = keptFor((_world: World): Ticket[] => []);

on('POST /v1/communities/{communityId}/integrations/{app}/connect', ({ world, me, path, body, origin }) => {
  const community = mayManage(world, me, path.communityId, 'settings.manage');
  const { kind } = appBy(community, path.app);
  const { returnUrl } = body;
  // Checked before a ticket exists, as the confirming route later redirects to this address
  // without another look.
  if (!leadsBack(returnUrl)) refuse(400, 'integration.bad_return', 'This connection has no way back');
  const ticket: Ticket = { ...connectTicket(me.id, returnUrl), communityId: community.id, kind };
  ticketsOf(world).push(ticket);
  return { url: `${origin}/connect/${ticket.id}` };
});

/**
 * Expired, used and unknown tickets get the same 404; a used one has until at 0.
 */
const ticketBy = (world: World, id: string) =>
  ticketsOf(world).find((ticket) => ticket.id === id && ticket.until > Date.now()) ??
  refuse(404, 'integration.ticket_over', 'Start again from the app');

onOpen('GET /connect/{ticket}', ({ world, path }) => {
  // Showing the page does not use up the ticket, so it can be loaded again before it is confirmed.
  const name = NAMES[ticketBy(world, path.ticket).kind] ?? '';
  return allowPage(name);
});

/** The links for calls come from another app then, if one is connected. */
function disconnect(community: StoredCommunity, app: IntegrationApp, status: IntegrationApp['status']) {
  // Blanking comes first and clears makesLinks, or the check below would still find this app and
  // hand the links to nobody. If Zoom goes while Google Meet is connected, Meet takes over; with
  // Meet in error, as in the demo, none does.
  Object.assign(app, blankApp(app.kind), { status });
  const apps = appsOf(community);
  const next = apps.find((each) => MEETINGS.includes(each.kind) && each.status === 'connected');
  if (next && !apps.some(({ makesLinks }) => makesLinks)) next.makesLinks = true;
}

/** Whose account outside it runs on. */
const connectedBy = keptFor((_app: IntegrationApp): { personId: string | null } => ({ personId: null }));

/** What a community knows of its buyers goes to nobody's account who is off the team. */
everySecond((world) => {
  for (const community of world.communities)
    for (const app of appsOf(community)) {
      const { personId } = connectedBy(app);
      // Apps that no ticket connected, such as the demo ones, have no person and are left alone.
      if (app.status !== 'connected' || !personId || isStaff(community, personId)) continue;
      // The status error also keeps the next round from finding this app and sending the
      // notification again.
      disconnect(community, app, 'error');
      const name = NAMES[app.kind]!;
      notify(world, community.creatorId, {
        type: 'community.app_stopped',
        title: asWritten(community.name, name),
        body: 'It ran on the account of somebody who is off the team. Connect it again.',
        communityId: community.id,
        link: `/community/${community.id}/integrations`,
      });
    }
});

onOpen('POST /connect/{ticket}', ({ world, path }) => {
  const ticket = ticketBy(world, path.ticket);
  // Used up before anything changes, so the same ticket cannot connect twice.
  ticket.until = 0;
  const community = communityBy(world, ticket.communityId);
  const app = appBy(community, ticket.kind);
  // Worked out before the app changes. The first call app to be connected makes the links; a
  // second one, with Zoom already making them, does not take them over.
  const isFirst = MEETINGS.includes(app.kind) && !appsOf(community).some(({ makesLinks }) => makesLinks);
  Object.assign(app, { status: 'connected', lastError: null, makesLinks: app.makesLinks || isFirst });
  if (app.kind === 'google_sheets') app.sheetUrl = SHEET;
  // This route is open, so the person comes from the ticket and not from a sign-in. They may be
  // gone by now, in which case the audit gets null.
  connectedBy(app).personId = ticket.personId;
  const by = world.people.find(({ id }) => id === ticket.personId) ?? null;
  audit(community, { by, action: 'integration.added', subject: NAMES[app.kind] });
  // 303 makes the browser follow with a GET, not post again.
  return new Reply(303, undefined, { location: ticket.returnUrl });
});

on('POST /v1/communities/{communityId}/integrations/{app}/sync', ({ world, me, path }) => {
  const app = appBy(mayManage(world, me, path.communityId, 'settings.manage'), path.app);
  if (app.kind !== 'google_sheets' || app.status !== 'connected')
    refuse(409, 'integration.not_connected', 'Connect this app first');
  return Object.assign(app, { lastError: null, lastSyncAt: new Date().toISOString() });
});

on('DELETE /v1/communities/{communityId}/integrations/{app}', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'settings.manage');
  const app = appBy(community, path.app);
  disconnect(community, app, 'none');
  audit(community, { by: me, action: 'integration.removed', subject: NAMES[app.kind] });
  return { ok: true };
});

type Outside = Partial<ExternalSubscriber> & Pick<ExternalSubscriber, 'name' | 'phone'>;

const idOf = (who: string) => demoId(`membership ledger ${who}`);

/**
 * Each entry gives what differs from the defaults in outsideOf, which come first there so that
 * these win. The third, at index 2, gives no status or membership: it ends up active, with null
 * for membershipId and a period end made from "+202d 10:00".
 */
const OUTSIDE: Outside[] = [
  {
    name: 'Divya Thomas',
    phone: '+919900012001',
    membershipId: idOf('divya'),
    lastEventAt: moment('40d 10:00'),
  },
  {
    name: 'Harpreet Singh',
    phone: '+919900012002',
    membershipId: idOf('harpreet'),
    lastEventAt: moment('12d 09:00'),
  },
  { name: null, phone: '+919900012003' },
  { name: 'Sanjay Gupta', phone: '+919900012004' },
  {
    name: 'Kabir Malhotra',
    phone: '+919900012005',
    membershipId: idOf('kabir'),
    status: 'cancelled',
    endsAt: moment('+18d 10:00'),
  },
  {
    name: 'Rohit Shinde',
    phone: '+919900012006',
    membershipId: idOf('rohit'),
    status: 'expired',
    endsAt: moment('31d 10:00'),
  },
];

/** Who pays for a plan on the creator's own website, as it has told us. */
export const outsideOf = keptFor(({ handle }: StoredCommunity): ExternalSubscriber[] =>
  handle === 'ledger'
    ? OUTSIDE.map((told, at) => ({
        id: demoId(`outside ledger ${at}`),
        externalPlanId: 'plan_yearly',
        status: 'active',
        membershipId: null,
        lastEventAt: null,
        currentPeriodEnd: moment(`+${200 + at}d 10:00`),
        endsAt: null,
        ...told,
      }))
    : [],
);

on('GET /v1/communities/{communityId}/external-subscribers', ({ world, me, path }) => ({
  subscribers: outsideOf(mayManage(world, me, path.communityId, 'settings.manage')),
}));
