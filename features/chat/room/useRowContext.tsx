/*
 * Puts together the one object that the rows of a chat share: flags on how to draw them, handlers
 * for each gesture, and the blocks for scheduled posts and tasks. Group, community and person come
 * in through place, the changes to posts through actions, and the rest as callbacks of the screen.
 * Permissions decide which handlers exist at all, and an undefined one means the gesture is not
 * offered. Handlers that need a post known to the server go through onceSent, which ignores a post
 * that is still sending.
 */
import { useRouter } from 'expo-router';

import type { GroupMessage } from '@/contract/groupMessage';
import { lazyPart } from '@/core/boot/lazyPart';
import { momentNow } from '@/core/clock/platformTime';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { useFirstPainted } from '@/core/paint/screenPaint';
import { openComments } from '@/features/posts/comments/openComments';
import { usePane } from '@/kit/layout/panes';
import { useTheme } from '@/kit/theme/useTheme';
import { toHref } from '@/shell/toHref';

import type { feedActions } from '@/features/posts/actions/feedActions';
import { heartOn } from '@/features/posts/reactions/heartOn';
import type { RowContext } from '../rows/RowContext';
import { sharesPhotos, talkGroupOf } from './foot/footOf';
import { isClinic } from './isClinic';
import type { ChatGroup } from './useChatGroup';

/**
 * Both parts come through dynamic imports, so their modules are not evaluated along with this one.
 * The tasks also wait in TasksOnceDrawn for the first paint.
 */
const GroupTasks = lazyPart(async () => (await import('@/features/tasks/list/GroupTasks')).GroupTasks);
const ScheduledBlock = lazyPart(async () => (await import('./ScheduledBlock')).ScheduledBlock);

type OnPost = (post: GroupMessage) => void;

/** The messages come first. */
const TasksOnceDrawn = (props: Pick<Options, 'communityId' | 'groupId'>) =>
  useFirstPainted() ? <GroupTasks {...props} /> : null;

/** Until a post has arrived, its id leads nowhere. */
const onceSent =
  <Rest extends unknown[], Answer>(act: (post: GroupMessage, ...rest: Rest) => Answer) =>
  (post: GroupMessage, ...rest: Rest) =>
    !post.sending && act(post, ...rest);

interface Options {
  place: ChatGroup;
  communityId: string;
  groupId: string;
  /**
   * When empty, the scheduled block is null and its part is not rendered.
   */
  scheduled: readonly GroupMessage[];
  /**
   * What its calls return is dropped here with void, so a row does not learn how a change ended.
   */
  actions: ReturnType<typeof feedActions>;
  /** Missing where the person cannot write. */
  onReply: OnPost | undefined;
  onShow: OnPost;
  /**
   * Reached by a long press, and not for a post that is still sending.
   */
  onMenu: OnPost;
  /** Missing where the person cannot change words either. */
  onEdit: OnPost | undefined;
  /**
   * Given to the rows for the team, or where copyForwardEnabled is not false: a missing setting
   * counts as allowed.
   */
  onShare: OnPost;
}

/** What the rows of a chat share: how they are drawn, and what can be done with each. */
export function useRowContext(options: Options): RowContext {
  const { place, communityId, groupId, scheduled, actions } = options;
  const { onReply, onShow, onMenu, onEdit, onShare } = options;
  const { c } = useTheme();
  const { groupChat } = useStrings();
  const router = useRouter();
  const may = useMay(communityId, groupId);
  const inPane = usePane() !== null;
  const { group, groups, chat, me, community } = place;
  const { react, vote, remove, change } = actions;
  // Only half of the answer for scheduled posts: changing and cancelling both need onEdit as well.
  // Cancelling is also open to whoever may review for moderation, so such a person can drop
  // another author's post without being able to edit it.
  const mayChange = ({ author }: GroupMessage) => author.isMe || may('posts.manage');
  // Set for a reader in a pane whose channel belongs to a niche that shares photos. In a cooking
  // community it is the first other group where this person is active and may write; the rows get
  // that group and a note with its name. If no group fits, talkGroupOf gives undefined, which is
  // turned into null below.
  const photoGroup =
    inPane && !me.isStaff && !chat && sharesPhotos(community?.niche) ? talkGroupOf(groups, groupId) : null;

  // Start of the route to a single post, used where tapping opens it.
  const here = `/(app)/community/${communityId}/groups/${groupId}`;
  const onCancel = ({ id }: GroupMessage) =>
    confirmAction({
      title: groupChat.dropTitle,
      message: groupChat.dropBody,
      confirmLabel: groupChat.dropIt,
      cancelLabel: groupChat.keepIt,
      // The post is removed only from here, after the person has confirmed; keeping it changes
      // nothing.
      onConfirm: () => void remove(id),
    });

  return {
    communityId,
    groupId,
    chat,
    clinic: me.isStaff && isClinic(place) && !group?.archivedAt,
    // The team knows its members by name.
    hiddenIdentities: !me.isStaff && Boolean(group?.settings.hiddenIdentities),
    onReply,
    onShow,
    on: {
      // In a chat nothing else leads to the comments of a post that has none yet.
      onOpen: chat ? (post) => router.push(toHref(`${here}/post/${post.id}`)) : undefined,
      onLongPress: onceSent(onMenu),
      onAuthor: may('members.manage')
        ? ({ author: { membershipId } }) =>
            membershipId &&
            router.push(toHref(`/(app)/community/${communityId}/members?membershipId=${membershipId}`))
        : undefined,
      onEditHeld: onEdit,
      onReplies: onceSent((post) => openComments({ communityId, groupId, groupName: group?.name, post })),
      onShare: me.isStaff || group?.settings.copyForwardEnabled !== false ? onceSent(onShare) : undefined,
      onReact: onceSent((post, emoji: string) => void react(post.id, emoji)),
      onDoubleTap: onceSent((post) => heartOn(post, ({ id }, emoji) => void react(id, emoji))),
      onVote: onceSent((post, option: number) => void vote(post.id, option)),
    },
    scheduledBlock: scheduled.length ? (
      <ScheduledBlock
        communityId={communityId}
        posts={scheduled}
        mayChange={(post) => Boolean(onEdit) && mayChange(post)}
        mayCancel={(post) => Boolean(onEdit) && (mayChange(post) || may('moderation.review'))}
        onEdit={(post) => onEdit?.(post)}
        onPostNow={({ id }) => void change(id, { scheduledAt: momentNow() })}
        onCancel={onCancel}
      />
    ) : null,
    groupTasks: <TasksOnceDrawn communityId={communityId} groupId={groupId} />,
    motifGroup: photoGroup ?? null,
    motifNote: photoGroup ? groupChat.photosGo(photoGroup.name) : null,
    motifMini: null,
    inkStrong: c.ink,
    meta: c.meta,
  };
}
