import type { ImportRowsResult, MemberImport } from '@/contract/administration';
import type { AnswerOf } from '../frame/AnswerOf';
import { awaitsPayer, followOutsidePlans, waitsOutside } from '../creators/outsidePlans';
import { checkOneOf, checkText } from '../frame/checkField';
import { everySecond } from '../frame/everySecond';
import { hasCome } from '../frame/indiaDays';
import { demoId, nextId } from '../frame/ids';
import { keep, keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { asWritten } from '../frame/words';
import { endGrants, opensNext, soldProduct } from '../money/bought';
import { notify } from '../people/notifications';
import { managedGroup, mayManage, membershipOf, personBy } from '../world/access';
import { moment } from '../world/clock';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';
import { audit } from './audit';
import { makeLink, mustTakeInvites, usesOf } from './invites';
import { endOfDayIn, isExcelFile, phoneIn, readMoveList, unnamedDays } from './moveList';
import { isForSale, leaveOldNumbers, openPaidTime, waitsForSale, whoPaidAs } from './paidElsewhere';

interface StoredImport extends Omit<
  MemberImport,
  'joined' | 'matched' | 'listed' | 'expected' | 'needsApproval' | 'reminders'
> {
  /** The phone numbers of those who paid in the old place, and until when they paid for which groups. */
  paid: Map<string, Map<string, string>>;
  /** Reminders up to this moment have gone out. */
  remindedUntil: string;
  /** Of the demo's old move, whose list is long gone. */
  told?: Pick<MemberImport, 'expected' | 'matched'>;
}

const DAY = 86_400_000;
const REMINDER_DAYS = [2, 6, 12];
const SOURCES = ['whatsapp', 'telegram', 'facebook', 'other'] as const;

/** Moves of members from somewhere else, oldest first. */
const importsOf = keptFor(({ handle }: StoredCommunity): StoredImport[] =>
  handle === 'riverside'
    ? [
        {
          id: demoId('import riverside'),
          source: 'telegram',
          groupId: null,
          code: 'MOVE26',
          startedAt: moment('210d 18:00'),
          closedAt: moment('196d 09:00'),
          paid: new Map(),
          remindedUntil: new Date().toISOString(),
          told: { expected: 170, matched: 24 },
        },
        {
          id: demoId('import riverside whatsapp'),
          source: 'whatsapp',
          groupId: null,
          code: 'CHAIRUN',
          startedAt: moment('4d 07:30'),
          closedAt: null,
          paid: new Map(),
          remindedUntil: new Date().toISOString(),
          told: { expected: 46, matched: 3 },
        },
      ]
    : [],
);

/** Whether the team has this person's number on a list of people who paid in the old place. */
export const cameWithMove = (community: StoredCommunity, { phone }: Person) =>
  phone !== null && importsOf(community).some(({ paid }) => paid.has(phone));

/** What is paid under somebody's number, and not open yet, goes with them to another one. */
export function movePaidTime({ communities }: World, { phone: old }: Person, phone: string) {
  for (const { paid } of communities.flatMap(importsOf)) {
    const days = old && paid.get(old);
    if (!days) continue;
    paid.delete(old);
    // Whoever is on the list with both has what they paid for last.
    const both = [...days, ...(paid.get(phone) ?? [])].toSorted(([, a], [, b]) => a.localeCompare(b));
    paid.set(phone, new Map(both));
  }
}

/** Until when somebody has paid for which groups in the old place, as the newest list tells it. */
const timesOf = (community: StoredCommunity, { phone }: Person) =>
  new Map(
    importsOf(community).flatMap(({ paid }) =>
      [...(paid.get(phone ?? '') ?? [])].map(([groupId, until]) => [groupId, { groupId, until }]),
    ),
  );

/** Whether they have paid for a group, in the old place or on the creator's website, that they find open once they are in. */
export function hasPaidElsewhere(community: StoredCommunity, me: Person) {
  const times = timesOf(community, me);
  const hasTime = (groupId: string) => times.has(groupId) && !hasCome(times.get(groupId)!.until);
  return community.groups.some(
    ({ id, archivedAt }) => !archivedAt && (hasTime(id) || waitsOutside(community, id, me)),
  );
}

const hasMember = (world: World, community: StoredCommunity, phone: string) =>
  world.people.some((person) => person.phone === phone && membershipOf(community, person.id));

/**
 * Somebody has paid for this group elsewhere, and nobody here has their number. Many have two: whoever is asked to pay
 * reads how to give the other one.
 */
export const awaitsNumber = (world: World, community: StoredCommunity, groupId: string, me: Person) =>
  awaitsPayer(community, groupId, me) ||
  importsOf(community).some(({ paid }) =>
    [...paid].some(
      ([phone, days]) =>
        phone !== me.phone &&
        days.has(groupId) &&
        !hasCome(days.get(groupId)) &&
        !hasMember(world, community, phone),
    ),
  );

/** Whoever comes in finds open what they have paid for, in the old place or on the creator's website. */
export function openWhatWasPaid(world: World, community: StoredCommunity, me: Person) {
  for (const time of timesOf(community, me).values()) openPaidTime(world, community, me, time);
  followOutsidePlans(world, community);
}

opensNext.push((world, community, group, who) => {
  const time = timesOf(community, personBy(world, who)).get(group.id);
  if (time) openPaidTime(world, community, personBy(world, who), time);
});

/** A group is sold from now on: those who came before find it open, if they have paid for it. */
export function openToWhoPaid(world: World, community: StoredCommunity, groupId: string) {
  for (const person of community.members.map(({ personId }) => personBy(world, personId))) {
    const time = timesOf(community, person).get(groupId);
    if (time) openPaidTime(world, community, person, time);
  }
  // Plans hold them now.
  endGrants(world, community, soldProduct(community, groupId), () => true);
}

const remindersOf = ({ startedAt }: StoredImport) =>
  REMINDER_DAYS.map((days) => new Date(Date.parse(startedAt) + days * DAY).toISOString());

function viewOf(
  world: World,
  community: StoredCommunity,
  move: StoredImport,
): AnswerOf<StoredImport, MemberImport> {
  const { paid, told, remindedUntil: _remindedUntil, ...shown } = move;
  const end = move.closedAt ?? new Date().toISOString();
  return {
    ...shown,
    joined: usesOf(world, move.code),
    expected: told?.expected ?? null,
    needsApproval: community.entry === 'approval',
    matched: paid.size
      ? [...paid.keys()].filter((phone) => hasMember(world, community, phone)).length
      : (told?.matched ?? 0),
    listed: paid.size,
    reminders: remindersOf(move).map((at) => ({ at, sent: at <= end })),
  };
}

everySecond((world) => {
  const now = new Date().toISOString();
  for (const community of world.communities)
    for (const move of importsOf(community).filter(({ closedAt }) => !closedAt)) {
      const isDue = remindersOf(move).some((at) => at > move.remindedUntil && at <= now);
      move.remindedUntil = now;
      if (isDue)
        notify(world, community.creatorId, {
          type: 'community.move_reminder',
          title: asWritten(community.name),
          body: 'Time to post your link in the old group again',
          communityId: community.id,
          link: `/community/${community.id}/import`,
        });
    }
});

const moveBy = (community: StoredCommunity, importId: string) =>
  importsOf(community).find(({ id }) => id === importId) ??
  refuse(404, 'import.not_found', 'This move does not exist');

on('GET /v1/communities/{communityId}/imports', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'members.manage');
  return {
    imports: importsOf(community)
      .map((move) => viewOf(world, community, move))
      .toReversed(),
  };
});

