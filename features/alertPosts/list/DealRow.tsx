import { View } from 'react-native';

import type { AlertPost } from '@/contract/alertPosts';
import { rupees } from '@/core/format/rupees';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { KitTile } from '@/kit/cards/KitTile';
import { Tag } from '@/kit/marks/Tag';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { useNow } from '@/kit/useNow';

import { dealEnds, endingSoon } from './alertDates';

const ART = ['blue', 'green', 'violet', 'orange'] as const;

interface DealRowProps {
  alert: AlertPost;
  /** Its place in the list. */
  i: number;
  onOpen: () => void;
  onAlert: (alert: AlertPost) => void;
  /** Its price alert is being changed. */
  busy: boolean;
}

/** A deal, with a bell for its price. */
export function DealRow({ alert, i, onOpen, onAlert, busy }: DealRowProps) {
  const { c } = useTheme();
  const locale = useLocale();
  const { nicheA, alertPosts } = useStrings();
  const words = nicheA.alerts;
  const now = useNow();
  const { deal, state, priceAlert, expiresAt } = alert;
  if (!deal) return null;
  const { product, pricePaise, wasPaise = 0, store, pickId } = deal;
  const isClosed = state === 'closed';
  const ends = isClosed ? null : dealEnds(expiresAt, now, locale, words);
  const line = [typeStyle('rowSub'), { color: c.meta }];
  return (
    <Row
      wrap
      leading={<KitTile icon="devices" art={ART[i % ART.length]} size={44} />}
      title={product}
      meta={
        <View>
          <Text numberOfLines={1} style={line}>
            {rupees(pricePaise)}{' '}
            {wasPaise > pricePaise ? (
              <Text style={{ color: c.ink3, textDecorationLine: 'line-through' }}>{rupees(wasPaise)}</Text>
            ) : null}
            {wasPaise > pricePaise ? ' ' : ''}· {store}
          </Text>
          {ends ? (
            <Text numberOfLines={1} style={line}>
              {ends}
            </Text>
          ) : null}
        </View>
      }
      right={
        isClosed ? (
          <Tag label={alertPosts.closed} />
        ) : pickId ? (
          <Button
            variant="mini"
            kitIcon="bell"
            miniTone={priceAlert ? 'p' : undefined}
            title={priceAlert ? words.alertOn : words.alertMe}
            loading={busy}
            onPress={() => onAlert(alert)}
          />
        ) : (
          <Tag label={words.affiliate} />
        )
      }
      onPress={onOpen}
    />
  );
}

/** Which deals end next. */
export function DealsNote({ rows }: { rows: readonly AlertPost[] }) {
  const { c } = useTheme();
  const words = useStrings().nicheA.alerts;
  const [first, second] = endingSoon(rows, useNow(), words);
  const bold = (text: string) => (
    <Text weight="bold" style={{ color: c.ink2 }}>
      {text}
    </Text>
  );
  return (
    <Text style={[typeStyle('meta'), { color: c.meta }]}>
      {first && second ? (
        <>
          {bold(first.charAt(0).toUpperCase() + first.slice(1))} {words.and} {bold(second)} {words.areWhen}
        </>
      ) : (
        words.dealsNote
      )}
    </Text>
  );
}
