import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CommunityOrder } from '@/contract/teamOrders';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { itemsLabel } from '@/features/selling/refundOrder';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Tag } from '@/kit/marks/Tag';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { canRefund } from './refund';

const TONES: Partial<Record<CommunityOrder['status'], 'mint' | 'gold' | 'danger'>> = {
  paid: 'mint',
  delivered: 'mint',
  pending: 'gold',
  return_requested: 'gold',
  failed: 'danger',
  refunded: 'danger',
};

interface OrderRowProps {
  order: CommunityOrder;
  picked: boolean;
  onPick: () => void;
  /** The refund form, for the picked order. */
  children?: ReactNode;
}

/** What somebody bought, and the way to give money back for it. */
export function OrderRow({ order, picked, onPick, children }: OrderRowProps) {
  const { c } = useTheme();
  const { orders } = useStrings();
  const { buyer, status, totalPaise, refundedPaise, number, createdAt, paidAt } = order;
  const items = itemsLabel(order);
  const isPart = refundedPaise > 0 && status !== 'refunded';
  const refundable = canRefund(order);
  return (
    <Card kind="list" style={picked && { borderWidth: 2, borderColor: c.primary }}>
      <Row
        topAligned
        leading={<PersonPhoto name={buyer.name} uri={publicAssetUrl(buyer.avatarKey)} size={40} />}
        wrap
        title={items}
        meta={
          <>
            <Text style={[typeStyle('rowSub'), { color: c.meta }]}>
              {[buyer.name, shortDate(paidAt ?? createdAt).replaceAll(' ', '\u00A0'), number]
                .filter(Boolean)
                .join(' · ')}
            </Text>
            <Tag
              style={styles.tag}
              tone={isPart ? 'gold' : (TONES[status] ?? 'soft')}
              label={isPart ? orders.refunded(rupees(refundedPaise)) : orders.status[status]}
            />
          </>
        }
        right={
          <View style={styles.end}>
            <Text style={[typeStyle('value'), { color: c.ink }]}>{rupees(totalPaise)}</Text>
            {refundable ? (
              <Button
                variant="mini"
                title={picked ? orders.team.close : orders.team.refund}
                aria-label={picked ? orders.team.close : orders.team.refundOf(items, buyer.name)}
                aria-expanded={picked}
                onPress={onPick}
              />
            ) : null}
          </View>
        }
        onPress={refundable ? onPick : undefined}
      />
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({
  end: { alignItems: 'flex-end', gap: 10 },
  tag: { alignSelf: 'flex-start', marginTop: 8 },
});