on('POST /v1/communities/{communityId}/imports', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'members.manage');
  const source = checkOneOf(body, 'source', SOURCES);
  const group = body.groupId ? managedGroup(community, me, body.groupId) : undefined;
  if (group) mustTakeInvites(group);
  if (importsOf(community).some(({ closedAt }) => !closedAt))
    refuse(409, 'import.running', 'Finish the move that is running first');
  const told = { channel: source, groupId: group?.id ?? null, forImport: true };
  const { code } = makeLink(world, community.id, told, { by: me.id });
  const move = keep(importsOf(community), {
    id: nextId(),
    source,
    groupId: group?.id ?? null,
    code,
    startedAt: new Date().toISOString(),
    closedAt: null,
    paid: new Map(),
    remindedUntil: new Date().toISOString(),
  });
  audit(community, { by: me, action: 'import.created', target: { kind: 'import', id: move.id } });
  return viewOf(world, community, move);
});

const lastDayOf = ({ till }: { till: string }) => endOfDayIn(till) ?? '';

const isPaid = (group: StoredGroup) => isForSale(group) || waitsForSale(group);

/** The paid groups that a line may mean: the one that it names, the one that the move leads to, or all. */
function groupsMeant({ groups }: StoredCommunity, { groupId }: StoredImport, name: string) {
  const named = groups.filter((group) => group.name.trim().toLowerCase() === name.toLowerCase());
  if (named.length > 0) return named.filter(isPaid);
  const paid = groups.filter(isPaid);
  const led = paid.filter(({ id }) => id === groupId);
  if (led.length > 0) return led;
  // Beside one that is sold, others that wait are meant only by their name.
  return paid.some(isForSale) ? paid.filter(isForSale) : paid;
}

