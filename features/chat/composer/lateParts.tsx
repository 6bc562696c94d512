import { View } from 'react-native';

import { lazyPart } from '@/core/boot/lazyPart';

export const loadRareParts = () => import('./rareParts');

export const HoldMenu = lazyPart(async () => (await loadRareParts()).HoldMenu);
export const HoldTip = lazyPart(async () => (await loadRareParts()).HoldTip);
export const MicOffCard = lazyPart(async () => (await loadRareParts()).MicOffCard);
export const VoiceRow = lazyPart(
  async () => (await loadRareParts()).VoiceRow,
  ({ height }) => <View style={{ flex: 1, minHeight: height }} />,
);
