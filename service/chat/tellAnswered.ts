import type { AlertPayload } from '@/contract/alertPosts';
import type { MessageKind } from '@/contract/groupMessage';
import type { Notification } from '@/contract/notification';
import { inHindi } from '../frame/inHindi';
import { inRupees } from '../frame/inRupees';
import { asWritten, type Words } from '../frame/words';
import { hasEnded } from '../events/StoredEvent';
import { eventsOf } from '../events/storedEvents';
import { notify } from '../people/notifications';
import { groupMember, isStaff, mayRead, personBy } from '../world/access';
import { shownName } from '../world/names';
import type { Person } from '../world/Person';
import { previewOf } from '../world/previewOf';
import { isSeenBy } from '../world/seenMessage';
import type { GroupMember } from '../world/StoredGroup';
import type { StoredMessage } from '../world/StoredMessage';
import type { Place } from './messageView';

const isMuted = (member?: GroupMember) => (member?.mutedUntil ?? '') > new Date().toISOString();

/** An answer under a post that they have hidden would lead to nothing. */
function isShown(place: Pick<Place, 'community' | 'group'>, message: StoredMessage, reader: Person) {
  const shown = place.group.messages.filter(({ id }) => id === message.id || id === message.parentId);
  return shown.includes(message) && shown.every((each) => isSeenBy(place, each, reader));
}

const FOR_ALL: MessageKind[] = ['job_alert', 'deal', 'market_note'];

/** A job, a share or a deal is named first, a deal with its price, a job with its town. */
function lineOf(message: StoredMessage) {
  const { title, deal, jobAlert }: AlertPayload & { title?: unknown } = message.payload ?? {};
  if (!FOR_ALL.includes(message.kind) || typeof title !== 'string') return previewOf(message);
  const price = deal?.pricePaise && inRupees(deal.pricePaise);
  const name = [title, price || jobAlert?.location].filter(Boolean).join(', ');
  return message.body ? `${name} · ${previewOf(message)}` : name;
}

/** What an alert says of a message, wherever it was moved, for as long as this person may read it. */
const wordsFor =
  ({ community }: Place, message: StoredMessage, reader: Person) =>
  () => {
    const group = community.groups.find(({ id }) => id === message.groupId);
    const isThere =
      group && mayRead(community, group, reader.id) && isShown({ community, group }, message, reader);
    if (!isThere) return null;
    const line = lineOf(message);
    return message.body ? asWritten(line) : { en: line, hi: inHindi(line) };
  };

interface Told {
  type: Notification['type'];
  says: (who: string) => Words;
  /** The page on which the answer stands, and its place there. */
  page: string;
  at: string;
}

/** Each answer is told of once, also when it was taken down and is back. */
const toldOf = new WeakSet<StoredMessage>();

function tell(place: Place, answer: StoredMessage, personId: string, { type, says, page, at }: Told) {
  const { world, community, group } = place;
  const person = personBy(world, personId);
  const member = groupMember(group, personId);
  if (!(member || isStaff(community, personId)) || !isShown(place, answer, person)) return;
  if (type !== 'comment.reply' && isMuted(member)) return;
  const by = shownName(world, community, group, answer, person);
  notify(world, personId, {
    type,
    title: says(by),
    body: wordsFor(place, answer, person),
    by,
    communityId: community.id,
    link: page + at,
    about: `${type} ${answer.parentId ?? group.id}`,
  });
}

/** The post that is answered: by a reply to it, or by a prompt that was put right for its writer. */
const answeredIn = ({ group }: Place, { replyToId, payload }: StoredMessage) =>
  group.messages.find(({ id }) => id === (replyToId ?? payload?.forMessageId));

/** Tells whoever is answered, and the one whose post is commented on. */
export function tellAnswered(place: Place, answer: StoredMessage) {
  if (answer.silent || toldOf.has(answer)) return;
  toldOf.add(answer);
  const { community, group } = place;
  const { id, parentId, authorId } = answer;
  const asked = answeredIn(place, answer)?.authorId;
  const poster = group.messages.find((each) => each.id === parentId)?.authorId;
  const chat = `/community/${community.id}/groups/${group.id}`;
  const where = parentId
    ? { page: `${chat}/post/${parentId}`, at: `?comment=${id}` }
    : { page: chat, at: `?message=${id}` };
  if (asked && asked !== authorId)
    tell(place, answer, asked, {
      ...where,
      type: 'comment.reply',
      says: (who) => ({
        en: `${community.name} · ${who} replied to you`,
        hi: `${community.name} · ${who} का जवाब आया`,
      }),
    });
  if (poster && poster !== authorId && poster !== asked)
    tell(place, answer, poster, {
      ...where,
      type: 'comment.new',
      says: (who) => ({
        en: `${community.name} · ${who} commented on your post`,
        hi: `${community.name} · आपकी पोस्ट पर ${who} का कमेंट आया`,
      }),
    });
}

/** So many people still know each other: every message is for all of them. */
const FRIENDS = 30;

/** What the team posts for everybody to see, also in a paid group where members only read. */
const isAnnounced = ({ group }: Place, { kind, payload }: StoredMessage) =>
  FOR_ALL.includes(kind) || payload?.type === 'stream' || !group.access.membersCanPost;

/** Its guests may be on their way. */
const isToGuests = ({ community, group }: Place, { authorId }: StoredMessage) =>
  isStaff(community, authorId) &&
  eventsOf(community).some((event) => event.groupId === group.id && !hasEnded(event));

const isForAll = (place: Place, post: StoredMessage) =>
  place.group.members.filter(({ status }) => status === 'active').length <= FRIENDS ||
  isAnnounced(place, post) ||
  isToGuests(place, post);

/** Tells the members of a group of a new post. Whom it answers has heard of it. */
export function tellMembers(place: Place, post: StoredMessage) {
  const { world, community, group } = place;
  if (post.silent || post.parentId || !isForAll(place, post)) return;
  const asked = answeredIn(place, post)?.authorId;
  const page = `/community/${community.id}/groups/${group.id}`;
  const isNews = isAnnounced(place, post);
  for (const member of group.members) {
    const { personId, status } = member;
    if (status !== 'active' || isMuted(member)) continue;
    if (personId === post.authorId || personId === asked) continue;
    const person = personBy(world, personId);
    if (!isSeenBy(place, post, person)) continue;
    const who = shownName(world, community, group, post, person);
    notify(world, personId, {
      type: 'post.new',
      title: {
        en: `${community.name} · ${who} in ${group.name}`,
        hi: `${community.name} · ${group.name} में ${who}`,
      },
      body: wordsFor(place, post, person),
      by: who,
      communityId: community.id,
      link: isNews ? `${page}?message=${post.id}` : page,
      about: isNews ? undefined : `post.new ${group.id}`,
    });
  }
}