on('POST /v1/communities/{communityId}/imports/{importId}/rows', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'members.manage');
  const move = moveBy(community, path.importId);
  if (move.closedAt) refuse(409, 'import.closed', 'This move has ended');
  const csv = checkText(body, 'csv', { max: 2_000_000 });
  if (isExcelFile(csv)) refuse(422, 'import.excel', 'This is an Excel file. Save it as CSV, then send that.');
  const result: ImportRowsResult = { added: 0, updated: 0, matched: 0, invalid: [] };
  const seen = new Set<string>();
  // Without those days, the paid group asks everybody to pay once more.
  const unnamed = me.id === community.creatorId && community.groups.some(isPaid) && unnamedDays(csv);
  if (unnamed) result.invalid.push({ ...unnamed, reason: 'no_till' });
  // A list of payments names people several times: what they paid for last counts.
  const lines = readMoveList(csv).toSorted((a, b) => lastDayOf(b).localeCompare(lastDayOf(a)));
  leaveOldNumbers(world, community, new Set(lines.map((each) => phoneIn(each.phone))));
  for (const { line, phone: written, till, group: name } of lines) {
    const phone = phoneIn(written) ?? '';
    // Nobody of the team gives away what costs money.
    const isTimed = till !== '' && me.id === community.creatorId;
    const until = isTimed ? endOfDayIn(till) : null;
    const [group, ...others] = until ? groupsMeant(community, move, name) : [];
    const person =
      whoPaidAs(world, phone, group?.productId ?? null) ?? world.people.find((each) => each.phone === phone);
    const key = `${person?.id ?? phone} ${group?.id}`;
    const issue =
      (!written && { reason: 'no_phone', value: written }) ||
      (!phone && { reason: 'bad_phone', value: written }) ||
      (isTimed && !until && { reason: 'bad_day', value: till }) ||
      (others.length > 0 && { reason: 'no_group', value: name }) ||
      (seen.has(key) && { reason: 'twice', value: written });
    if (issue) {
      result.invalid.push({ line, ...issue });
      continue;
    }
    seen.add(key);
    const isHere = person && membershipOf(community, person.id);
    const knownAs = person?.phone ?? phone;
    const counted = isHere ? 'matched' : move.paid.has(knownAs) ? 'updated' : 'added';
    const days = move.paid.get(knownAs) ?? new Map<string, string>();
    move.paid.set(knownAs, days);
    if (group && until) days.set(group.id, until);
    const reason =
      until &&
      (group
        ? person && openPaidTime(world, community, person, { groupId: group.id, until })
        : !community.groups.some(isPaid) && 'no_paid_group');
    if (reason) result.invalid.push({ line, reason, value: written });
    // The day holds. But an old file, picked by mistake, closes the group to everybody in it.
    else if (until && hasCome(until)) result.invalid.push({ line, reason: 'over', value: till });
    else result[counted]++;
  }
  audit(community, {
    by: me,
    action: 'import.changed',
    target: { kind: 'import', id: move.id },
    metadata: { rows: seen.size },
  });
  return result;
});

on('POST /v1/communities/{communityId}/imports/{importId}/close', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'members.manage');
  const move = moveBy(community, path.importId);
  if (!move.closedAt) {
    move.closedAt = new Date().toISOString();
    audit(community, { by: me, action: 'import.ended', target: { kind: 'import', id: move.id } });
  }
  return viewOf(world, community, move);
});
