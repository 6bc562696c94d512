import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Img } from '@/kit/pictures/Img';

export const assetContentPath = (assetId: string) => `/v1/uploads/assets/${assetId}/content`;

/** A picture that the platform gives only with the person's token. It covers its parent. */
export const PrivatePhoto = ({ path, style }: { path: string; style?: StyleProp<ViewStyle> }) => (
  <Img uri={path} style={[StyleSheet.absoluteFill, style]} />
);
