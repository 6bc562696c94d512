/*
 * Shows a voice note as a round play button, a line that fills up and a time. `useReadyAsset`
 * gives the address of the sound, and `useVoice` plays it and tells the place and the length that
 * the rest is drawn from. The button waits for the address, while the line waits for a length.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { useReadyAsset } from '../assets/useReadyAsset';
import { AssetState } from './AssetState';
import { lengthText } from './lengthText';
import { useVoice } from './useVoice';

interface AssetAudioProps {
  assetId: string;
  durationSeconds?: number | null;
  /** In a message of one's own. */
  onAccent?: boolean;
  /** "inset": on a sunk surface. */
  on?: 'inset';
}

/** A voice note: play, pause, and a press on its line to hear a part again. */
export function AssetAudio({ assetId, durationSeconds, onAccent = false, on }: AssetAudioProps) {
  const { c } = useTheme();
  const { play, pause } = useStrings().chatMedia;
  const { asset, url } = useReadyAsset(assetId);
  const voice = useVoice(assetId, url);
  // Zero until the line is laid out. A press is turned into a time by its share of this width: 30
  // of 120 points in a note of 60 seconds seeks to 15.
  const [lineWidth, setLineWidth] = useState(0);
  // Where the finger came down: a browser's click does not tell its place on the line.
  const pressedAt = useRef(0);
  // The player's own length wins once it is known. Until then its 0 falls through to the length
  // passed in, then to the asset's, and 0 means that none is known.
  const length = voice.length || (durationSeconds ?? asset?.durationSeconds ?? 0);
  // A length passed in may be shorter than the sound, so the share stops at 1 and the fill does
  // not run past the line. Without a length there is no division by zero.
  const share = length ? Math.min(1, voice.at / length) : 0;
  // On the accent colour everything is white and only the sign in the disc takes the accent.
  // Elsewhere the disc is coloured, and a sunk surface gets another colour for the track.
  const look = onAccent
    ? {
        disc: '#FFFFFF',
        sign: c.primarySolid,
        fill: '#FFFFFF',
        track: 'rgba(255,255,255,0.34)',
        ink: '#FFFFFF',
      }
    : {
        disc: c.primarySolid,
        sign: '#FFFFFF',
        fill: c.primary,
        track: on === 'inset' ? c.rule : c.track,
        ink: c.meta,
      };
  // The time shows the place once that is past zero, else the whole length, and nothing when both
  // are zero. The line is kept out of the tab order, so the keyboard reaches the button alone.
  return (
    <View style={styles.row}>
      <Press
        role="button"
        aria-label={voice.isPlaying ? pause : play}
        disabled={!url}
        hitSlop={4}
        onPress={voice.toggle}
        style={[styles.disc, { backgroundColor: look.disc }]}
      >
        {url ? (
          <KitIcon name={voice.isPlaying ? 'pause' : 'playfill'} size="s" color={look.sign} />
        ) : (
          <AssetState asset={asset} color={look.sign} />
        )}
      </Press>
      <Press
        feel="none"
        tabIndex={-1}
        disabled={!length}
        onLayout={({ nativeEvent }) => setLineWidth(nativeEvent.layout.width)}
        onPressIn={({ nativeEvent }) => (pressedAt.current = nativeEvent.locationX)}
        onPress={() => voice.seek((pressedAt.current / lineWidth) * length)}
        style={styles.line}
      >
        <View style={[styles.bar, { backgroundColor: look.track }]}>
          <View style={[styles.bar, { width: `${share * 100}%`, backgroundColor: look.fill }]} />
        </View>
      </Press>
      <Text style={[typeStyle('metaSm'), styles.time, { color: look.ink }]}>
        {voice.at || length ? lengthText(voice.at || length) : null}
      </Text>
    </View>
  );
}

/**
 * The bars let touches through, so a press is measured from the line around them. At 40 high the
 * line is far easier to hit than its bar of 4, and figures of equal width keep the time from
 * jumping.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, width: 240, maxWidth: '100%' },
  disc: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  line: { flex: 1, height: 40, justifyContent: 'center' },
  bar: { height: 4, borderRadius: 2, pointerEvents: 'none' },
  time: { minWidth: 30, textAlign: 'right', fontVariant: ['tabular-nums'] },
});
