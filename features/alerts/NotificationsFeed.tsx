/*
 * Draws the alerts in sections by day, with wording and a leading mark that depend on whether the
 * reader runs the community concerned. The feed joins the newest alerts with older ones read on
 * demand, cuts them to the number drawn so far and hands them to sectionsOf. Each row then asks
 * alertRow for its words, and AlertLead for what stands before them. The button for marking all as
 * read calls useAlertsFeed itself.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Notification } from '@/contract/notification';
import { useDay } from '@/core/clock/useTimely';
import { useMay } from '@/core/communities/useMay';
import { useMine } from '@/core/communities/useMine';
import { useShellRole } from '@/core/communities/useMyCommunities';
import { chatTime } from '@/core/format/chatTime';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { IconTile } from '@/kit/icons/IconTile';
import { IoMark } from '@/kit/marks/IoMark';
import { useProgressiveCount } from '@/kit/list/useProgressiveCount';
import { UnreadDot } from '@/kit/marks/dots';
import { Logo } from '@/kit/marks/Logo';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { initialsOf } from '@/kit/people/initialsOf';
import { LetterDisc } from '@/kit/people/LetterDisc';
import { Grad } from '@/kit/pictures/Grad';
import { Hair } from '@/kit/rows/Hair';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { APP_ACCENT } from '@/kit/theme/marks';
import { fs } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';
import { logoOf } from '@/shell/communities/communityLook';

import { alertRow, leadOf, sectionsOf } from './alertRow';
import { useAlertsFeed } from './useAlertsFeed';
import { useOlderAlerts } from './useOlderAlerts';

/** Their own business comes from no community. */
function useIsCreatorOf({ communityId }: Notification) {
  // Both hooks run before the choice, because React needs the same hooks in the same order at each
  // render.
  const role = useShellRole();
  const isMine = useMay(communityId)('creator');
  return communityId ? isMine : role === 'creator';
}

/** Before what the app itself has to say. */
const AppMark = () => (
  <View aria-hidden style={styles.mark}>
    <Grad colors={[APP_ACCENT.top, APP_ACCENT.bottom]} angle={180} />
    <Text weight="bold" style={styles.zm}>
      zm
    </Text>
  </View>
);

/** The person whom an alert names. */
function NeutralInitials({ name }: { name: string }) {
  const { c } = useTheme();
  const look = { size: 46, fontSize: fs.chip, lineHeight: 22, tint: c.inset, ink: c.ink2 };
  return <LetterDisc name={name} letters={initialsOf(name)} {...look} />;
}

/**
 * alertRow calls leadOf too, with the same type and creator flag. The two must agree: a lead that
 * asks for a person matches no branch below, and without a name from alertRow it would end at the
 * bell.
 */
function AlertLead({ alert, person }: { alert: Notification; person: string | null }) {
  const community = useMine(alert.communityId);
  // For a creator "order.paid" finds the "order" entry and gets the green box; for a member it
  // finds none and gets the community's logo.
  const lead = leadOf(alert.type, useIsCreatorOf(alert));
  // A name goes before the lead: somebody who joined shows initials, although the type alone would
  // give a logo.
  if (person) return <NeutralInitials name={person} />;
  // "arrowin" points in; any other icon of this kind counts as money going out.
  if ('io' in lead) return <IoMark dir={lead.io === 'arrowin' ? 'in' : 'out'} icon={lead.io} />;
  if ('tile' in lead) return <KitTile round size={46} icon={lead.tile} tone={lead.tone} />;
  if ('zm' in lead) return <AppMark />;
  // An alert whose lead is a logo, but whose community is not found, falls through to the bell.
  if ('logo' in lead && community)
    return <Logo uri={logoOf(community)} name={community.name} of={community} />;
  return <IconTile icon="bell" size={46} />;
}

function AlertRow({ alert, onPress }: { alert: Notification; onPress: () => void }) {
  const strings = useStrings();
  const { communityId, readAt, createdAt } = alert;
  const community = useMine(communityId);
  const isCreator = useIsCreatorOf(alert);
  // The clock is handed to chatTime, so the row's time follows the same hook that the feed uses
  // for its sections.
  const now = useDay();
  const { headline, meta, person } = alertRow(
    alert,
    { communityName: community?.name, isCreator },
    chatTime(createdAt, undefined, now),
    strings,
  );
  return (
    <Row
      wrap
      chevron
      topAligned
      leading={<AlertLead alert={alert} person={person} />}
      title={headline}
      meta={meta}
      unread={!readAt}
      right={readAt ? null : <UnreadDot topAligned />}
      onPress={onPress}
    />
  );
}

/** What happened that concerns the person, the newest first. */
export function NotificationsFeed({ onOpened }: { onOpened?: () => void }) {
  const {
    common,
    shell: { tabPages },
  } = useStrings();
  const { list, all: newest, openAlert } = useAlertsFeed();
  // Older alerts are worked out from the newest ones, so this must come after the feed.
  const { older, hasMore, isReading, readMore } = useOlderAlerts(newest);
  // Newest first, then older: the slice below and the order within each section rest on this. Rows
  // are keyed by id, so the two parts should not overlap.
  const all = [...newest, ...older];
  // Long lists are drawn bit by bit. With 60 alerts and 20 drawn so far, the first 20 show and the
  // button for more stays away until all 60 are there.
  const drawn = useProgressiveCount(all.length);
  const now = useDay();
  const open = (alert: Notification) => {
    onOpened?.();
    openAlert(alert);
  };
  // Judged by both parts together, so the empty state cannot appear while older alerts are at
  // hand.
  if (!all.length)
    return (
      <ListState
        query={list}
        skeleton={<SkeletonList count={6} />}
        empty={<EmptyState kitIcon="bell" title={tabPages.alertsEmpty} />}
      />
    );
  // sectionsOf leaves out empty sections, so the first label may be "earlier" as well as "today".
  // The key also picks the heading from tabPages.
  return (
    <>
      {sectionsOf(all.slice(0, drawn), now).map(({ key, items }, place) => (
        <Fragment key={key}>
          <SectionLabel first={place === 0} text={tabPages[key]} />
          <Card kind="list">
            {items.map((alert, at) => (
              <Fragment key={alert.id}>
                {at > 0 ? <Hair inset={72} /> : null}
                <AlertRow alert={alert} onPress={() => open(alert)} />
              </Fragment>
            ))}
          </Card>
        </Fragment>
      ))}
      {hasMore && drawn === all.length ? (
        <Button variant="quiet" title={common.more} loading={isReading} onPress={readMore} />
      ) : null}
    </>
  );
}

/**
 * Shown by the feed's unreadCount, not by looking through the rows, so it can appear even when the
 * unread alerts are not among those loaded here.
 */
export function MarkAllRead() {
  const { tabPages } = useStrings().shell;
  const { list, all, readAll } = useAlertsFeed();
  // readAll is given a single id, that of the first alert, which makes the order of the feed
  // matter. An empty feed leaves this undefined and draws no button.
  const [newest] = all;
  return newest && list.data?.unreadCount ? (
    <TopButton kitIcon="check" label={tabPages.allRead} onPress={() => readAll(newest.id)} />
  ) : null;
}

/**
 * The mark is 46 wide like the other leads, so titles line up; the hidden overflow clips the
 * gradient to the round corners.
 */
const styles = StyleSheet.create({
  mark: {
    width: 46,
    height: 46,
    borderRadius: 15,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  zm: { color: '#FFFFFF', fontSize: 17, lineHeight: 22 },
});
