import type { ModerationAppeal, ModerationDecision } from '@/contract/moderation';
import { confidenceOf, findKinds, findPhrases, titleIn } from '../chat/phrases';
import { demoId, nextId } from '../frame/ids';
import { keep, keptFor } from '../frame/keptFor';
import { asWritten, withNote } from '../frame/words';
import { DAY_MS } from '../frame/indiaDays';
import { notify } from '../people/notifications';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredMessage } from '../world/StoredMessage';
import type { World } from '../world/World';
import { audit } from '../communities/audit';
import { demoDecisions, demoHoldAppeal } from './demoDecisions';
import { tellModerators } from './tellModerators';

export interface StoredDecision extends ModerationDecision {
  /** Whom it is about. A membership ends and begins anew; what was decided stays with the person. */
  personId: string | null;
  /** The post that the team removed, or warned its writer for. */
  post?: ModerationAppeal['post'];
  /** The reported post that a warning is for, until it is reported anew. */
  warnedFor?: string;
}

/** Whoever left and came back has another one. */
export const membershipIdOf = (community: StoredCommunity, personId: string) =>
  community.members.find((member) => member.personId === personId)?.id ?? null;

/** Why a member's photo is held: the team lets it onto the wall. */
export const PHOTOS_WAIT = 'Photos wait for the team';

/**
 * The automatic check reads for scams. All else is held by a rule, which gives its kinds as the reason, or because it
 * is a photo.
 */
function whyHeld(
  community: StoredCommunity,
  message: StoredMessage,
): Pick<StoredDecision, 'reason' | 'decidedBy' | 'ai' | 'evidence'> {
  const { groupId, body, payload, moderationNote: note } = message;
  const ruledIn = (text: string | null) =>
    findPhrases(community, groupId, text).filter(({ action }) => action !== 'warn');
  const ruled = ruledIn(body);
  const found = ruled.length ? ruled : findKinds(body, note);
  const evidence = {
    hits: found.map(({ kind, start, end, phrase }) => ({ kind, start, end, match: phrase })),
  };
  const kinds = [...new Set([...found, ...ruledIn(titleIn(payload))].map(({ kind }) => kind))];
  const rules = kinds.filter((kind) => kind !== 'ai_intent');
  if (rules.length) return { reason: `contains ${rules.join(', ')}`, decidedBy: 'rule', ai: null, evidence };
  if (message.kind === 'photo' && !found.length)
    return { reason: PHOTOS_WAIT, decidedBy: 'rule', ai: null, evidence: null };
  const down = note?.startsWith('Automatic check unavailable') ?? false;
  const reason = down ? note : 'Looks like an attempt to get money or numbers';
  const ai = down
    ? { down, reason: null, confidence: null }
    : { down, reason, confidence: confidenceOf(found.length) };
  return { reason, decidedBy: 'model', ai, evidence };
}

const heldBy = (community: StoredCommunity, message: StoredMessage, id: string): StoredDecision => ({
  id,
  action: 'hold',
  subjectKind: 'message',
  subjectId: message.id,
  ...whyHeld(community, message),
  personId: message.authorId,
  membershipId: membershipIdOf(community, message.authorId),
  strikeNumber: null,
  createdAt: message.createdAt,
  overturned: false,
  appeal: null,
});

export const heldMessages = (community: StoredCommunity) =>
  community.groups.flatMap(({ messages }) =>
    messages.filter(({ moderationStatus }) => moderationStatus === 'held'),
  );

/** What was decided about posts and members, the newest last. Nothing ever leaves it. */
export const decisionsOf = keptFor((community: StoredCommunity): StoredDecision[] => [
  ...demoDecisions(community),
  ...heldMessages(community).map((message) =>
    demoHoldAppeal(community, heldBy(community, message, demoId(`decision ${message.id}`))),
  ),
]);

export function recordHold(world: World, community: StoredCommunity, message: StoredMessage) {
  const isKnown = decisionsOf(community).some(
    ({ subjectId, action, overturned }) => subjectId === message.id && action === 'hold' && !overturned,
  );
  if (isKnown) return;
  keep(decisionsOf(community), heldBy(community, message, nextId()));
  const { id: groupId, name } = community.groups.find(({ id }) => id === message.groupId)!;
  const body = 'A post waits for you';
  const waits = () => heldMessages(community).includes(message);
  tellModerators(world, community, {
    type: 'moderation.held',
    about: name,
    body,
    lane: 'queue',
    groupId,
    waits,
  });
}

