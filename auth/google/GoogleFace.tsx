/*
 * Draws the Google button and leaves what a press does to its caller. Its surroundings decide its
 * look: in a card or on a popup it is lower and tinted, elsewhere it is taller and has the sheet
 * colour. While busy, a spinner replaces the mark and the title, and presses are disabled; the
 * label for screen readers stays.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';

import { useInCard, useOnPopup } from '@/kit/contexts';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';
import { rgba } from '@/kit/theme/colour';
import { fs, lh } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';

import { GoogleMark } from './GoogleMark';

export const AUTH_BUTTON_HEIGHT = 54;

interface GoogleFaceProps {
  title: string;
  busy: boolean;
  onPress: () => void;
}

/** The look of the Google button. */
export function GoogleFace({ title, busy, onPress }: GoogleFaceProps) {
  const { c, isDark } = useTheme();
  const inCard = useInCard();
  // Both surroundings count the same: a minimum height of 48 instead of 54, and a tinted
  // background.
  const raised = useOnPopup() || inCard;
  // Only a six-digit hex colour is used for the tint. A theme colour in another form, such as
  // '#fff' or 'rgb(0, 0, 0)', gives way to the fixed blue.
  const hue = /^#[0-9a-f]{6}$/i.test(c.primary) ? c.primary : '#3B82F6';
  return (
    <Press
      role="button"
      feel="none"
      aria-label={title}
      aria-busy={busy}
      disabled={busy}
      onPress={onPress}
      style={({ pressed }) => [
        styles.face,
        { minHeight: raised ? 48 : AUTH_BUTTON_HEIGHT, opacity: pressed ? 0.85 : 1 },
        { backgroundColor: raised ? rgba(hue, isDark ? 0.14 : 0.08) : c.sheet },
      ]}
    >
      {busy ? (
        <ActivityIndicator color={c.ink} />
      ) : (
        <>
          <GoogleMark size={20} />
          <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.title, { color: c.ink }]}>
            {title}
          </Text>
        </>
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  face: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingHorizontal: 16,
    borderRadius: 16,
    borderCurve: 'continuous',
  },
  title: {
    fontFamily: font.rn.bold,
    fontSize: fs.name,
    lineHeight: lh.name,
    letterSpacing: 0,
    flexShrink: 1,
  },
});
