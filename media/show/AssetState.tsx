import { ActivityIndicator } from 'react-native';

import type { Asset } from '@/contract/asset';
import { Icon } from '@/kit/icons/Icon';

/** In the place of an upload that cannot be shown yet, or never will. */
export const AssetState = ({ asset, color }: { asset?: Asset; color: string }) =>
  asset?.status === 'failed' ? (
    <Icon name="alert-triangle" size={20} color={color} />
  ) : (
    <ActivityIndicator color={color} />
  );
