import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { WorkRequest } from '@/contract/workRequests';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { toPaise } from '@/core/format/money';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { Card } from '@/kit/cards/Card';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { RowInput } from '@/kit/fields/RowInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Sheet } from '@/kit/sheet/Sheet';

import { BillLine } from '../pieces/BillLine';
import { UsedBar } from '../pieces/UsedBar';
import { SheetFoot } from './SheetFoot';

interface ChangesSheetProps {
  open: boolean;
  onClose: () => void;
  r: WorkRequest;
  first: string;
  busy: boolean;
  error: Error | null;
  /** Answers whether it was sent. */
  onSend: (text: string, pricePaise?: number) => Promise<boolean>;
}

/** Asks for another price while a quote stands, and for changes once there is something to see. */
export function ChangesSheet({ open, onClose, r, first, busy, error, onSend }: ChangesSheetProps) {
  const { memberPage: words } = useStrings().work;
  const [text, setText] = useState('');
  const [price, setPrice] = useState('');
  const isPrice = r.status === 'quoted';
  useLeaveGuard([text, price]);
  // Written while the phone shows the work itself in another app.
  useKeptForm(`changes.${r.id}.${r.status}`, { text, price }, (kept) => {
    setText(kept.text);
    setPrice(kept.price);
  });
  const send = async () => {
    if (!(await onSend(text.trim(), (isPrice && toPaise(price)) || undefined))) return;
    setText('');
    setPrice('');
  };
  return (
    <Sheet
      open={open}
      onClose={onClose}
      title={isPrice ? words.askOther : words.askChange}
      subtitle={isPrice ? words.askOtherSub(first) : words.askChangeSub(first)}
      footer={
        <SheetFoot
          error={error}
          title={words.send}
          loading={busy}
          disabled={!text.trim()}
          onPress={() => void send()}
        />
      }
    >
      <Card kind="list" style={styles.sum}>
        {isPrice && r.quote ? <BillLine label={words.price} value={rupees(r.quote.pricePaise)} /> : null}
        {isPrice ? null : (
          <View style={styles.used}>
            <UsedBar used={r.revisionsUsed} all={r.quote?.revisions ?? 0} />
          </View>
        )}
      </Card>
      <FormCard>
        <RowInput multiline label={words.whatChange} value={text} onChangeText={setText} maxLength={2000} />
        {isPrice ? (
          <FormRow optional label={words.yourPrice}>
            <MoneyInput wholeOnly aria-label={words.yourPrice} value={price} onChangeText={setPrice} />
          </FormRow>
        ) : null}
      </FormCard>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  sum: { marginBottom: 12 },
  used: { paddingVertical: 10, paddingHorizontal: 14 },
});
