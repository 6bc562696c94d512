import type { GroupMessage } from '@/contract/groupMessage';
import { feedRowKey } from '@/core/realtime/postEdits';
import { cardRowKind, postBodyOf } from '@/features/posts/card/postBodies';

import { CHAT_GAPS } from '../look/chatGaps';
import { chatRuns, type DayWords, type RunItem } from '../look/chatRuns';
import { isBubblePost } from '@/features/posts/content/isBubblePost';
import type { FeedRow } from './FeedRow';

interface Options {
  /** People talk here: posts stand in runs, with days and times between them. */
  chat: boolean;
  words: DayWords;
  /** A moment of today. */
  now?: number;
  unreadId: string | null;
  flash: { messageId: string; at: number } | null;
  reported: ReadonlySet<string>;
  hasQuiz?: boolean;
  /** The team knows everybody's name, though a post that came with an alert may not tell it. */
  isStaff?: boolean;
}

const runItems = new WeakMap<GroupMessage, RunItem>();

function runItemOf(post: GroupMessage): RunItem {
  const known = runItems.get(post);
  if (known) return known;
  const { author } = post;
  const item = {
    id: post.id,
    at: post.publishedAt ?? post.createdAt,
    who: author.membershipId ?? author.alias,
    joins: isBubblePost(post) && !postBodyOf(post, 'chat'),
    mine: author.isMe,
  };
  runItems.set(post, item);
  return item;
}

const drawn = new WeakMap<GroupMessage, FeedRow>();

/** The row from before when nothing in it changed: then it is not drawn again. */
function steady(row: FeedRow): FeedRow {
  const old = drawn.get(row.item);
  if (old && (Object.keys(row) as (keyof FeedRow)[]).every((field) => old[field] === row[field])) return old;
  drawn.set(row.item, row);
  return row;
}

/** What a chat draws, from its messages in the order of the chat. */
export function feedRows(posts: readonly GroupMessage[], options: Options): FeedRow[] {
  const { chat, words, now, unreadId, flash, reported, hasQuiz = false, isStaff = false } = options;
  const marks = chat ? chatRuns(posts.map(runItemOf), words, CHAT_GAPS, now) : null;
  // What a member wrote under an alias stands in no run below their name.
  const hasOtherName = (at: number) =>
    !isStaff &&
    !posts[at]?.author.isMe &&
    posts[at]?.author.displayName !== posts[at - 1]?.author.displayName;
  return posts.map((item, at) => {
    const mark = marks?.get(item.id);
    const newest = at === posts.length - 1;
    const unread = item.id === unreadId;
    return steady({
      item,
      place: chat ? 'chat' : 'channel',
      stamp: mark?.stamp ?? null,
      firstStamp: at === 0,
      gap: mark && at > 0 ? mark.gap : 0,
      unread,
      // The line above what is new parts a run: the first name below it is worth saying.
      runFirst: unread || hasOtherName(at) || (mark?.first ?? true),
      runLast: posts[at + 1]?.id === unreadId || hasOtherName(at + 1) || (mark?.last ?? true),
      flashAt: flash?.messageId === item.id ? flash.at : undefined,
      newest,
      quizLead: newest && hasQuiz,
      reported: reported.has(item.id),
      quotesReported: reported.has(item.replyTo?.id ?? ''),
    });
  });
}

export const rowKey = ({ item }: FeedRow) => feedRowKey(item);

function partsOf({ item, place, reported }: FeedRow) {
  if (reported) return 'reported';
  const { author, attachments } = item;
  const side = author.isMe && !author.isStaff ? 'mine' : author.isStaff ? 'staff' : 'theirs';
  const holds = cardRowKind(item, place) ?? attachments[0]?.kind ?? (item.payload ? 'more' : 'words');
  return `${side} ${holds}`;
}

const kinds = new WeakMap<FeedRow, string>();

/**
 * Rows of one kind hold the same parts: one can take the place of another without building them anew. The list
 * asks for the kinds of hundreds of rows at once, again and again.
 */
export function rowKind(row: FeedRow) {
  const known = kinds.get(row);
  if (known) return known;
  const kind = partsOf(row);
  kinds.set(row, kind);
  return kind;
}
