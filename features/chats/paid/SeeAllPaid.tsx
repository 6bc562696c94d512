import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Hair } from '@/kit/rows/Hair';

export function SeeAllPaid({ n, onPress }: { n: number; onPress: () => void }) {
  const words = useStrings().homeChats;
  return (
    <View style={{ paddingHorizontal: 12, paddingBottom: 8, gap: 12 }}>
      <Hair />
      <Button full variant="mini" height={34} title={words.seeAllPaid(n)} onPress={onPress} />
    </View>
  );
}
