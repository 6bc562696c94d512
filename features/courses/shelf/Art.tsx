import { View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Grad } from '@/kit/pictures/Grad';
import { ART_GRADIENTS, type TileTone } from '@/kit/theme/tileTones';

export interface ArtEntry {
  tone: TileTone;
  icon: KitIconName;
}

export const ART: readonly ArtEntry[] = [
  { tone: 'pink', icon: 'heart' },
  { tone: 'gold', icon: 'clock' },
  { tone: 'teal', icon: 'star' },
  { tone: 'violet', icon: 'book' },
  { tone: 'blue', icon: 'video' },
  { tone: 'orange', icon: 'file' },
];

/** Stands for a course where its cover does not. */
export function Art({ art, size }: { art: ArtEntry; size: number }) {
  const radius = size >= 56 ? 16 : 12;
  return (
    <View style={{ width: size, height: size, alignItems: 'center', justifyContent: 'center' }}>
      <Grad colors={ART_GRADIENTS[art.tone]} radius={radius} />
      <KitIcon name={art.icon} color="#FFFFFF" />
    </View>
  );
}
