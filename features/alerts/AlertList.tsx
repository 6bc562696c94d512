import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { Fragment } from 'react';

import { followLink } from '@/auth/links/followLink';
import type { Notification } from '@/contract/notification';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { chatTime } from '@/core/format/chatTime';
import { useStrings } from '@/core/locale/useStrings';
import { notificationsQuery } from '@/core/queries/notifications';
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

import { useMarkRead } from './useMarkRead';

interface AlertRowProps {
  alert: Notification;
  onRead: (ids: string[]) => void;
  onOpened?: () => void;
}

function AlertRow({ alert, onRead, onOpened }: AlertRowProps) {
  const router = useRouter();
  const { id, title, body, link, communityId, readAt, createdAt } = alert;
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
      onPress={() => {
        if (!readAt) onRead([id]);
        onOpened?.();
        if (link) followLink(router, link, communityId);
      }}
    />
  );
}

/** What happened that concerns the person, the newest first. */
export function AlertList({ onOpened }: Pick<AlertRowProps, 'onOpened'>) {
  const { tabPages } = useStrings().shell;
  const query = useQuery(notificationsQuery());
  const markRead = useMarkRead();
  const alerts = query.data?.notifications ?? [];
  if (!alerts.length)
    return (
      <ListState
        query={query}
        skeleton={<SkeletonList count={6} />}
        empty={<EmptyState kitIcon="bell" title={tabPages.alertsEmpty} body={tabPages.alertsEmptyBody} />}
      />
    );
  return (
    <Card kind="list" style={{ marginTop: 4 }}>
      {alerts.map((alert, at) => (
        <Fragment key={alert.id}>
          {at > 0 ? <Hair inset={72} /> : null}
          <AlertRow alert={alert} onRead={markRead} onOpened={onOpened} />
        </Fragment>
      ))}
    </Card>
  );
}

export function MarkAllRead() {
  const { tabPages } = useStrings().shell;
  const alerts = useQuery(notificationsQuery()).data?.notifications ?? [];
  const markRead = useMarkRead();
  const unread = alerts.filter(({ readAt }) => !readAt).map(({ id }) => id);
  return unread.length ? (
    <TopButton kitIcon="check" label={tabPages.allRead} onPress={() => markRead(unread)} />
  ) : null;
}
