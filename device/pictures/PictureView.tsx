import { Image, type ImageStyle } from 'expo-image';
import { Image as PlainImage, type ImageStyle as PlainStyle, type StyleProp } from 'react-native';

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
  /** Can be taken over by `viewPicture`. */
  inShot?: boolean;
  /** Read out in place of the picture; without it the picture is decoration. */
  accessibilityLabel?: string;
  onDisplay?: () => void;
  onError?: () => void;
  style?: StyleProp<ImageStyle>;
}

/** A picture, kept in memory and on disk once it was shown. */
export function PictureView({ accessibilityLabel, inShot, ...props }: PictureViewProps) {
  if (inShot) return <ShotPicture {...props} />;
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

/** The pictures above lie in the graphics memory of the phone, from which no view can be drawn into a file. */
const ShotPicture = ({ source, blurRadius, onDisplay, onError, style }: PictureViewProps) => (
  <PlainImage
    source={source ?? undefined}
    resizeMode="cover"
    blurRadius={blurRadius}
    fadeDuration={0}
    onLoad={onDisplay}
    onError={onError}
    style={style as StyleProp<PlainStyle>}
  />
);

/** Loads a picture before it is shown. Says whether it is there now. */
export const prefetchPicture = ({ uri, headers }: PictureSource): Promise<boolean> =>
  Image.prefetch([uri], { cachePolicy: 'memory-disk', headers }).catch(() => false);
