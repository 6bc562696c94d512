/*
 * Shows a picture, or the community's gradient with an optional icon when there is no address for
 * one. HubMedia sizes the box by ratio or by fixed heights, HubPhoto leaves the size to its style,
 * and both lay their children over the same fill.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Grad } from '@/kit/pictures/Grad';
import { Img } from '@/kit/pictures/Img';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { useHubCompact } from '../../frame/hubVariant';
import { useHubGradient } from './useHubGradient';

interface FillProps {
  uri?: string | null;
  icon?: KitIconName;
  /**
   * Falls back to the address. HubPhoto passes the card's id instead, which ties the image view to
   * the item rather than to its file.
   */
  recyclingKey?: string;
}

function Fill({ uri, icon, recyclingKey }: FillProps) {
  const colors = useHubGradient();
  // An empty address counts as missing too, and leads to the gradient.
  if (uri)
    return <Img uri={uri} w={720} recyclingKey={recyclingKey ?? uri} style={StyleSheet.absoluteFill} />;
  return (
    <>
      <Grad colors={colors} angle={135} />
      {icon ? <KitIcon name={icon} size={40} color="#FFFFFF" cut="none" /> : null}
    </>
  );
}

interface HubMediaProps extends FillProps {
  /**
   * Width divided by height: at 1.9 a box 380 wide is 200 high. Unused once a height is given.
   */
  ratio?: number;
  /** In a channel, and in a chat. */
  height?: readonly [number, number];
  children?: ReactNode;
}

/** The picture at the top of a card. */
export function HubMedia({ ratio = 1.9, height, children, ...fill }: HubMediaProps) {
  const compact = useHubCompact();
  return (
    <View style={[styles.box, height ? { height: height[compact ? 1 : 0] } : { aspectRatio: ratio }]}>
      <Fill {...fill} />
      {children}
    </View>
  );
}

interface HubPhotoProps {
  card: { id: string; imageKey?: string | null };
  icon?: KitIconName;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** An item's photo, as large as its style says. */
export const HubPhoto = ({ card, icon, style, children }: HubPhotoProps) => (
  <View style={[styles.box, style]}>
    <Fill uri={publicAssetUrl(card.imageKey)} icon={icon} recyclingKey={card.id} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  box: { width: '100%', alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
