/*
 * Builds the page about one group from what useGroupPage returns; without a group NoGroup takes
 * over. Membership and staff status steer the rest: those who may read the chat get its button and
 * the pinned posts, the others a button towards joining or their waiting application. Facts works
 * from the group itself and the clock, while Pinned uses the chat's feed query and may draw
 * nothing.
 */
import { useInfiniteQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { Group } from '@/contract/group';
import type { GroupMessage } from '@/contract/groupMessage';
import { useMine } from '@/core/communities/useMine';
import { rupees } from '@/core/format/rupees';
import { shortUntil } from '@/core/format/inIndia';
import { shortDate, shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Together } from '@/core/paint/Together';
import { groupFeedQuery } from '@/core/queries/groupFeed';
import { isGroupMuted } from '@/features/chat/groups/isGroupMuted';
import { photoGroups } from '@/features/growth/community/photos/photoGroups';
import { ChatDisclaimerAbout } from '@/features/posts/notices/ChatDisclaimerAbout';
import { ChangeAnswers } from '@/features/intake/ChangeAnswers';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { asStackLabel } from '@/kit/page/stackLabels';
import { Row } from '@/kit/rows/Row';
import { SkeletonDetail } from '@/kit/states/SkeletonDetail';
import { useNow } from '@/kit/useNow';
import { toHref } from '@/shell/toHref';

import { GroupFrame } from '../GroupFrame';
import { groupHref, groupPageHref } from '../groupHref';
import { GroupIdentity } from '../GroupIdentity';
import { NoGroup } from '../NoGroup';
import { RoundIc } from '../RoundIc';
import { useGroupPage } from '../useGroupPage';
import { GroupActions } from './GroupActions';
import { GroupPeople } from './GroupPeople';
import { LeaveGroup } from './LeaveGroup';

/** "Always" comes back from the platform as a far day. */
const YEAR_MS = 365 * 86_400_000;

/**
 * A string title wins, even an empty one; otherwise the body is used, or '' when there is none.
 * Pinned also uses this as a filter, so a post whose line comes out empty is dropped.
 */
const titleLine = ({ payload, body }: GroupMessage) =>
  typeof payload?.title === 'string' ? payload.title : (body ?? '');

/**
 * The rows for a mute and a price appear only where they apply. Who may post, how names are shown
 * and the day the group began are there for each group.
 */
function Facts({ group, creatorFirst }: { group: Group; creatorFirst: string }) {
  const { about, community, chat, simpleB } = useStrings();
  const { access, settings, price, endsAt, mutedUntil } = group;
  // One reading of the clock serves both mute checks below, so the row and its wording can't
  // disagree about the time.
  const now = useNow();
  // A mute with 400 days left is over the 365 and reads as muted always, while one with 8 hours
  // left shows its day and time. No mute, or one that has run out, gives false.
  const always = !!mutedUntil && Date.parse(mutedUntil) - now > YEAR_MS;
  const mine = useMine(group.communityId);
  // Everyone sees the names of the team.
  const isTeam = !!mine && mine.role !== 'member';
  // Shown only while hiddenIdentities is on. The team's wording comes first, even for somebody who
  // has an alias; then a member with an alias is told which it is, and the rest get the general
  // line.
  const aliased = isTeam ? simpleB.s13.hideMeta : mine?.alias ? about.knownAs(mine.alias) : about.aliases;
  // The end of a group is told only while it isn't archived: with endsAt and archivedAt both set,
  // the last row keeps the start date alone.
  return (
    <Card kind="list" divided>
      {mutedUntil && isGroupMuted(group, now) ? (
        <Row
          wrap
          leading={<RoundIc icon="bellOff" tone="orange" />}
          title={always ? chat.about.mutedAlways : chat.about.mutedUntil(shortDateTime(mutedUntil))}
        />
      ) : null}
      {price ? (
        <Row
          leading={<RoundIc icon="rupee" tone="gold" />}
          title={community.paidGroup.price(
            rupees(price.pricePaise),
            community.paidGroup.perWords(price.interval ?? ''),
          )}
        />
      ) : null}
      <Row
        wrap
        leading={<RoundIc icon="chat" tone="blue" />}
        title={access.membersCanPost ? about.everyonePosts : about.teamPosts(creatorFirst)}
      />
      <Row
        wrap
        leading={<RoundIc icon="shield" tone="green" />}
        title={settings.hiddenIdentities ? aliased : about.names}
      />
      <Row
        leading={<RoundIc icon="cal" tone="teal" />}
        title={about.since(shortDate(group.createdAt))}
        meta={endsAt && !group.archivedAt ? about.ends(shortUntil(endsAt)) : undefined}
      />
    </Card>
  );
}

interface PinnedProps {
  communityId: string;
  groupId: string;
}

/** The first pinned posts, for those who may read the chat. */
function Pinned({ communityId, groupId }: PinnedProps) {
  const { about } = useStrings();
  const router = useRouter();
  // The chat behind this page keeps its feed current.
  const feed = useInfiniteQuery({ ...groupFeedQuery(communityId, groupId), refetchOnMount: false });
  // Pins are taken from the feed's first page. Posts without a line are dropped before the cut to
  // three, so of five pins with an empty second one the first, third and fourth are shown. A feed
  // that isn't there yet gives an empty list, and the label goes with it.
  const pinned = feed.data?.pages[0]?.pinned?.filter(titleLine).slice(0, 3) ?? [];
  if (pinned.length === 0) return null;
  return (
    <>
      <SectionLabel text={about.pinned} />
      <Card kind="list" divided>
        {pinned.map((post) => (
          <Row
            key={post.id}
            chevron
            leading={<RoundIc icon="pin" tone="pink" />}
            title={titleLine(post)}
            meta={shortDate(post.createdAt)}
            onPress={() =>
              router.push(toHref(`/(app)/community/${communityId}/groups/${groupId}/post/${post.id}`))
            }
          />
        ))}
      </Card>
    </>
  );
}

asStackLabel(Pinned);

/** What a group is and who is in it. */
export function GroupAboutView({ communityId, groupId }: { communityId: string; groupId: string }) {
  const { about, growth, p17Groups, groupChat } = useStrings();
  const router = useRouter();
  // The same page object goes on to NoGroup and GroupActions, so they work from this read and
  // start none of their own for the group.
  const page = useGroupPage(communityId, groupId);
  const { group } = page;
  // This component's hooks must stay above this return, which is taken while there is no group.
  // Below it group is known to be set.
  if (!group) return <NoGroup page={page} title={about.title} />;

  // Staff read the chat without being members. This is also checked before waits, so staff whose
  // membership is pending still get the button to the chat.
  const reads = group.membership === 'active' || page.staff;
  const waits = group.membership === 'pending';
  // dismissTo goes back to a chat that is already in the stack, where push would lay a second one
  // over it. The way to join or to an application is a new page, so that one is pushed.
  const foot = reads ? (
    <Button
      title={p17Groups.application.openGroup}
      onPress={() => router.dismissTo(groupHref(communityId, groupId))}
    />
  ) : (
    <Button
      title={waits ? p17Groups.application.see : about.seeHowToJoin}
      onPress={() => router.push(groupPageHref(communityId, groupId, waits ? 'application' : 'join'))}
    />
  );
  // An archived group loses its actions and gets a note in their stead. The photo row depends on
  // photoGroups returning something for this one group, and the way out is for active members who
  // aren't staff.
  return (
    <GroupFrame title={about.title} sub={page.communityName} foot={foot}>
      <Together due skeleton={<SkeletonDetail cover={false} />}>
        <Stack>
          <GroupIdentity group={group}>
            {group.archivedAt ? null : <GroupActions page={page} group={group} />}
          </GroupIdentity>
          {group.archivedAt ? <Note kitIcon="archive" tone="meta" text={groupChat.archivedNote} /> : null}
          <SectionLabel text={about.people} />
          <GroupPeople group={group} />
          {photoGroups([group], page.staff).length > 0 ? (
            <Card kind="list">
              <Row
                chevron
                leading={<RoundIc icon="camera" tone="pink" />}
                title={growth.photoWall.title}
                meta={growth.photoWall.wayIn}
                onPress={() =>
                  router.push(toHref(`/(app)/community/${communityId}/growth/photos?groupId=${groupId}`))
                }
              />
            </Card>
          ) : null}
          {reads ? <Pinned communityId={communityId} groupId={groupId} /> : null}
          <SectionLabel text={about.goodToKnow} />
          <Facts group={group} creatorFirst={page.creatorFirst} />
          <ChatDisclaimerAbout communityId={communityId} />
          <ChangeAnswers
            closed
            communityId={communityId}
            owners={[{ ownerType: 'group', ownerId: groupId }]}
          />
          {group.membership === 'active' && !page.staff ? (
            <LeaveGroup group={group} communityName={page.communityName} />
          ) : null}
        </Stack>
      </Together>
    </GroupFrame>
  );
}
