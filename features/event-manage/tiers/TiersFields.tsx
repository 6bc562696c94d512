/*
 * Draws the tickets part of the event form: a card for each tier, the error below them and the
 * buttons that add more. It keeps no state of its own. The drafts come in as props, and typing,
 * adding and removing each send a whole new list up through onChange. A card reports just the
 * fields that changed, and the list lays them over the draft it was drawn from. Prices, seats and
 * times stay the text that was typed; tiersProblem checks them and tiersBody turns them into
 * numbers.
 */
import { StyleSheet, View } from 'react-native';

import type { TicketTier } from '@/contract/event';
import { inIndia } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormCell } from '@/kit/fields/FormCell';
import { FormPair } from '@/kit/fields/FormPair';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { MoreOptions } from '@/kit/forms/MoreOptions';
import { SwitchRow } from '@/kit/forms/SwitchRow';
import { Tag } from '@/kit/marks/Tag';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { ClearableDateRow } from '../fields/ClearableDateRow';
import { ErrorLine } from '../fields/ErrorLine';
import { OptionalTextRow } from '../fields/OptionalTextRow';
import {
  blankTier,
  earlyTier,
  isEarlyBird,
  isFreeTier,
  MAX_TIERS,
  type TierDraft,
  withoutTier,
} from './tierDrafts';

interface TiersFieldsProps {
  tiers: TierDraft[];
  /** As they are on sale now. */
  stored?: readonly TicketTier[];
  /** When the event starts, as the text of its field. */
  starts: string;
  /**
   * Gets the full list as a new array. The drafts that were passed in are not altered.
   */
  onChange: (tiers: TierDraft[]) => void;
  error: string | null;
  /** What the niche calls its tickets. */
  labels?: { defaultName: string; example: string };
  /**
   * The text of a button that adds a free tier, and the name that tier starts with. Left out,
   * there is no such button.
   */
  freePass?: { label: string; name: string };
}

export function TiersFields({ tiers, stored, starts, onChange, error, labels, freePass }: TiersFieldsProps) {
  const words = useStrings().events.tiers;
  // Takes a function and not a draft, so that a tier is made on the press. blankTier counts a
  // shared number up for its key, which would otherwise happen in every render.
  const adding = (title: string, blank: () => TierDraft) => (
    <Button variant="mini" kitIcon="plus" title={title} onPress={() => onChange([...tiers, blank()])} />
  );
  /** Those who have this ticket already were promised a kit, or none. */
  function kitLineOf({ id: tierId, sold, kit: isOn }: TierDraft) {
    // The stored tier decides, not the draft, since it is what the buyers saw. If it had no kit,
    // or none is stored under this id, the line stays the same whether the switch is on or off.
    if (sold > 0 && !stored?.some(({ id, kit }) => kit && id === tierId)) return words.kitNotForSold;
    // From here on a sold tier is known to have had a kit. With 3 sold and the switch now off, the
    // line tells that it is taken back; with 0 sold nobody is affected and the usual line stands.
    return sold > 0 && !isOn ? words.kitTakenBack : words.kitLine;
  }
  // A draft is found by identity, as a new one has no id yet. The last tier cannot be removed, nor
  // one with tickets sold. At 10 tiers all the add buttons go. The early one is offered while no
  // name counts as early, so renaming that tier brings the button back, and the free pass is
  // offered until some price reads exactly 0.
  return (
    <View style={styles.all}>
      {tiers.map((tier, at) => (
        <TierCard
          key={tier.key}
          tier={tier}
          kitLine={kitLineOf(tier)}
          title={words.tierN(at + 1)}
          example={labels?.example ?? words.nameExample}
          onChange={(change) =>
            onChange(tiers.map((each) => (each === tier ? { ...tier, ...change } : each)))
          }
          onRemove={
            tiers.length > 1 && tier.sold === 0 ? () => onChange(withoutTier(tiers, tier)) : undefined
          }
        />
      ))}
      <ErrorLine text={error} />
      {tiers.length < MAX_TIERS ? (
        <View style={styles.actions}>
          {adding(words.add, () => blankTier(''))}
          {tiers.some(isEarlyBird) ? null : adding(words.earlyBird, () => earlyTier(words.earlyBird, starts))}
          {freePass && !tiers.some(isFreeTier)
            ? adding(freePass.label, () => blankTier(freePass.name, '0'))
            : null}
        </View>
      ) : null}
    </View>
  );
}

