import { Image, type ImageStyle } from 'expo-image';
import type { StyleProp } from 'react-native';

export interface PictureSource {
  uri: string;
  headers?: Record<string, string>;
}

/** What stands in a picture's place until it has loaded. */
export type PicturePlaceholder = { thumbhash: string } | { blurhash: string } | { uri: string };

export interface PictureViewProps {
  source: PictureSource | null;
  placeholder?: PicturePlaceholder | null;
  contentFit?: 'cover' | 'contain' | 'fill';
  /** Names the picture for lists that use their rows again. */
  recyclingKey?: string | null;
  blurRadius?: number;
  /** Read out in place of the picture; without it the picture is decoration. */
  accessibilityLabel?: string;
  onDisplay?: () => void;
  onError?: () => void;
  style?: StyleProp<ImageStyle>;
}

/** A picture, kept in memory and on disk once it was shown. */
export function PictureView({ accessibilityLabel, ...props }: PictureViewProps) {
  return (
    <Image
      {...props}
      accessible={!!accessibilityLabel}
      accessibilityLabel={accessibilityLabel}
      placeholderContentFit="cover"
      cachePolicy="memory-disk"
      transition={null}
    />
  );
}

/** Loads a picture before it is shown. Says whether it is there now. */
export const prefetchPicture = ({ uri, headers }: PictureSource): Promise<boolean> =>
  Image.prefetch([uri], { cachePolicy: 'memory-disk', headers }).catch(() => false);
