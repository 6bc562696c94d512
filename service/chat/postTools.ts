import { isForAll } from '@/contract/agreed/isForAll';
import type { Notification } from '@/contract/notification';
import { readBefore } from '../alertPosts/marketNotes';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { messageView } from './messageView';
import { unpin } from './pins';
import { announce } from './sendMessage';
import { isPaidFor } from '../groups/wayBack';
import { notificationsOf } from '../people/notifications';
import { groupBy, mayManage, mayRead, membershipOf, myGroup, personBy } from '../world/access';
import { isByTeam } from '../world/names';
import { messageBy, publishedPosts } from '../world/posts';
import { readersOf } from '../world/readersOf';
import { seenMessage } from '../world/seenMessage';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { GroupMember } from '../world/StoredGroup';
import type { StoredMessage } from '../world/StoredMessage';
import type { World } from '../world/World';

const MESSAGE = '/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}';

on(`POST ${MESSAGE}/hide`, ({ world, me, path }) => {
  const message = seenMessage(myGroup(world, me, path), path.messageId, me);
  if (!message.hiddenFor.includes(me.id)) message.hiddenFor.push(me.id);
  return { ok: true };
});

/** What led to the post goes on leading there, for those who may read its new group. */
function moveAlerts(
  world: World,
  community: StoredCommunity,
  { id, groupId }: StoredMessage,
  fromGroupId: string,
) {
  const chatIn = (group: string) => `/community/${community.id}/groups/${group}`;
  const isOfPost = ({ link }: Notification) =>
    link === `${chatIn(fromGroupId)}?message=${id}` ||
    link?.split('?')[0] === `${chatIn(fromGroupId)}/post/${id}`;
  const to = groupBy(community, groupId);
  for (const [personId, alerts] of notificationsOf(world))
    if (mayRead(community, to, personId))
      for (const alert of alerts)
        if (isOfPost(alert)) alert.link = alert.link!.replace(chatIn(fromGroupId), chatIn(groupId));
}

/** The post leaves with its comments. */
on(`POST ${MESSAGE}/move`, ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'posts.manage', path.groupId);
  mayManage(world, me, path.communityId, 'posts.manage', body.toGroupId);
  const [from, to] = [groupBy(community, path.groupId), groupBy(community, body.toGroupId)];
  const message = messageBy(from, path.messageId);
  if (message.parentId) refuse(409, 'message.not_a_post', 'Comments stay with their post');
  // Their question would be gone for them, with every answer to it.
  if (membershipOf(community, message.authorId) && !mayRead(community, to, message.authorId))
    refuse(409, 'message.writer_outside', 'Whoever wrote this is not in that group');
  const goes = from.messages.filter(({ id, parentId }) => id === message.id || parentId === message.id);
  const isForFew = !isForAll(from) && goes.some((each) => !isByTeam(community, each));
  const isNewTo = ({ personId: who }: GroupMember) =>
    mayRead(community, to, who) && !mayRead(community, from, who) && !isPaidFor(world, community, from, who);
  if (isForFew && (isForAll(to) || to.members.some(isNewTo)))
    refuse(409, 'message.said_to_few', 'Members wrote this for a few, and others read that group, too');
  for (const reader of readersOf(from, message)) readBefore(message).add(reader.personId);
  from.messages = from.messages.filter((each) => !goes.includes(each));
  for (const each of goes) {
    each.groupId = to.id;
    if (from.settings.hiddenIdentities) each.keepsAlias = true;
  }
  message.topicId = null;
  unpin(message);
  to.messages.push(...goes);
  world.publish(`group:${from.id}`, { type: 'message.deleted', messageId: message.id, parentId: null });
  if (message.publishedAt && message.moderationStatus === 'approved')
    announce({ world, community, group: to }, message);
  moveAlerts(world, community, message, from.id);
  return messageView({ world, community, group: to }, message, me);
});

on(`GET ${MESSAGE}/seen`, ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'members.manage', path.groupId);
  const group = groupBy(community, path.groupId);
  const readers = readersOf(group, messageBy(group, path.messageId));
  return {
    count: readers.length,
    people: readers.flatMap(({ personId }) => {
      const member = community.members.find((each) => each.personId === personId);
      const { displayName, avatarKey } = personBy(world, personId);
      return member ? [{ membershipId: member.id, displayName, alias: member.alias, avatarKey }] : [];
    }),
  };
});

on(`GET ${MESSAGE}/poll/voters`, ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'members.manage', path.groupId);
  const { poll } = messageBy(groupBy(community, path.groupId), path.messageId);
  if (!poll) return refuse(404, 'poll.not_found', 'This poll is no longer there');
  if (poll.anonymous) refuse(403, 'poll.anonymous', 'This poll is anonymous');
  const votersOf = (personIds: string[]) =>
    community.members
      .filter(({ personId }) => personIds.includes(personId))
      .map(({ id, personId, alias }) => {
        const { displayName, avatarKey } = personBy(world, personId);
        return { membershipId: id, name: displayName || alias, avatarKey };
      });
  return { options: poll.voters.map((personIds) => ({ voters: votersOf(personIds) })) };
});

/** A post that starts a topic is the topic; others are filed under its id. */
on('GET /v1/communities/{communityId}/groups/{groupId}/topic-counts', ({ world, me, path }) => {
  const posts = publishedPosts(myGroup(world, me, path).group);
  return {
    topics: posts
      .filter(({ kind }) => kind === 'topic')
      .map(({ id, payload, body }) => ({
        topicId: id,
        title: String(payload?.title ?? body ?? ''),
        count: posts.filter(({ topicId }) => topicId === id).length,
      })),
  };
});
