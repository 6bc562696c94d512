import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { AnyIcon } from '@/kit/icons/AnyIcon';
import type { IconName } from '@/kit/icons/glyphNames';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Grad } from '@/kit/pictures/Grad';
import { Img } from '@/kit/pictures/Img';
import { mix } from '@/kit/theme/colour';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { useAsset } from '@/media/assets/useAsset';

import { artColor } from './productLook';

interface ProductImageProps {
  /** A stored picture, or a web address. */
  assetId?: string | null;
  /** Picks the colour of the art that stands in for a picture. */
  seed?: string;
  /** One of three ways to size the box. */
  size?: number;
  fill?: boolean;
  ratio?: number;
  /** The width at which the picture is asked for. */
  w?: number;
  square?: boolean;
  /** The picture alone: what lies under it stays in sight until it is there. */
  bare?: boolean;
  thumb?: boolean;
  contain?: boolean;
  /** A soft ground that fills its box, whatever its shape. */
  blurred?: boolean;
  kitIcon?: KitIconName;
  icon?: IconName;
}

function usePicture(source: string) {
  const isAddress = /^https?:\/\//i.test(source);
  const { data: asset, isLoading } = useAsset(isAddress ? '' : source);
  if (isAddress) return { uri: source, waits: false };
  const uri = asset?.status === 'ready' ? asset.downloadUrl : undefined;
  return { uri, thumbhash: asset?.thumbhash, waits: isLoading };
}

export const ProductImage = memo(function ProductImage(props: ProductImageProps) {
  const { assetId, seed, size, fill, ratio = 1, w, square, bare, thumb, contain, kitIcon, icon } = props;
  const { c } = useTheme();
  const { uri, thumbhash, waits } = usePicture(assetId ?? '');
  const small = thumb || (size !== undefined && size <= 64);
  const colour = artColor(seed);
  const art = bare ? null : (
    <View style={styles.art}>
      {colour ? <Grad colors={[mix(colour, '#FFFFFF', 0.22), colour]} /> : null}
      <AnyIcon name={kitIcon ?? icon ?? 'bag'} size={small ? 20 : 40} color={colour ? '#FFFFFF' : c.ink3} />
    </View>
  );
  const own = size ? { width: size, height: size } : { width: '100%' as const, aspectRatio: ratio };
  return (
    <View
      aria-hidden
      style={[
        styles.box,
        fill ? StyleSheet.absoluteFill : own,
        !square && { borderRadius: small ? radius.inner : radius.md },
        !bare && { backgroundColor: c.inset },
      ]}
    >
      {uri ? (
        <Img
          uri={uri}
          w={w ?? size ?? (thumb ? 96 : 384)}
          placeholder={bare || contain ? undefined : thumbhash}
          contentFit={props.blurred ? 'fill' : contain ? 'contain' : 'cover'}
          blurRadius={props.blurred ? 24 : undefined}
          recyclingKey={assetId ?? undefined}
          fallback={art}
          style={props.blurred ? styles.blurred : styles.picture}
        />
      ) : null}
      {uri || waits ? null : art}
    </View>
  );
});

const styles = StyleSheet.create({
  box: { overflow: 'hidden', flexShrink: 0, borderCurve: 'continuous' },
  art: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  picture: { position: 'absolute', inset: 0, backgroundColor: 'transparent' },
  // Its soft edges lie outside.
  blurred: { position: 'absolute', inset: -48, backgroundColor: 'transparent' },
});
