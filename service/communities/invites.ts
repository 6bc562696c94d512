import { randomBytes } from 'node:crypto';
import type { InvitePreview } from '@/contract/join';
import type { InviteLink } from '@/contract/links';
import { demoId, nextId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { languageOf } from '../frame/languageOf';
import { onOpen } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { isFull, isKeptOut, letIn } from '../groups/joinRequests';
import { hasCome, later } from '../frame/indiaDays';
import { doorOf } from './entryProduct';
import { isForSale } from './paidElsewhere';
import { runningPrograms, type StoredProgram } from '../people/storedPrograms';
import { publicPage } from './publicPages';
import { linkedItem } from './sharedItems';
import { communityBy, groupMember, isStaff, mayFind, mayRead, membershipOf } from '../world/access';
import { moment } from '../world/clock';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';

/*
 * Links that lead into a community:
 *
 * 1. The team's link leads past the door of the group that it names, but past no price.
 * 2. A link for one person also leads back somebody whom the team took out.
 * 3. Whoever has to pay, or to be let in, comes through the links with which they wanted to join.
 * 4. Nobody lets themselves into a closed group, and whoever is off the team lets nobody of their choice into one.
 * 5. A link counts everybody once: who opened it, who joined, and who bought.
 * 6. What a shared link tells is true: what a thing costs, and whether the team lets people in.
 * 7. It shows nothing that is for some groups alone.
 * 8. Nobody is led to pay for a community, or to join it, because of what is over, or what they have paid for already.
 */

export interface Invite {
  code: string;
  communityId: string;
  groupId?: string;
  /** The plan that opens the door is not for sale at the moment. */
  withoutProduct?: boolean;
  /** Whose own link it is. */
  referrerId?: string;
  /** The link works no more. */
  dead?: boolean;
  /** Of a link that the team made, with the people who came through it. */
  made?: { link: InviteLink; usedBy: string[]; by?: string };
  /** When each signed-in person first opened it. */
  cameAt?: Map<string, string>;
  /** Who tried to come in through it, and has to pay or to be let into the community first. */
  waiting?: Set<string>;
  /** Who became a member through somebody's own link. */
  brought?: Map<string, Brought>;
}

/** When somebody came, and what there was for bringing them at that moment: it holds, whatever changes later. */
export interface Brought {
  at: string;
  programs: StoredProgram[];
}

const to = (handle: string) => demoId(`community ${handle}`);

/** One for each way in which joining can end. */
export const invitesOf = keptFor((_world: World): Invite[] => [
  { code: 'MELA25', communityId: to('riverside'), dead: true },
  { code: 'RUN6AM', communityId: to('riverside') },
  { code: 'FIRST5K', communityId: to('riverside'), groupId: demoId('group riverside first-5k') },
  { code: 'MATHS1', communityId: to('chalk') },
  { code: 'TADKA1', communityId: to('tadka') },
  { code: 'SQUAD1', communityId: to('respawn') },
  { code: 'SQUAD2', communityId: to('respawn'), withoutProduct: true },
  { code: 'LONGRUN', communityId: to('riverside') },
  { code: 'OLD123', communityId: to('ledger'), dead: true },
  { code: 'MOVE26', communityId: to('riverside') },
  { code: 'CHAIRUN', communityId: to('riverside') },
]);

type Told = Partial<InviteLink>;

/** What the demo's links have brought. */
const TOLD: Record<string, Told> = {
  RUN6AM: { channel: 'instagram', label: 'Link in my bio', opens: 412, uses: 61 },
  FIRST5K: { channel: 'whatsapp', label: 'Beginners’ batch', opens: 96, uses: 38 },
  LONGRUN: {
    channel: 'poster',
    label: 'Poster at the bridge',
    item: { slug: 'event', id: demoId('event riverside long-run') },
    opens: 57,
    bought: 9,
  },
  MOVE26: { channel: 'telegram', forImport: true, opens: 188, uses: 117 },
  CHAIRUN: { channel: 'whatsapp', forImport: true, opens: 44, uses: 19 },
  MELA25: {
    channel: 'poster',
    label: 'Stall at the fair',
    revokedAt: moment('40d 19:00'),
    opens: 138,
    uses: 22,
  },
  OLD123: {
    channel: 'youtube',
    label: 'Budget day video',
    revokedAt: moment('20d 10:00'),
    opens: 230,
    uses: 44,
  },
};

/** How the team's list shows an invite. */
export const linkOf = keptFor(
  (invite: Invite): InviteLink =>
    invite.made?.link ?? {
      id: demoId(`link ${invite.code}`),
      channel: null,
      label: null,
      groupId: invite.groupId ?? null,
      item: null,
      url: null,
      code: invite.code,
      revokedAt: null,
      forImport: false,
      opens: 0,
      uses: 0,
      bought: 0,
      maxUses: null,
      expiresAt: null,
      message: null,
      ...TOLD[invite.code],
    },
);

/** Turned off, or used up by others: it still leads in those who used it. */
function isSpent({ dead, made }: Invite, me: Person | null | undefined) {
  if (!made) return dead;
  const { revokedAt, maxUses, uses } = made.link;
  return !!revokedAt || (maxUses !== null && uses >= maxUses && !(me && made.usedBy.includes(me.id)));
}

function isOver(invite: Invite, me: Person | null | undefined) {
  const expiresAt = invite.made?.link.expiresAt;
  return isSpent(invite, me) || (!!expiresAt && hasCome(expiresAt));
}

const isClosed = ({ joinMode }: StoredGroup) => joinMode !== 'open' && joinMode !== 'link';

/**
 * Nobody lets themselves in, or they would stay there once they are off the team. From then on they let in nobody of
 * their choice; links for many are in honest hands.
 */
const isVoid = (community: StoredCommunity, { by, link }: NonNullable<Invite['made']>, me: Person | null) =>
  !!by && (me?.id === by || (link.maxUses === 1 && !isStaff(community, by)));

/**
 * The group into which the team's link takes this person, past its door. Nobody gets round a price, or into a closed group
 * twice. With a link for one person the team asks somebody back whom it took out, and lets them into a paid group that has
 * no price.
 */
function groupOpenedBy(world: World, { communityId, groupId, made }: Invite, me: Person | null) {
  const community = communityBy(world, communityId);
  const group = made && community.groups.find(({ id }) => id === groupId);
  if (!group || group.archivedAt || !group.access.manualInvitesAllowed) return undefined;
  if (isClosed(group) && isVoid(community, made, me)) return undefined;
  const isForOne = made.link.maxUses === 1;
  if (group.type === 'premium' && !(isForOne && group.joinMode === 'invite')) return undefined;
  const wasUsed = me !== null && made.usedBy.includes(me.id);
  if (me && (!isForOne || wasUsed) && isKeptOut(group, me.id)) return undefined;
  return me && (groupMember(group, me.id) || (wasUsed && isClosed(group))) ? undefined : group;
}

/** Each person counts once in a community, for whoever brought them first, and nobody who had been a member before. */
function noteBrought(world: World, invite: Invite, me: Person, isNewMember: boolean) {
  const { communityId, referrerId } = invite;
  const community = communityBy(world, communityId);
  const member = community.members.find(({ personId }) => personId === me.id);
  if (!referrerId || referrerId === me.id || !isNewMember || member?.cameBack) return;
  const wasBrought = invitesOf(world).some(
    (each) => each.communityId === communityId && each.brought?.has(me.id),
  );
  if (wasBrought) return;
  const programs = runningPrograms(community).map((program) => ({ ...program }));
  (invite.brought ??= new Map()).set(me.id, { at: new Date().toISOString(), programs });
}

/** Lets a member of the community into the link's group, and counts the use. While that is full, the link waits. */
export function spendInvite(world: World, invite: Invite, me: Person, isNewMember: boolean) {
  const { made } = invite;
  if (!made && isNewMember) linkOf(invite).uses++;
  noteBrought(world, invite, me, isNewMember);
  const community = communityBy(world, invite.communityId);
  if (!made || !membershipOf(community, me.id)) return;
  const group = groupOpenedBy(world, invite, me);
  if (group && isFull(group)) return;
  if (group) {
    letIn(group, me.id);
    groupMember(group, me.id)!.invited = true;
  }
  // Who only came into the community has not paid for the group: see `countBuyer`.
  const isSold = community.groups.some(({ id, price }) => id === invite.groupId && price);
  if ((group || (isNewMember && !isSold)) && !made.usedBy.includes(me.id))
    made.link.uses = made.usedBy.push(me.id);
}

function noteOpened(invite: Invite, { id }: Person) {
  const cameAt = (invite.cameAt ??= new Map());
  if (!cameAt.has(id)) cameAt.set(id, new Date().toISOString());
}

/** Somebody wants to come in through this link: of friends' links the last one counts. */
export function noteWish(world: World, invite: Invite, me: Person) {
  noteOpened(invite, me);
  if (invite.referrerId)
    for (const other of invitesOf(world))
      if (other.referrerId && other.communityId === invite.communityId) other.waiting?.delete(me.id);
}

/**
 * Somebody has become a member, perhaps after a payment or the team's yes: the friend whose link they used has brought
 * them, and what the team's links were to open opens now, also if they have lapsed meanwhile.
 */
export function comeThroughLinks(world: World, community: StoredCommunity, me: Person) {
  for (const invite of invitesOf(world))
    if (invite.communityId === community.id && invite.waiting?.delete(me.id) && !isSpent(invite, me))
      spendInvite(world, invite, me, true);
}

/** A group that costs something is joined by paying: whoever opened the team's link to it before came through that. */
export function countBuyer(world: World, groupId: string, { id }: Person) {
  const opened = invitesOf(world).filter((invite) => invite.groupId === groupId && invite.cameAt?.has(id));
  const last = opened.toSorted((a, b) => a.cameAt!.get(id)!.localeCompare(b.cameAt!.get(id)!)).at(-1);
  if (last?.made && !opened.some(({ made }) => made?.usedBy.includes(id)))
    last.made.link.uses = last.made.usedBy.push(id);
}

/** A link that leads into a group may only be made while it opens that group. */
export function mustTakeInvites({ archivedAt, access }: StoredGroup) {
  if (archivedAt) refuse(409, 'group.archived', 'This group is archived');
  if (!access.manualInvitesAllowed)
    refuse(409, 'group.no_invites', 'Invites are switched off for this group');
}

/** Makes a link of the team's own. */
export function makeLink(
  world: World,
  communityId: string,
  told: Told,
  { by }: { by?: string } = {},
): InviteLink {
  const link: InviteLink = {
    id: nextId(),
    channel: null,
    label: null,
    groupId: null,
    item: null,
    url: null,
    code: randomBytes(5).toString('hex').toUpperCase(),
    revokedAt: null,
    forImport: false,
    opens: 0,
    uses: 0,
    bought: 0,
    maxUses: null,
    expiresAt: null,
    message: null,
    ...told,
  };
  const { code, groupId } = link;
  const made = { link, usedBy: [], by };
  invitesOf(world).push({ code, communityId, groupId: groupId ?? undefined, made });
  return link;
}

/** How many joined through a link. */
export function usesOf(world: World, code: string) {
  const invite = invitesOf(world).find((each) => each.code === code);
  return invite ? linkOf(invite).uses : 0;
}

export function inviteBy(world: World, code: string, me?: Person | null): Invite {
  const invite = invitesOf(world).find((each) => each.code.toLowerCase() === code.toLowerCase());
  if (!invite) return refuse(404, 'invite.not_found', 'This invite does not exist');
  if (!isOver(invite, me)) return invite;
  const community = communityBy(world, invite.communityId);
  const { name, avatarKey, handle } = community;
  return refuse(404, 'invite.ended', 'This invite no longer works', {
    community: { name, avatarKey, ...(mayFind(community, me?.id) && { handle }) },
  });
}

/** The group that a link leads to. One that has ended is there only for those who were in it. */
export function groupLedTo(world: World, { communityId, groupId }: Invite, me?: Person | null) {
  const community = communityBy(world, communityId);
  const group = community.groups.find(({ id }) => id === groupId);
  return group?.archivedAt && !(me && mayRead(community, group, me.id)) ? undefined : group;
}

/** What the link was made for, as it is by now. */
export function itemOf(world: World, invite: Invite, reader: Parameters<typeof linkedItem>[3]) {
  const { item } = linkOf(invite);
  return item ? linkedItem(world, communityBy(world, invite.communityId), item, reader) : undefined;
}

const SIGN_IN_MS = 3_600_000;

onOpen('GET /v1/join/{code}', ({ world, me, session, path, headers }): InvitePreview => {
  const invite = inviteBy(world, path.code, me);
  const { communityId, groupId, made } = invite;
  // Who has just signed in was counted before they did.
  if (!session || hasCome(later(session.createdAt, SIGN_IN_MS))) linkOf(invite).opens++;
  if (me) noteOpened(invite, me);
  const stored = communityBy(world, communityId);
  const {
    creator,
    groups,
    courses: _courses,
    classes: _classes,
    bookingTypes: _types,
    events: _events,
    membership,
    ...community
  } = publicPage(world, stored, me);
  const item = itemOf(world, invite, { me: me ?? null, locale: languageOf(headers) });
  const opened = groupOpenedBy(world, invite, me);
  const group = made ? groupLedTo(world, invite, me) : groups.find(({ id }) => id === groupId);
  const sold = stored.groups.filter(isForSale).find(({ id }) => id === groupId);
  // Nothing else leads to the price of a group that is not on show.
  const isHidden = sold && !sold.access.listedOnProfile && !(me && mayRead(stored, sold, me.id));
  return {
    community: { ...community, ...doorOf(stored) },
    creator,
    membership,
    openGroupIds: stored.groups.filter((each) => me && mayRead(stored, each, me.id)).map(({ id }) => id),
    ...(group && {
      group: {
        id: group.id,
        name: group.name,
        type: group.type,
        ...(opened && { admits: true }),
        ...(isHidden && { productId: sold.productId }),
      },
    }),
    ...(linkOf(invite).forImport && { forImport: true }),
    ...(item && { item }),
  };
});