/** Where somebody reads what was decided about them and why, also after they were put out, and can ask again. */
export const recordLink = ({ id }: StoredCommunity) => `/community/${id}/moderation`;

const TOLD = {
  remove: 'The team removed your post',
  mute: 'You can read, but not post for a while.',
  unmute: 'You can post again.',
  warn: 'The team has sent you a warning',
  ban: 'You were removed from this community.',
  expel: 'You were removed from this community.',
} as const;

interface Decided {
  /** "expel" takes a member out who may come back; "remove" is for posts. */
  action: keyof typeof TOLD;
  subjectKind: 'message' | 'member';
  subjectId: string;
  personId: string;
  by: Person;
  reason?: string | null;
  /** The reason is for the team's log: whom it is about never reads it. */
  forLog?: boolean;
  hours?: number;
  until?: string;
  /** It counts as the member's next strike. */
  strike?: boolean;
  warnedFor?: string;
  /** The post that it is for. */
  post?: StoredMessage;
  evidence?: ModerationDecision['evidence'];
}

/** A strike counts for so long. */
export const STRIKE_DAYS = 90;

export function strikesOf(community: StoredCommunity, personId: string) {
  const since = new Date(Date.now() - STRIKE_DAYS * DAY_MS).toISOString();
  return decisionsOf(community).filter(
    (decision) =>
      decision.personId === personId &&
      decision.strikeNumber &&
      !decision.overturned &&
      decision.createdAt > since,
  ).length;
}

/** The team lets somebody back in, or write again: nobody needs to look again at what kept them from it. */
export function takeBack(community: StoredCommunity, personId: string, actions: StoredDecision['action'][]) {
  const all = decisionsOf(community).filter(
    (each) => each.personId === personId && each.subjectKind === 'member' && actions.includes(each.action),
  );
  for (const decision of all) {
    const { appeal } = decision;
    const isAsked = appeal && !appeal.decidedAt;
    // Two colleagues may have decided the same, and the appeal be about the first.
    if (decision === all.at(-1) || isAsked) decision.overturned = true;
    if (isAsked) Object.assign(appeal, { status: 'reversed', decidedAt: new Date().toISOString() });
  }
}

/** What stands on a post without being its text: the name of a topic, the question of a poll. */
export const headingOf = ({ payload, poll }: StoredMessage) => titleIn(payload) || (poll?.question ?? null);

/** A writer's record quotes no more of a post. */
const QUOTED = 200;

/** Keeps what a decision is about: its writer may have deleted it, and asks for another look. */
export function keepPost(decision: StoredDecision, post: StoredMessage) {
  const { groupId, createdAt, attachments } = post;
  const body = post.body ?? headingOf(post);
  const match = body && [...body].slice(0, QUOTED).join('');
  Object.assign(decision, {
    post: { groupId, createdAt, body, attachments },
    evidence: match ? { hits: [{ kind: 'post', start: 0, end: match.length, match }] } : null,
  } satisfies Partial<StoredDecision>);
}

/** Writes down what the team decided about somebody, and tells them, once. */
export function decide(world: World, community: StoredCommunity, decided: Decided): StoredDecision {
  const {
    action,
    subjectKind,
    subjectId,
    personId,
    by,
    reason = null,
    forLog = false,
    hours,
    until,
    strike,
    warnedFor,
    post,
    evidence = null,
  } = decided;
  const decision: StoredDecision = {
    id: nextId(),
    action: action === 'expel' ? 'remove' : action,
    subjectKind,
    subjectId,
    reason: forLog ? null : reason,
    decidedBy: 'human',
    ai: null,
    evidence,
    personId,
    membershipId: membershipIdOf(community, personId),
    strikeNumber: strike ? strikesOf(community, personId) + 1 : null,
    createdAt: new Date().toISOString(),
    overturned: false,
    appeal: null,
    until,
    warnedFor,
  };
  if (post) keepPost(decision, post);
  decisionsOf(community).push(decision);
  audit(community, {
    by,
    action: subjectKind === 'message' ? 'post.removed' : `member.${action}`,
    target: { kind: subjectKind, id: subjectId },
    aboutId: personId,
    reason,
    metadata: hours ? { hours } : {},
  });
  notify(world, personId, {
    type:
      subjectKind === 'message'
        ? 'moderation.removed'
        : `community.${action === 'expel' ? 'remove' : action}`,
    title: asWritten(community.name),
    // A warning is there to be read.
    body: action === 'warn' ? withNote(TOLD.warn, reason) : TOLD[action],
    communityId: community.id,
    link: action === 'unmute' ? `/community/${community.id}` : recordLink(community),
  });
  return decision;
}
