/*
 * Draws a small calendar leaf, a coloured band with the month above the day's number. Both parts
 * are read from one ISO date, but a word or number from the caller goes first, each by itself. A
 * part with neither stays blank while the leaf keeps its width and least height.
 */
import { StyleSheet, View } from 'react-native';

import { dateOf } from '@/core/format/shortDate';
import { useLocale } from '@/core/locale/useLocale';

import { useSelectedColour } from '../theme/useSelectedColour';
import { Text } from '../text/Text';
import { font } from '../theme/font';
import { useTheme } from '../theme/useTheme';

export const CALENDAR_DATE_WIDTH = 46;

interface CalendarDateProps {
  iso?: string | null;
  /** In the month's place. */
  word?: string;
  /** In the day's place. */
  num?: number | string;
  /**
   * Paints the band in a fixed orange-red instead of the selected colour.
   */
  urgent?: boolean;
}

/** Hindi months are short already, and a cut would fall within a letter. */
function monthOf(date: Date, hindi: boolean) {
  // Some locale data put a full stop behind a short month; it goes before the cut, so that it does
  // not use up one of the four letters.
  const month = date.toLocaleDateString(hindi ? 'hi-IN' : 'en-IN', { month: 'short' }).replace('.', '');
  return hindi ? month : month.slice(0, 4);
}

/** A day as a leaf of a calendar. */
export function CalendarDate({ iso, word, num, urgent = false }: CalendarDateProps) {
  const { c, isDark } = useTheme();
  const hindi = useLocale() === 'hi';
  const band = useSelectedColour();
  const read = iso ? dateOf(iso) : null;
  // A Date whose time is NaN counts as no date. Otherwise an English band would read "INVA", cut
  // from "Invalid Date", and the day would read NaN.
  const date = read && !Number.isNaN(read.getTime()) ? read : null;
  return (
    <View accessible={false} style={[styles.leaf, { backgroundColor: isDark ? c.inset : '#F2F3F6' }]}>
      <View style={[styles.band, { backgroundColor: urgent ? '#E8481C' : band }]}>
        <Text numberOfLines={1} allowFontScaling={false} style={styles.word}>
          {(word ?? (date ? monthOf(date, hindi) : '')).toUpperCase()}
        </Text>
      </View>
      <Text numberOfLines={1} style={[styles.day, { color: c.ink }]}>
        {num ?? date?.getDate() ?? ''}
      </Text>
    </View>
  );
}

/**
 * The word's line is exactly as high as its band, 17, and its font scaling is switched off above,
 * so larger system text cannot push it out of the band. Change the two heights together.
 */
const styles = StyleSheet.create({
  leaf: {
    minHeight: 45,
    width: CALENDAR_DATE_WIDTH,
    borderRadius: 12,
    borderCurve: 'continuous',
    overflow: 'hidden',
    flexShrink: 0,
  },
  band: { height: 17, alignItems: 'center', justifyContent: 'center' },
  word: { fontFamily: font.rn.bold, fontSize: 9.5, lineHeight: 17, letterSpacing: 0.57, color: '#FFFFFF' },
  day: {
    fontFamily: font.rn.display,
    fontSize: 19,
    lineHeight: 28,
    letterSpacing: 0,
    textAlign: 'center',
  },
});
