import { View } from 'react-native';

import type { Diet } from '@/contract/structuredPosts';
import { useStrings } from '@/core/locale/useStrings';

const COLOURS: Record<Diet, string> = { veg: '#1E9E4A', egg: '#E0A100', non_veg: '#C0392B' };

export function DietDot({ diet, size = 10 }: { diet: Diet; size?: number }) {
  return (
    <View
      role="img"
      aria-label={useStrings().lightKinds.recipe.diet[diet]}
      style={{ width: size, height: size, borderRadius: size / 2, backgroundColor: COLOURS[diet] }}
    />
  );
}
