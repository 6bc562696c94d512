import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import type { BuySection } from '@/features/hub/buy/BuySection';
import { Card } from '@/kit/cards/Card';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';

interface AddMoreCardProps {
  sections: readonly BuySection[];
  communityName: string;
}

/** The places that the creator has not filled yet. */
export function AddMoreCard({ sections, communityName }: AddMoreCardProps) {
  const { buy } = useStrings().community;
  if (sections.length === 0) return null;
  return (
    <Card>
      <View style={{ gap: 2 }}>
        <Text role="heading" style={typeStyle('cardTitle')}>
          {buy.addMoreTitle(communityName)}
        </Text>
        <Text variant="m">{buy.addMoreLine}</Text>
      </View>
      <ChipRow wrap>
        {sections.map(({ key, label, icon, add, open }) => (
          <Chip key={key} label={label} icon={icon} onPress={add ?? open} />
        ))}
      </ChipRow>
    </Card>
  );
}
