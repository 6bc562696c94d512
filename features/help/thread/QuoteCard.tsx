import { StyleSheet, View } from 'react-native';

import type { SupportTicket } from '@/contract/help';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { CheckingNote } from '@/features/payments/open/CheckingNote';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { usePayQuote } from './usePayQuote';

/** Work that was offered at a price, and the button that accepts it. */
export function QuoteCard({ ticket, paise }: { ticket: SupportTicket; paise: number }) {
  const { c } = useTheme();
  const { help } = useStrings();
  const { payQuote, busy, label, earlier } = usePayQuote(ticket);
  const days = ticket.quoteDeliveryDays;
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <KitTile icon="rupee" tone="gold" size={44} />
        <View style={styles.words}>
          <Text role="heading" style={[typeStyle('cardTitle'), { color: c.ink }]}>
            {help.offer(rupees(paise))}
          </Text>
          {days ? <Text style={[typeStyle('meta'), { color: c.meta }]}>{help.readyIn(days)}</Text> : null}
        </View>
      </View>
      {earlier ? <CheckingNote earlier={earlier} /> : null}
      <Button
        send
        title={label ?? help.accept(rupees(paise))}
        loading={busy}
        onPress={() => void payQuote()}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14, marginTop: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
