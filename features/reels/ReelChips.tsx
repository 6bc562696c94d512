import { ScrollView } from 'react-native';

import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { useWideKind } from '@/kit/layout/windowKind';
import { hasSidewaysBar, sidewaysBar } from '@/kit/layout/sidewaysBar';
import { pageX } from '@/kit/theme/sizes';

export interface ReelChipsProps {
  /** The first, without an id, stands for all communities. */
  chips: readonly { id?: string; label: string }[];
  chip?: string;
  onChip: (id?: string) => void;
  /** Over a film. */
  glass?: boolean;
}

/** Whose reels are shown. */
export function ReelChips({ chips, chip, onChip, glass = false }: ReelChipsProps) {
  const isColumn = useWideKind() === 'tablet';
  const drawn = chips.map(({ id, label }) => (
    <Chip
      key={id ?? 'for-you'}
      label={label}
      selected={id === chip}
      maxWidth={glass && isColumn ? '100%' : undefined}
      rest={glass ? { fill: 'rgba(13,17,28,0.5)', ink: '#FFFFFF' } : undefined}
      onPress={() => onChip(id)}
    />
  ));
  if (!glass) return <ChipRow bleed={pageX}>{drawn}</ChipRow>;
  if (isColumn)
    return (
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={{ flexGrow: 0 }}
        contentContainerStyle={{ alignItems: 'flex-end', gap: 8 }}
      >
        {drawn}
      </ScrollView>
    );
  // The usual row ends in a fade to the page's colour; here a film lies behind.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={hasSidewaysBar}
      style={[{ flexGrow: 0, marginHorizontal: -pageX }, sidewaysBar]}
      contentContainerStyle={{ gap: 8, paddingHorizontal: pageX }}
    >
      {drawn}
    </ScrollView>
  );
}
