/*
 * Edits the rates of a chat as text over the stored settings. Stored values become text through
 * ratesTextOf, `touched` lays the typed fields over them, and on saving ratesChange turns both
 * versions back into settings so that only the difference is sent. After a save, onSaved takes the
 * saved fields out of `touched`, and they follow the settings again.
 */
import { useState } from 'react';

import type { ConsultSettings, ConsultSettingsChange } from '@/contract/consults';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { changedFields } from '@/core/writes/onTopOf';
import { Button } from '@/kit/buttons/Button';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { useNicheExample } from '@/shell/niche/useNicheExample';

import { type FreeIn, ratesChange, ratesTextOf } from './ratesChange';
import { UnitInput } from './UnitInput';

interface RatesFormProps {
  s: ConsultSettings;
  saving: boolean;
  saved: boolean;
  error: string | null;
  /** `onSaved`: what was typed is kept until then. */
  onSave: (change: ConsultSettingsChange, onSaved?: () => void) => void;
  /**
   * The unit of the free time. It goes to ratesTextOf and to both ratesChange calls and also picks
   * the word beside the field; these have to agree, or a typed number would be read in another
   * unit than the one shown.
   */
  freeIn?: FreeIn;
}

/** What a chat costs and how it runs. */
export function RatesForm({ s, saving, saved, error, onSave, freeIn = 'minutes' }: RatesFormProps) {
  const words = useStrings().nicheA.consultManage.rates;
  const example = useNicheExample();
  const stored = ratesTextOf(s, freeIn);
  // Only what was touched is held here: the rest follows the settings.
  const [touched, setTouched] = useState<Partial<typeof stored>>({});
  // The stored text comes first, so a touched field wins and an untouched one takes over whatever
  // a refetch brings. This order also keeps the keys in the sequence of `stored`, on which the
  // comparison by JSON below relies.
  const text = { ...stored, ...touched };
  const set = (name: keyof typeof stored) => (value: string) =>
    setTouched((now) => ({ ...now, [name]: value }));
  // Compares values, not touches: typing a new price and then the old one again counts as no
  // change, which hides the button and lifts the leave guard.
  const isChanged = JSON.stringify(text) !== JSON.stringify(stored);
  useLeaveGuard(isChanged);
  // An emptied price would be left out, and the old one would stand.
  const isEmptied = s.chatRatePaise > 0 && !(Number(text.rate) > 0);
  // Empty or unreadable text becomes 0, which gives 0 credits and no hint. Otherwise the price is
  // rounded to whole rupees, at least 1: 12.5 gives 13 and a hint of 1300 paise, 0.4 gives 1, and
  // 20 stays 20 without a hint.
  const rate = Number(text.rate) || 0;
  // As the platform rounds it.
  const credits = rate > 0 ? Math.max(1, Math.round(rate)) : 0;
  // The callback given to onSave keeps the `touched` of the render in which Save was pressed and
  // compares it with the fields as they are when the save ends. If "2" was sent and "25" typed
  // since, the price differs and stays touched; a field left alone is dropped.
  return (
    <FormCard>
      <FormRow
        label={words.rate}
        error={isEmptied ? words.rateMissing : null}
        hint={credits !== rate ? words.rateHint(rupees(credits * 100)) : undefined}
      >
        <UnitInput
          aria-label={words.rate}
          before="₹"
          after={words.perMinute}
          placeholder="20"
          value={text.rate}
          onChange={set('rate')}
        />
      </FormRow>
      <FormRow label={words.free}>
        <UnitInput
          aria-label={words.free}
          after={words[freeIn]}
          placeholder="0"
          value={text.free}
          onChange={set('free')}
        />
      </FormRow>
      <FormRow label={words.least}>
        <UnitInput
          aria-label={words.least}
          decimals={false}
          after={words.minutes}
          value={text.least}
          onChange={set('least')}
        />
      </FormRow>
      <FormRow label={words.offline}>
        <UnitInput
          aria-label={words.offline}
          decimals={false}
          after={words.minutes}
          value={text.offline}
          onChange={set('offline')}
        />
      </FormRow>
      <FormRow optional label={words.headline}>
        <RowInput
          aria-label={words.headline}
          placeholder={example('consultGuidance')}
          value={text.headline}
          onChangeText={set('headline')}
          maxLength={120}
        />
      </FormRow>
      {isChanged || saving || error ? (
        <FormRow label="" error={error}>
          <Button
            title={words.save}
            loading={saving}
            whyNot={isEmptied && words.rateMissing}
            // Only what was changed here: a colleague may have saved another price.
            onPress={() =>
              onSave(
                changedFields({ opened: ratesChange(stored, freeIn), typed: ratesChange(text, freeIn) }),
                // What was typed meanwhile is still to be saved.
                () => setTouched((now) => changedFields({ opened: touched, typed: now })),
              )
            }
          />
        </FormRow>
      ) : saved ? (
        <FormRow label={words.saved} />
      ) : null}
    </FormCard>
  );
}
