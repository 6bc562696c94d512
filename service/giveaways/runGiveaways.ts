/*
 * Lets the team post a giveaway, send its form again and change it while it is open. Both handlers
 * check the right to manage posts and the group, then read the fields through the same READ table.
 * Posting keeps the record in giveawaysOf and its message in the group in step: the record goes in
 * first, comes out if the message is refused, and an older record with the same id goes last.
 */
import type { GiveawayEntryMethods, GiveawayTexts } from '@/contract/giveaways';
import type { NewMessage } from '@/contract/groupMessage';
import { removeMessage, storeMessage } from '../chat/sendMessage';
import { checkText, checkWhole } from '../frame/checkField';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { withNote } from '../frame/words';
import { managedGroup, mayManage } from '../world/access';
import { entriesOf, giveawayBy, giveawayView } from './giveaways';
import { everyGroupOf, giveawaysOf, type StoredGiveaway } from './storedGiveaways';
import { tellOfGiveaway } from './tellOfGiveaway';

/**
 * A field that is missing, null or an empty text becomes null, so "nothing there" has one form in
 * the record.
 */
const textOrNone = (body: object, field: string, max: number) =>
  (body as Record<string, unknown>)[field] == null ? null : checkText(body, field, { min: 0, max }) || null;

/**
 * Whatever offset was sent, the end is kept in UTC: 18:00+05:30 becomes 12:30:00.000Z. entriesOf
 * compares these times as texts, which works only if they share one form.
 */
function endOf(body: object) {
  const endsAt = Date.parse(checkText(body, 'endsAt'));
  if (Number.isNaN(endsAt))
    refuseFields({ path: ['endsAt'], code: 'invalid_format', message: 'Invalid date' });
  if (endsAt <= Date.now()) refuse(422, 'giveaway.ends_in_past', 'A giveaway must end in the future');
  return new Date(endsAt).toISOString();
}

/**
 * One reader for each field that can be edited, also for the optional ones, because -? makes the
 * type demand it. PATCH takes its list of allowed fields from these keys, so a new key here can be
 * edited at once.
 */
const READ: { [Field in keyof GiveawayTexts]-?: (body: Partial<GiveawayTexts>) => GiveawayTexts[Field] } = {
  title: (body) => checkText(body, 'title', { max: 120 }),
  prize: (body) => textOrNone(body, 'prize', 200),
  details: (body) => textOrNone(body, 'details', 5000),
  winnersCount: (body) => checkWhole(body, 'winnersCount', { min: 1, max: 100 }),
  endsAt: endOf,
  sponsored: (body) => body.sponsored === true,
  imageKey: (body) => textOrNone(body, 'imageKey', 300),
};

/**
 * Only a real true switches a way on. A question left empty means no question, and one that is
 * asked must be answered.
 */
function waysOf({ join, share, referral, answer }: GiveawayEntryMethods): GiveawayEntryMethods {
  const question = answer ? checkText(answer, 'question', { min: 0, max: 200 }) : '';
  return {
    join: join === true,
    share: share === true,
    referral: referral === true,
    answer: question ? { question, required: true } : null,
  };
}

on('POST /v1/communities/{communityId}/giveaways', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'posts.manage');
  const all = giveawaysOf(community);
  const made = all.find(({ id }) => id === body.id);
  // Whoever sends the form again must also manage the group where the giveaway stands now.
  const before = made && managedGroup(community, me, made.groupId);
  // Winners stay winners.
  if (made && made.status !== 'open') return giveawayView(world, community, made, me);
  // Earlier groups count too: a form that still names the group from which the post was moved must
  // not make a second post.
  if (made && everyGroupOf(made).includes(body.groupId)) {
    made.entryMethods = waysOf(body.entryMethods);
    return giveawayView(world, community, made, me);
  }
  const group = managedGroup(community, me, body.groupId);
  const giveaway: StoredGiveaway = {
    id: checkText(body, 'id', { max: 60 }),
    groupId: group.id,
    title: READ.title(body),
    prize: READ.prize(body) ?? null,
    details: READ.details(body),
    winnersCount: READ.winnersCount(body),
    endsAt: READ.endsAt(body),
    sponsored: READ.sponsored(body),
    imageKey: READ.imageKey(body) ?? null,
    entryMethods: waysOf(body.entryMethods),
    status: 'open',
    drawSeed: null,
    drawnAt: null,
    messageId: null,
    createdAt: new Date().toISOString(),
    entries: new Map(),
    winnerIds: [],
  };
  const { id: giveawayId, title } = giveaway;
  // The post goes out to readers at once: they must find the record that it names.
  all.unshift(giveaway);
  try {
    const post: NewMessage = {
      kind: 'text',
      payload: { title, giveawayId },
      attachments: [],
      silent: false,
      commentsEnabled: true,
    };
    giveaway.messageId = storeMessage({ world, community, group }, me, post, null).id;
  } catch (refusal) {
    // Without its post the record must not stay. Its place is looked up again instead of assuming
    // that it is still first.
    all.splice(all.indexOf(giveaway), 1);
    throw refusal;
  }
  // The old record and post go only now that the new ones stand, so a refusal above leaves them
  // untouched. Until then both share an id, and a search finds the new one because it is in front.
  if (made) {
    all.splice(all.indexOf(made), 1);
    const post = before?.messages.find(({ id }) => id === made.messageId);
    if (post) removeMessage({ world, community, group: before! }, post);
  }
  return giveawayView(world, community, giveaway, me);
});

on('PATCH /v1/communities/{communityId}/giveaways/{giveawayId}', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'posts.manage');
  const giveaway = giveawayBy(community, path.giveawayId);
  managedGroup(community, me, giveaway.groupId);
  if (giveaway.status !== 'open' || Date.parse(giveaway.endsAt) <= Date.now())
    refuse(409, 'giveaway.ended', 'This giveaway has ended');
  // Undefined means "leave it", while null is read and can clear a prize.
  const fields = (Object.keys(READ) as (keyof GiveawayTexts)[]).filter((field) => body[field] !== undefined);
  const { prize } = giveaway;
  // All fields are read before the first is written, so one bad field leaves the giveaway as it
  // was.
  Object.assign(giveaway, Object.fromEntries(fields.map((field) => [field, READ[field](body)])));
  if (giveaway.prize !== prize)
    for (const who of entriesOf(world, community, giveaway).keys())
      tellOfGiveaway(world, community, giveaway, who, withNote('The prize has changed', giveaway.prize));
  return giveawayView(world, community, giveaway, me);
});
