import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { VideoSurface } from '@/device/sound/VideoSurface';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { lengthText } from '@/media/show/lengthText';

import { CloseDot } from './CloseDot';
import { UploadRing } from './UploadRing';

interface MediaTileProps {
  uri: string;
  name: string;
  isVideo: boolean;
  durationSeconds?: number;
  /** While it is on its way. */
  pct?: number;
  error?: string;
  /** On a form's page instead of above a chat's field. */
  large?: boolean;
  onRetry?: () => void;
  onClose: () => void;
}

export const tileSide = (large: boolean) => (large ? 96 : 64);

/** A photo or a film that goes out with the next message. A press on one that failed tries again. */
export function MediaTile(props: MediaTileProps) {
  const { uri, name, isVideo, durationSeconds, pct, error, large = false, onRetry, onClose } = props;
  const side = tileSide(large);
  const { c } = useTheme();
  const { chatMedia, forms } = useStrings();
  return (
    <View style={{ width: side, height: side }}>
      <Press
        role={onRetry ? 'button' : 'img'}
        feel={onRetry ? 'control' : 'none'}
        aria-label={error ? `${name}: ${error} ${forms.photos.retry}` : name}
        disabled={!onRetry}
        onPress={onRetry}
        style={styles.picture}
      >
        {isVideo && uri ? (
          <VideoSurface url={uri} controls={false} style={styles.film} />
        ) : (
          <Img uri={uri} w={side} h={side} style={styles.film} />
        )}
        {error ? (
          <View style={[StyleSheet.absoluteFill, styles.failed]}>
            <View style={[styles.mark, { backgroundColor: c.danger }]}>
              <Text allowFontScaling={false} style={styles.sign}>
                !
              </Text>
            </View>
          </View>
        ) : null}
        {isVideo && durationSeconds ? (
          <Text allowFontScaling={false} style={styles.length}>
            {lengthText(durationSeconds)}
          </Text>
        ) : null}
      </Press>
      {pct === undefined ? null : <UploadRing pct={pct} />}
      <CloseDot inside={large} label={chatMedia.removeFailed(name)} onPress={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  picture: {
    flex: 1,
    overflow: 'hidden',
    borderRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: '#0D111C',
  },
  film: { width: '100%', height: '100%' },
  failed: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.45)' },
  mark: { width: 26, height: 26, borderRadius: 13, alignItems: 'center', justifyContent: 'center' },
  sign: { color: '#FFFFFF', fontFamily: font.rn.bold, fontSize: 15, lineHeight: 20 },
  length: {
    ...typeStyle('caption'),
    position: 'absolute',
    left: 6,
    bottom: 4,
    color: '#FFFFFF',
    fontFamily: font.rn.bold,
  },
});