interface TierCardProps {
  tier: TierDraft;
  kitLine: string;
  title: string;
  example: string;
  /**
   * Just the fields that changed. They are laid over the draft of the last render, so fields that
   * change together have to go in one call.
   */
  onChange: (change: Partial<TierDraft>) => void;
  /**
   * Left out when the tier has to stay; the card then draws no remove button.
   */
  onRemove?: () => void;
}

/**
 * Edits one draft without holding any of it: each field shows the draft's text and hands the new
 * text straight to onChange.
 */
function TierCard({ tier, kitLine, title, example, onChange, onRemove }: TierCardProps) {
  const { c } = useTheme();
  const strings = useStrings();
  const words = strings.events.tiers;
  // Serves both ends of the sales window, with the field name as the key of the change. The end
  // opens at 23:59, the same time that earlyTier gives to its end.
  const moment = (field: 'start' | 'end', label: string) => (
    <ClearableDateRow
      mode="datetime"
      label={label}
      opensAt={field === 'end' ? '23:59' : undefined}
      value={tier[field]}
      onChange={(text) => onChange({ [field]: text })}
    />
  );
  // The number pad is a help for typing and no check, so the seats can still hold other text. The
  // further options start open if the tier is an early one, has a kit or has a sales time, so that
  // these are not overlooked; a description alone leaves them closed. Turning the kit off hides
  // the class-only price but keeps its text in the draft: it is back when the kit is turned on
  // again, and tiersBody sends null meanwhile.
  return (
    <FormCard>
      <View style={styles.head}>
        <Text role="heading" style={[typeStyle('section'), styles.title, { color: c.ink }]}>
          {title}
        </Text>
        {isFreeTier(tier) ? <Tag label={words.free} tone="line" /> : null}
        {tier.sold > 0 ? <Tag label={words.soldCount(tier.sold)} tone="line" /> : null}
        {onRemove ? <Button variant="mini" miniTone="d" title={words.remove} onPress={onRemove} /> : null}
      </View>
      <FormRow label={words.name}>
        <FieldInput
          aria-label={words.name}
          placeholder={example}
          maxLength={60}
          value={tier.name}
          onChangeText={(name) => onChange({ name })}
        />
      </FormRow>
      <FormPair>
        <FormCell label={words.price}>
          <MoneyInput
            aria-label={words.price}
            maxLength={12}
            value={tier.price}
            onChangeText={(price) => onChange({ price })}
          />
        </FormCell>
        <FormCell label={words.cap}>
          <FieldInput
            aria-label={words.cap}
            placeholder={words.noCap}
            keyboardType="number-pad"
            maxLength={5}
            value={tier.seats}
            onChangeText={(seats) => onChange({ seats })}
          />
        </FormCell>
      </FormPair>
      <MoreOptions
        title={words.more}
        summary={words.moreLine}
        initiallyOpen={isEarlyBird(tier) || tier.kit || Boolean(tier.start || tier.end)}
      >
        {moment('start', inIndia(words.salesStart, strings))}
        {moment('end', inIndia(words.salesEnd, strings))}
        <OptionalTextRow
          label={words.includes}
          value={tier.description}
          onChange={(description) => onChange({ description })}
        />
        <SwitchRow title={words.kit} meta={kitLine} on={tier.kit} onChange={(kit) => onChange({ kit })} />
        {tier.kit ? (
          <FormRow optional label={words.classOnly} hint={words.classOnlyHint}>
            <MoneyInput
              aria-label={words.classOnly}
              maxLength={12}
              value={tier.classOnly}
              onChangeText={(classOnly) => onChange({ classOnly })}
            />
          </FormRow>
        ) : null}
      </MoreOptions>
    </FormCard>
  );
}

/**
 * The title takes the free width of the head, which moves the tags and the remove button to its
 * far end.
 */
const styles = StyleSheet.create({
  all: { gap: 12 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1 },
});
