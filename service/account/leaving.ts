import { endFreeCalls } from '../calls/changeBooking';
import { giveBackSeats } from '../events/endTicket';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { dateWords } from '../frame/timeWords';
import { asWritten } from '../frame/words';
import { passOnTickets } from '../help/storedTickets';
import { closeOrder } from '../money/closeOrder';
import { ordersOf } from '../money/storedOrders';
import { notify } from '../people/notifications';
import { deletionOf } from '../signIn/enter';
import { withdrawFromCups } from '../tournaments/tournaments';
import { showingAddress } from '../uploads/assetContent';
import { uploadsOf } from '../uploads/storedAssets';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { endOtherSessions } from './devices';
import { exported } from './exported';
import { standsInTheWay } from './standsInTheWay';
import { tellPayers } from './tellPayers';

const GRACE_DAYS = 30;

const blockersOf = (world: World, me: Person) => standsInTheWay.flatMap((find) => find(world, me));

/** What has stood in somebody's way so far, so that they see how far they have come. */
const metBy = keptFor((_person: Person) => new Set<string>());

on('GET /v1/me/deletion-blockers', ({ world, me }) => {
  const blockers = blockersOf(world, me);
  const met = metBy(me);
  for (const { kind, targetId } of blockers) met.add(`${kind} ${targetId}`);
  return { total: met.size, done: met.size - blockers.length, graceDays: GRACE_DAYS, blockers };
});

/** Photos, voice notes and other files lie beside the copy: whoever has left a group sees them nowhere else. */
const FILES_SECONDS = 7 * 24 * 3600;

on('GET /v1/me/export', ({ world, me, origin }) => {
  const copy = Object.fromEntries(Object.entries(exported).map(([area, of]) => [area, of(world, me)]));
  const named = JSON.stringify(copy);
  const files = [...uploadsOf(world).values()]
    .filter(({ ownerId, id }) => ownerId === me.id && named.includes(id))
    .map((asset) => ({
      assetId: asset.id,
      name: asset.filename,
      ...showingAddress(asset, origin, FILES_SECONDS),
    }));
  return { ...copy, files };
});

/** They go on without an owner, and can ask for a change of mind only until that day. */
function tellTeams(world: World, me: Person, purgeAfter: string) {
  const day = dateWords(purgeAfter);
  for (const { id, name, creatorId, team } of world.communities)
    if (creatorId === me.id)
      for (const { personId } of team)
        notify(world, personId, {
          type: 'community.owner_leaving',
          title: asWritten(name),
          body: {
            en: `${me.displayName}’s account goes on ${day.en}. Nobody can pay here any more, and nobody else can become the owner. If they sign in before then, everything comes back.`,
            hi: `${me.displayName} का अकाउंट ${day.hi} को हट जाएगा। अब यहाँ कोई पेमेंट नहीं कर सकता, और कोई दूसरा मालिक नहीं बन सकता। उससे पहले वे साइन इन करें, तो सब पहले जैसा हो जाएगा।`,
          },
          communityId: id,
          link: `/community/${id}`,
        });
}

on('DELETE /v1/me', ({ world, me, session }) => {
  if (blockersOf(world, me).length > 0)
    refuse(409, 'account.deletion_blocked', 'Something has to be finished first');
  const purgeAfter = new Date(Date.now() + GRACE_DAYS * 86_400_000).toISOString();
  deletionOf(me).purgeAfter = purgeAfter;
  tellTeams(world, me, purgeAfter);
  tellPayers(world, me, purgeAfter);
  passOnTickets(world);
  // Most of it is over before the account is gone.
  for (const community of world.communities) {
    giveBackSeats(world, community, me.id, me);
    withdrawFromCups(community, me.id);
    endFreeCalls(world, community, me.id, me);
  }
  // A payment window that is still open elsewhere begins no plan now.
  for (const order of ordersOf(world))
    if (order.buyerId === me.id && order.items.some(({ sold }) => sold === 'plan'))
      closeOrder(world, order, 'cancelled');
  endOtherSessions(world, me, session);
  session.endedBy = 'auth.session_revoked';
  return { purgeAfter };
});
