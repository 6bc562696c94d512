/*
 * Draws the alerts of useAlertsFeed as one card of rows, and offers a button that marks the unread
 * ones as read. The list and the button each call the feed's hook themselves, so they can stand in
 * different places without passing alerts between them. A press on a row goes through the list's
 * own handler, which tells the caller first and then opens the alert.
 */
import { Fragment } from 'react';

import type { Notification } from '@/contract/notification';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { chatTime } from '@/core/format/chatTime';
import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { IconTile } from '@/kit/icons/IconTile';
import { Logo } from '@/kit/marks/Logo';
import { Hair } from '@/kit/rows/Hair';
import { Row } from '@/kit/rows/Row';
import { RowEnd } from '@/kit/rows/RowEnd';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { logoOf } from '@/shell/communities/communityLook';

import { useAlertsFeed } from './useAlertsFeed';

function AlertRow({ alert, onPress }: { alert: Notification; onPress: () => void }) {
  const { title, body, communityId, readAt, createdAt } = alert;
  // Undefined when the alert has no community or the person is not in it: the row then leads with
  // a bell instead of a logo.
  const community = useMyCommunities().all.find((one) => one.id === communityId);
  return (
    <Row
      wrap
      topAligned
      leading={
        community ? (
          <Logo uri={logoOf(community)} name={community.name} of={community} />
        ) : (
          <IconTile icon="bell" size={46} />
        )
      }
      title={title}
      meta={body}
      right={<RowEnd time={chatTime(createdAt)} on={!readAt} />}
      unread={!readAt}
      onPress={onPress}
    />
  );
}

/** What happened that concerns the person, the newest first. */
export function AlertList({ onOpened }: { onOpened?: () => void }) {
  const { tabPages } = useStrings().shell;
  const { list, all, openAlert } = useAlertsFeed();
  // The caller hears of it first, so that it can close what holds the list before openAlert runs.
  const open = (alert: Notification) => {
    onOpened?.();
    openAlert(alert);
  };
  // No alerts can mean that they are still loading, that loading failed or that there are none:
  // the query goes along so that ListState can tell these apart.
  if (!all.length)
    return (
      <ListState
        query={list}
        skeleton={<SkeletonList count={6} />}
        empty={<EmptyState kitIcon="bell" title={tabPages.alertsEmpty} body={tabPages.alertsEmptyBody} />}
      />
    );
  // The hairline stands before each row but the first, so three alerts get two lines.
  return (
    <Card kind="list" style={{ marginTop: 4 }}>
      {all.map((alert, at) => (
        <Fragment key={alert.id}>
          {at > 0 ? <Hair inset={72} /> : null}
          <AlertRow alert={alert} onPress={() => open(alert)} />
        </Fragment>
      ))}
    </Card>
  );
}

export function MarkAllRead() {
  const { tabPages } = useStrings().shell;
  const { all, readMutate } = useAlertsFeed();
  // Just the alerts that the feed holds are looked at. With none unread the button goes away, so
  // readMutate never gets an empty list.
  const unread = all.filter(({ readAt }) => !readAt).map(({ id }) => id);
  return unread.length ? (
    <TopButton kitIcon="check" label={tabPages.allRead} onPress={() => readMutate(unread)} />
  ) : null;
}
