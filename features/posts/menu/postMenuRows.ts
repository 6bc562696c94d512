/*
 * Builds the menu of a message as an ordered list of rows. Flags are first worked out from the
 * message, the clock and the person's role; two small helpers then give a list with one row or
 * none. Spreading those lists one after another leaves out what does not apply and keeps the order
 * fixed. Nothing is carried out here: a row only names its action, and `PostAction` is the wider
 * set of names that can be performed.
 */
import type { GroupMessage } from '@/contract/groupMessage';
import { platformTime } from '@/core/clock/platformTime';
import { alertViewOf } from '@/core/posts/alertViewOf';
import { postKind } from '@/core/posts/postKinds';
import { postLine } from '@/core/posts/postLine';
import type { KitIconName } from '@/kit/icons/kitIcons';
import type { Strings } from '@/strings/Strings';

export type MenuAction =
  | 'reply'
  | 'copy'
  | 'quote'
  | 'save'
  | 'share'
  | 'report'
  | 'edit'
  | 'pin'
  | 'closeAlert'
  | 'alertResult'
  | 'move'
  | 'archive'
  | 'phrase'
  | 'restrict'
  | 'ban'
  | 'delete';

/** "hide" and "block" are offered by other lists than the menu. */
export type PostAction = MenuAction | 'hide' | 'block';

export interface MenuRow {
  action: MenuAction;
  icon: KitIconName;
  label: string;
  meta?: string;
  /**
   * Either true or left out; of the rows built below, only those from the `danger` helper carry
   * it.
   */
  danger?: true;
}

export interface QuoteTexts {
  label: string;
  meta: string;
}

/** What a person can do with a message, in the order of the menu. */
export function postMenuRows(
  { feed, postLines, chatMenu, community, alertPosts }: Strings,
  message: GroupMessage,
  isStaff: boolean,
  canEdit: boolean,
  creatorName?: string | null,
  now = platformTime(),
  quote?: QuoteTexts,
): MenuRow[] {
  const { author, kind, body, pinnedAt, archiveAt } = message;
  const { post } = community;
  const mine = author.isMe;
  const isComment = Boolean(message.parentId);
  const isAlert = isStaff && !isComment && postKind(kind).alert;
  // Without an alert view this is false, so an alert then counts as still open.
  const isExpired = alertViewOf(message, now)?.state === 'closed';
  const isUndecided = postKind(kind).hasResult && !message.payload?.outcome;
  // Without a membership id there is no member to act on, so neither restricting nor banning is
  // offered.
  const isTheirs = isStaff && !mine && Boolean(author.membershipId);

  // An empty list spreads to nothing, which is how a row disappears. An undefined or empty `meta`
  // leaves the key out altogether.
  const row = (
    shown: boolean,
    action: MenuAction,
    icon: KitIconName,
    label: string,
    meta?: string,
  ): MenuRow[] => (shown ? [{ action, icon, label, ...(meta && { meta }) }] : []);
  const danger = (shown: boolean, action: MenuAction, icon: KitIconName, label: string): MenuRow[] =>
    shown ? [{ action, icon, label, danger: true }] : [];

  // For example, a member who is not staff and opens someone else's post with text gets reply,
  // copy, save, share and report, in that order.
  return [
    ...row(true, 'reply', 'chat', feed.reply),
    ...row(postLine(message) !== '', 'copy', 'file', chatMenu.copy),
    ...(quote ? row(isComment && Boolean(body), 'quote', 'edit', quote.label, quote.meta) : []),
    ...row(!mine, 'save', 'bookmark', post.save, post.saveMeta),
    ...row(!isComment, 'share', 'shareArrow', post.share, post.shareMeta),
    ...row(!mine, 'report', 'flag', feed.report, post.reportMeta(creatorName ?? '')),
    ...row(mine && canEdit, 'edit', 'edit', postLines.edit),
    ...(pinnedAt
      ? row(isStaff, 'pin', 'pin', feed.unpin)
      : row(isStaff, 'pin', 'pin', post.pin, post.pinMeta)),
    ...row(isAlert && !isExpired, 'closeAlert', 'lock', alertPosts.closeNow, alertPosts.closeNowMeta),
    ...row(
      isAlert && isExpired && isUndecided,
      'alertResult',
      'flag',
      alertPosts.addResult,
      alertPosts.addResultMeta,
    ),
    ...row(isStaff && !isComment, 'move', 'arrowout', post.move, post.moveMeta),
    ...(archiveAt
      ? row(isStaff, 'archive', 'archive', feed.unarchive, post.unarchiveMeta)
      : row(isStaff, 'archive', 'archive', feed.archive, feed.archiveHint)),
    ...row(isStaff, 'phrase', 'filter', feed.addPhrase),
    ...danger(isTheirs, 'restrict', 'alert', feed.restrict),
    ...danger(isTheirs, 'ban', 'x', feed.removeBan),
    ...danger(isStaff || mine, 'delete', 'trash', isStaff && !mine ? post.deleteForEveryone : feed.delete),
  ];
}
