/*
 * Shows a picture by its address, with a spinner and a word until it is displayed, and the
 * fallback if it fails. The outcome is kept per address, so switching back to a picture already
 * shown brings neither the spinner nor a second fade.
 */
import { type ReactNode, useState } from 'react';
import { ActivityIndicator, Animated, StyleSheet, View } from 'react-native';

import { Img } from '@/kit/pictures/Img';
import { nativeDriver } from '@/kit/motion/nativeDriver';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

const FADE_MS = 120;

type Fate = 'ok' | 'bad';

interface CardPictureProps {
  /**
   * While this is null nothing is loaded and the spinner stays.
   */
  uri: string | null;
  width: number;
  making: string;
  contentFit?: 'cover' | 'contain';
  /** Drawn when the picture does not come. */
  fallback: ReactNode;
  onShown?: () => void;
}

/** A share card within its box: a word while it is drawn, then the picture. Remembers each one it showed. */
export function CardPicture({
  uri,
  width,
  making,
  contentFit = 'cover',
  fallback,
  onShown,
}: CardPictureProps) {
  const { c } = useTheme();
  // An address without an entry is still loading. A 'bad' one stays bad as long as this component
  // is mounted, but another address gets its own try.
  const [fates, setFates] = useState<Readonly<Partial<Record<string, Fate>>>>({});
  // Made once by the initializer, so that redraws keep the same running animation.
  const [opacity] = useState(() => new Animated.Value(0));
  const fate = uri ? fates[uri] : undefined;
  if (fate === 'bad') return fallback;
  const settle = (next: Fate) => {
    // The first outcome of an address stands; a repeated display event must not start the fade
    // again.
    if (!uri || fates[uri]) return;
    setFates((known) => ({ ...known, [uri]: next }));
    opacity.setValue(0);
    Animated.timing(opacity, { toValue: 1, duration: FADE_MS, useNativeDriver: nativeDriver }).start();
  };
  return (
    <>
      {uri ? (
        <Animated.View style={[StyleSheet.absoluteFill, { opacity: fate ? opacity : 0 }]}>
          <Img
            uri={uri}
            w={width}
            contentFit={contentFit}
            style={styles.picture}
            onDisplay={() => {
              // Unlike settle, onShown runs at each display, so its owner must bear repeated
              // calls.
              settle('ok');
              onShown?.();
            }}
            onError={() => settle('bad')}
          />
        </Animated.View>
      ) : null}
      {fate ? null : (
        <View style={styles.wait}>
          <ActivityIndicator color={c.primary} />
          <Text numberOfLines={2} style={[typeStyle('caption'), styles.making, { color: c.meta }]}>
            {making}
          </Text>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  picture: { ...StyleSheet.absoluteFill, backgroundColor: 'transparent' },
  wait: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 8 },
  making: { textAlign: 'center' },
});
