import { StyleSheet, View } from 'react-native';

import type { AlertPost } from '@/contract/alertPosts';
import { useTimely } from '@/core/clock/useTimely';
import { useMine } from '@/core/communities/useMine';
import { dotted } from '@/core/format/dotted';
import { timeAgo } from '@/core/format/timeAgo';
import { useStrings } from '@/core/locale/useStrings';
import { deadlineOf } from '@/core/posts/deadlineOf';
import { openComments } from '@/features/posts/comments/openComments';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Avatar } from '@/kit/people/Avatar';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { type AlertActionSet, useAlertActions } from '../useAlertActions';
import { AlertBody, CouponRow, DealFootLine } from './AlertBody';
import { PinButton, ReactPill, SmallBadge } from './pills';

interface AlertCardProps {
  alert: AlertPost;
  communityId: string;
  /** For those who post alerts. */
  staff?: boolean;
}

/** An alert in a list. */
export function AlertCard({ alert, communityId, staff = false }: AlertCardProps) {
  const { c } = useTheme();
  const act = useAlertActions(communityId, alert);
  const community = useMine(communityId);
  const age = useTimely((now) => timeAgo(alert.publishedAt, now));
  const { groupName = '', author, deal, state } = alert;
  return (
    <Card style={state === 'closed' && styles.closed}>
      <Press feel="wide" role="button" onPress={act.open} style={styles.open}>
        <View style={styles.head}>
          <Avatar
            primary
            size={24}
            name={community?.name ?? groupName}
            uri={publicAssetUrl(community?.avatarKey)}
          />
          <Text
            numberOfLines={1}
            weight="semibold"
            style={[typeStyle('metaTight'), styles.place, { color: c.meta }]}
          >
            {dotted(community?.name, groupName)}
          </Text>
          <Text style={[typeStyle('metaTight'), { color: c.meta }]}>{age}</Text>
        </View>
        <AlertBody alert={alert} creator={author.name} text={alert.body} coupon={false} />
      </Press>
      {deal?.coupon && state !== 'closed' ? <CouponRow code={deal.coupon} /> : null}
      <AlertActions alert={alert} communityId={communityId} staff={staff} act={act} />
      <DealFootLine alert={alert} creator={author.name} />
    </Card>
  );
}

/** The team has its own buttons on the alert's page. */
function AlertActions({ alert, communityId, staff, act }: AlertCardProps & { act: AlertActionSet }) {
  const words = useStrings().alertPosts;
  const { kind, state, messageId, groupId, groupName, commentCount, author, saved, expiresAt } = alert;
  const isOver = useTimely((now) => deadlineOf(expiresAt, now).unit === 'closed');
  const comment = () =>
    openComments({
      communityId,
      groupId,
      groupName,
      post: { id: messageId, commentCount, authorName: author.name },
    });
  return (
    <View style={styles.head}>
      <View style={styles.reactions}>
        <ReactPill icon="comment" label={words.comments} count={commentCount} onPress={comment} />
        {alert.applied ? <SmallBadge icon="check" label={words.anatomy.applied} /> : null}
      </View>
      <View style={styles.place} />
      {kind === 'market_note' || state === 'closed' || isOver || staff ? null : (
        <Button
          variant="mini"
          accent
          title={kind === 'deal' ? words.getDeal : words.apply}
          loading={act.go.isPending}
          onPress={act.go.mutate}
        />
      )}
      <PinButton
        icon="bookmark"
        label={saved ? words.unsave : words.save}
        on={saved}
        busy={act.save.isPending}
        onPress={act.save.mutate}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  closed: { opacity: 0.7 },
  open: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  place: { flex: 1, minWidth: 0 },
  reactions: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
