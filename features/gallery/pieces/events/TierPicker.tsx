/*
 * Draws ticket tiers as a labelled radio group whose choice is held by the caller. What a tile
 * shows follows from buyable and from comparing its id with value, and a press goes back through
 * onChange with the tier's id.
 */
import { StyleSheet, View } from 'react-native';

import type { TicketTier } from '@/contract/event';
import { useStrings } from '@/core/locale/useStrings';
import { buyable } from '@/features/events/tiers/tierRules';
import { tierLine, tierPriceWords } from '@/features/events/tiers/tierWords';
import { SelectTile } from '@/kit/choices/SelectTile';
import { Text } from '@/kit/text/Text';

interface TierPickerProps {
  tiers: readonly TicketTier[];
  value: string | null | undefined;
  onChange: (tierId: string) => void;
  title?: string;
}

export function TierPicker({ tiers, value, onChange, title }: TierPickerProps) {
  const strings = useStrings();
  const heading = title ?? strings.events.tiers.pick;
  // A tier that can't be bought stays in the list but is off, has no press handler and isn't
  // marked as selected even when value still holds its id. A blank description is filtered out
  // before the join, so the subtitle doesn't start with a stray dot.
  return (
    <View role="radiogroup" aria-label={heading} style={styles.stack}>
      <Text variant="subheading">{heading}</Text>
      {tiers.map((tier) => (
        <SelectTile
          key={tier.id}
          title={tier.name}
          subtitle={[tier.description?.trim(), tierLine(tier, strings)].filter(Boolean).join(' · ')}
          trailing={tierPriceWords(tier, strings)}
          off={!buyable(tier)}
          selected={buyable(tier) && tier.id === value}
          onPress={buyable(tier) ? () => onChange(tier.id) : undefined}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ stack: { gap: 8 } });
