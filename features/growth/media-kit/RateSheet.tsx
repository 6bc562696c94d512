/*
 * Edits one rate in a sheet, with its own copy of the name, price and terms. Nothing reaches the
 * caller until the done button hands over the whole rate, or the remove button asks for it to go.
 * Closing the sheet in another way goes through the leave guard first. The caller decides where
 * the rate belongs, as the sheet knows no place in a list.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { KitFormat } from '@/contract/brands';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { RowInput } from '@/kit/fields/RowInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Sheet } from '@/kit/sheet/Sheet';

import { emptyFormat, shownPrice, wholePaise } from './kitForm';

interface RateSheetProps {
  /** Left out for a new one. */
  rate?: KitFormat;
  /**
   * Also called after saving and removing, so the caller need not close the sheet in `onSave` or
   * `onRemove`.
   */
  onClose: () => void;
  /**
   * Gets the complete rate, not only what changed.
   */
  onSave: (format: KitFormat) => void;
  /**
   * Left out where there is nothing to remove; the done button then has the row to itself.
   */
  onRemove?: () => void;
}

/** One thing that a creator makes for brands, and its price. */
export function RateSheet({ rate, onClose, onSave, onRemove }: RateSheetProps) {
  const { buy, hubUi, manageTab } = useStrings();
  const words = manageTab.mediaKit;
  // Filled once, when the sheet is mounted. To show another rate it has to be mounted anew.
  const [title, setTitle] = useState(rate?.title ?? '');
  // Kept as typed text and turned into paise only in `rateNow`, so the field is not rewritten
  // while typing.
  const [price, setPrice] = useState(() => shownPrice(rate?.fromPaise));
  const [terms, setTerms] = useState(rate?.terms ?? '');
  // The rate as it would be saved now. There is no field for `kind`, so an existing rate keeps its
  // own. Terms of spaces alone become null, and a name of spaces alone becomes empty, which turns
  // the done button off.
  const rateNow = {
    kind: rate?.kind ?? emptyFormat.kind,
    title: title.trim(),
    fromPaise: wholePaise(price),
    terms: terms.trim() || null,
  };
  // Watches the trimmed rate and not the raw fields, so a space at the end makes no difference to
  // it.
  const guard = useLeaveGuard(rateNow);
  return (
    <Sheet
      open
      label={buy.close}
      title={rate ? words.editRate : words.addRateTitle}
      onClose={() => guard.leave(onClose)}
    >
      <View style={styles.body}>
        <FormCard>
          <FormRow label={words.rateName}>
            <RowInput
              aria-label={words.rateName}
              placeholder={hubUi.workEdit.formatPlaceholder}
              maxLength={60}
              value={title}
              onChangeText={setTitle}
            />
          </FormRow>
          <FormRow label={words.price}>
            <MoneyInput
              wholeOnly
              maxLength={10}
              aria-label={words.price}
              value={price}
              onChangeText={setPrice}
            />
          </FormRow>
          <FormRow label={words.terms}>
            <RowInput
              aria-label={words.terms}
              placeholder={words.termsPlaceholder}
              maxLength={60}
              value={terms}
              onChangeText={setTerms}
            />
          </FormRow>
        </FormCard>
        <View style={styles.buttons}>
          {onRemove ? (
            <View style={styles.half}>
              <Button
                variant="secondary"
                title={hubUi.workEdit.remove}
                onPress={() => {
                  // Closes directly, past the guard: what was typed goes with the rate.
                  onRemove();
                  onClose();
                }}
              />
            </View>
          ) : null}
          <View style={styles.half}>
            <Button
              title={words.done}
              disabled={!rateNow.title}
              onPress={() => {
                // Past the guard as well, since the caller has the typed rate by now.
                onSave(rateNow);
                onClose();
              }}
            />
          </View>
        </View>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  body: { gap: 14 },
  buttons: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
});
