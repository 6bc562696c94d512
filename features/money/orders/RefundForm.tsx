import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CommunityOrder } from '@/contract/teamOrders';
import { useErrorText } from '@/core/api/useErrorText';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { endNote, restPaise, workRestPaise } from '@/features/selling/refundOrder';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { RowInput } from '@/kit/fields/RowInput';
import { useTheme } from '@/kit/theme/useTheme';

import { type RefundDraft, refundPaise } from './refund';

interface RefundFormProps {
  order: CommunityOrder;
  draft: RefundDraft;
  onChange: (draft: RefundDraft) => void;
  onSend: () => void;
  sending: boolean;
  error: Error | null;
}

export function RefundForm({ order, draft, onChange, onSend, sending, error }: RefundFormProps) {
  const { c } = useTheme();
  const words = useStrings().orders.team;
  const errorText = useErrorText();
  const [tried, setTried] = useState(false);
  const rest = rupees(restPaise(order));
  const otherPaise = workRestPaise(order) - restPaise(order);
  const paise = refundPaise(draft, order);
  const ends = endNote(order, words);
  const hasReason = draft.reason.trim() !== '';
  const all = order.refundedPaise > 0 ? words.giveOther(rest) : words.giveAll(rest);
  const title = draft.amount.trim() ? words.give(paise === null ? '' : rupees(paise)).trim() : all;
  return (
    <View style={[styles.form, { borderTopColor: c.hairline }]}>
      {error ? <Note tone="red" kitIcon="alert" text={errorText(error)} /> : null}
      <FormRow
        label={words.reason}
        hint={words.reasonHint}
        error={tried && !hasReason ? words.reasonMissing : null}
      >
        <RowInput
          autoFocus
          label={words.reason}
          value={draft.reason}
          maxLength={500}
          onChangeText={(reason) => onChange({ ...draft, reason })}
        />
      </FormRow>
      <FormRow
        optional
        label={words.amount}
        hint={words.amountHint(rest)}
        error={paise === null ? words.amountWrong(rest) : null}
      >
        <MoneyInput
          aria-label={words.amount}
          value={draft.amount}
          placeholder={rest}
          onChangeText={(amount) => onChange({ ...draft, amount })}
        />
      </FormRow>
      {paise === restPaise(order) && ends ? <Note kitIcon="info" text={ends} /> : null}
      {otherPaise > 0 ? <Note kitIcon="info" text={words.otherStays(rupees(otherPaise))} /> : null}
      <Button
        send
        title={title}
        loading={sending}
        onPress={() => (hasReason && paise !== null ? onSend() : setTried(true))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 16, marginHorizontal: 14, paddingTop: 14, paddingBottom: 14, borderTopWidth: 1 },
});
