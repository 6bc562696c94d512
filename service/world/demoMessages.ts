/*
 * Unfolds the short posts of a demo group into full stored messages, each post followed directly
 * by its comments. Ids are computed from keys or positions, so posts can point to each other
 * before both exist. Reactions and votes are given as counts and filled with quiet people from
 * `crowd`. The result keeps the order of the description and is not sorted by time.
 */
import type { MessageAttachment, MessageKind } from '@/contract/groupMessage';
import { demoId } from '../frame/ids';
import { moment } from './clock';
import type { DemoPost } from './demo/DemoCommunity';
import { film, paper, voiceNote } from './demoFiles';
import { personId } from './people';
import { pictureAttachment } from './pictures';
import type { StoredMessage } from './StoredMessage';

const LOVE = '❤️';
const NAMASTE = '🙏';

/** `count` quiet people; the second argument keeps the choices of different emojis apart. */
const crowd = (count = 0, from = 0) => Array.from({ length: count }, (_, i) => personId(i + from));

/**
 * Takes over parts of `posts` without copying them, so the caller must pass posts that belong to
 * this world alone.
 */
export function demoMessages(groupId: string, posts: DemoPost[], start: number): StoredMessage[] {
  const messages: StoredMessage[] = [];
  // A key stands without the group, so it must be unique across all communities. Without one the
  // position counts, and a post put in between changes the ids of those after it.
  const idAt = (index: number) => demoId(`post ${posts[index]?.key ?? `${groupId} ${index}`}`);
  // Gathered up front, so a post may stand under a topic that comes later. Of two topics with the
  // same title, the last one wins.
  const topics = new Map(posts.flatMap(({ topic }, index) => (topic ? [[topic, idAt(index)]] : [])));
  posts.forEach((post, index) => {
    const id = idAt(index);
    const attachments = [
      ...(post.pictures ?? []).map(pictureAttachment),
      ...(post.film ? [film(post.film)] : []),
      ...(post.voice ? [voiceNote(post.voice)] : []),
      ...(post.file ? [paper(post.file)] : []),
      ...(post.attachments ?? []),
    ];
    const at = moment(post.at, start);
    // `blank()` comes first so that the fields below override it. A scheduled post has no
    // `publishedAt`, which also keeps it out of the unread count. Hearts start at quiet person 0
    // and the other emoji at 40, so up to 40 hearts the two crowds do not overlap.
    messages.push({
      ...blank(),
      id,
      groupId,
      parentId: null,
      kind: post.kind ?? demoKindOf(post, attachments),
      body: post.text ?? null,
      attachments,
      payload: post.payload ?? (post.topic ? { title: post.topic } : null),
      topicId: (post.under && topics.get(post.under)) ?? null,
      poll: post.poll ? pollOf(`poll ${id}`, post.poll) : null,
      authorId: personId(post.by),
      scheduledAt: post.scheduled ? moment(post.scheduled, start) : null,
      publishedAt: post.scheduled ? null : at,
      createdAt: at,
      editedAt: post.edited ? at : null,
      pinnedAt: post.pinned ? at : null,
      pinKind: post.pinned ? 'manual' : null,
      moderationStatus: post.held ? 'held' : 'approved',
      moderationNote: post.held ?? null,
      reactions: [
        { emoji: LOVE, personIds: crowd(post.love) },
        { emoji: NAMASTE, personIds: crowd(post.namaste, 40) },
      ].filter(({ personIds }) => personIds.length),
      replyToId: post.answers
        ? answered(messages, post.answers)
        : post.answersAt === undefined
          ? null
          : idAt(post.answersAt),
    });
    // `to` is the position of another comment under the same post; 0 is a valid one, hence the
    // test for undefined.
    post.comments?.forEach((comment, number) => {
      const said = moment(comment.at, start);
      messages.push({
        ...blank(),
        id: demoId(`comment ${id} ${number}`),
        groupId,
        parentId: id,
        kind: 'text',
        body: comment.text,
        authorId: personId(comment.by),
        publishedAt: said,
        createdAt: said,
        reactions: comment.love ? [{ emoji: LOVE, personIds: crowd(comment.love) }] : [],
        replyToId: comment.to === undefined ? null : demoId(`comment ${id} ${comment.to}`),
      });
    });
  });
  return messages;
}

/**
 * A function, not a constant: each message needs arrays of its own.
 */
const blank = () =>
  ({
    attachments: [],
    payload: null,
    topicId: null,
    poll: null,
    silent: false,
    commentsEnabled: true,
    scheduledAt: null,
    editedAt: null,
    archiveAt: null,
    expiresAt: null,
    pinnedAt: null,
    pinKind: null,
    moderationStatus: 'approved',
    moderationNote: null,
    reactions: [],
    replyToId: null,
    hiddenFor: [],
  }) satisfies Partial<StoredMessage>;

/**
 * The order decides: a poll with pictures is a poll, and pictures beside a paper make a file.
 */
function demoKindOf({ poll, topic }: DemoPost, attachments: MessageAttachment[]): MessageKind {
  if (poll) return 'poll';
  if (topic) return 'topic';
  if (attachments.some(({ kind }) => kind === 'file')) return 'file';
  return attachments.length ? 'media' : 'text';
}

/**
 * Each option's voters begin where those before it end: votes of 5 and 3 give people 0 to 4 and 5
 * to 7. Up to 240 votes in all, nobody votes twice.
 */
const pollOf = (name: string, poll: NonNullable<DemoPost['poll']>): StoredMessage['poll'] => ({
  id: demoId(name),
  question: poll.question,
  options: poll.options,
  voters: poll.votes.map((count, option) =>
    crowd(
      count,
      poll.votes.slice(0, option).reduce((a, b) => a + b, 0),
    ),
  ),
  anonymous: poll.anonymous ?? true,
  multiple: poll.multiple ?? false,
  closesAt: null,
  correctOption: poll.correctOption ?? null,
});

/**
 * Sees only what was pushed before, so the answered post must come earlier; comments count, too,
 * and the first match wins. A wrong beginning throws when the messages are first read.
 */
function answered(messages: StoredMessage[], start: string) {
  const found = messages.find(({ body }) => body?.startsWith(start));
  if (!found) throw new Error(`No post begins "${start}"`);
  return found.id;
}
