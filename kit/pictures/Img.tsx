import { createContext, type ReactNode, useContext, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { thumbhashForUrl } from '@/core/images/thumbhashes';
import { type PicturePlaceholder, PictureView, type PictureViewProps } from '@/device/pictures/PictureView';

import { useTheme } from '../theme/useTheme';
import { boxOf, defaultWidth } from './boxOf';
import { pictureSource } from './pictureSource';
import { isSeen, noteSeen } from './seenPictures';

/** Below this, only pictures that were already shown in this run are asked for. */
export const ImgLater = createContext(false);

export interface ImgProps extends Omit<PictureViewProps, 'source' | 'placeholder' | 'style'> {
  uri: string | null | undefined;
  /** The size it is drawn at, in points; the platform sends a picture to match. */
  w?: number;
  h?: number;
  /** More than the same picture has elsewhere, which does not wait for it. */
  finer?: boolean;
  /** A BlurHash, or another placeholder; null for none. */
  placeholder?: string | PicturePlaceholder | null;
  /** Drawn when there is no picture or it fails to load. */
  fallback?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

function placeholderOf(given: ImgProps['placeholder'], uri: string): PicturePlaceholder | null {
  if (typeof given === 'string') return { blurhash: given };
  if (given !== undefined) return given;
  const thumbhash = thumbhashForUrl(uri);
  return thumbhash ? { thumbhash } : null;
}

/** The app's one picture: never larger than it is drawn. */
export function Img({
  uri,
  w,
  h,
  finer,
  placeholder,
  fallback,
  style,
  onDisplay,
  onError,
  ...rest
}: ImgProps) {
  const { c } = useTheme();
  const isLater = useContext(ImgLater);
  const [failed, setFailed] = useState<string | null>(null);
  if (fallback !== undefined && (!uri || uri === failed)) return fallback;
  const box = w || h ? { w, h, finer } : (boxOf(style) ?? { w: defaultWidth() });
  const source = uri ? pictureSource(uri, box) : null;
  const isHeldBack = isLater && source && !isSeen(source.uri);
  return (
    <PictureView
      contentFit="cover"
      recyclingKey={uri}
      {...rest}
      source={isHeldBack ? null : source}
      placeholder={uri ? placeholderOf(placeholder, uri) : null}
      style={[styles.frame, { backgroundColor: c.track }, style as object]}
      onDisplay={() => {
        if (source) noteSeen(source.uri);
        onDisplay?.();
      }}
      onError={() => {
        if (fallback !== undefined && uri) setFailed(uri);
        onError?.();
      }}
    />
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
