import type { ImportRowsResult, MemberImport } from '@/contract/administration';
import { checkOneOf, checkText } from '../frame/checkField';
import { readCsvRows } from '../frame/csv';
import { everySecond } from '../frame/everySecond';
import { demoId, nextId } from '../frame/ids';
import { keep, keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import { managedGroup, mayManage, membershipOf } from '../world/access';
import { moment } from '../world/clock';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { audit } from './audit';
import { makeLink, mustTakeInvites, usesOf } from './invites';

interface StoredImport extends Omit<
  MemberImport,
  'joined' | 'matched' | 'expected' | 'needsApproval' | 'reminders'
> {
  /** The phone numbers of those who paid in the old place, with their names. */
  paid: Map<string, string>;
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

const remindersOf = ({ startedAt }: StoredImport) =>
  REMINDER_DAYS.map((days) => new Date(Date.parse(startedAt) + days * DAY).toISOString());

function viewOf(world: World, community: StoredCommunity, move: StoredImport): MemberImport {
  const { paid, told, remindedUntil: _remindedUntil, ...shown } = move;
  const isHere = (phone: string) =>
    world.people.some((person) => person.phone === phone && membershipOf(community, person.id));
  const end = move.closedAt ?? new Date().toISOString();
  return {
    ...shown,
    joined: usesOf(world, move.code),
    expected: told?.expected ?? null,
    needsApproval: community.entry === 'approval',
    matched: (told?.matched ?? 0) + [...paid.keys()].filter(isHere).length,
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
  const { code } = makeLink(world, community.id, {
    channel: source,
    groupId: group?.id ?? null,
    forImport: true,
  });
  const move = keep(importsOf(community), {
    id: nextId(),
    source,
    groupId: group?.id ?? null,
    code,
    startedAt: new Date().toISOString(),
    closedAt: null,
    paid: new Map<string, string>(),
    remindedUntil: new Date().toISOString(),
  });
  audit(community, { by: me, action: 'import.created', target: { kind: 'import', id: move.id } });
  return viewOf(world, community, move);
});

/** Ten digits are an Indian number. */
function phoneIn(text: string) {
  const digits = text.replace(/[\s()+-]/g, '');
  if (/^[6-9]\d{9}$/.test(digits)) return `+91${digits}`;
  return /^\d{11,15}$/.test(digits) ? `+${digits}` : null;
}

const COLUMNS = { phone: /phone|mobile|number/i, name: /name/i };

on('POST /v1/communities/{communityId}/imports/{importId}/rows', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'members.manage');
  const move = moveBy(community, path.importId);
  if (move.closedAt) refuse(409, 'import.closed', 'This move has ended');
  const rows = readCsvRows(checkText(body, 'csv', { max: 2_000_000 }));
  const head = rows[0] ?? [];
  const hasHead = head.some((cell) => COLUMNS.phone.test(cell));
  const fits = head.flatMap((cell, at) => (COLUMNS.phone.test(cell) ? at : []));
  // "Serial number" is a number, too.
  const phoneAt = fits.find((at) => rows.some((cells) => phoneIn(cells[at] ?? ''))) ?? fits[0] ?? 0;
  const nameAt = hasHead ? head.findIndex((cell) => COLUMNS.name.test(cell)) : 1;
  const result: ImportRowsResult = { added: 0, updated: 0, matched: 0, invalid: [] };
  const seen = new Set<string>();
  for (const [at, cells] of rows.entries()) {
    if ((hasHead && at === 0) || cells.every((cell) => !cell.trim())) continue;
    const value = cells[phoneAt]?.trim() ?? '';
    const phone = phoneIn(value);
    const reason = !value ? 'no_phone' : !phone ? 'bad_phone' : seen.has(phone) ? 'twice' : null;
    if (reason || !phone) {
      result.invalid.push({ line: at + 1, reason: reason ?? 'bad_phone', value });
      continue;
    }
    seen.add(phone);
    const person = world.people.find((each) => each.phone === phone);
    if (person && membershipOf(community, person.id)) result.matched++;
    else if (move.paid.has(phone)) result.updated++;
    else result.added++;
    move.paid.set(phone, cells[nameAt]?.trim() ?? '');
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
