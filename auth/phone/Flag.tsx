/*
 * Shows a country's flag in a list row or a phone field. The default country gets a drawing,
 * others get flag letters where the device draws them, and their plain country code where it does
 * not.
 */
import { StyleSheet } from 'react-native';

import { drawsFlags } from '@/device/window/drawsFlags';
import { SvgDrawing } from '@/kit/icons/SvgDrawing';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import { flagOf } from './flagOf';
import { DEFAULT_COUNTRY } from './phoneParts';

/**
 * Each line runs through the centre at 15, 10 from rim to rim, so twelve of them, turned by 15
 * degrees from 0 to 165, make 24 spokes.
 */
const spokes = Array.from(
  { length: 12 },
  (_, at) => `<path d="M15 7.2V12.8" transform="rotate(${at * 15} 15 10)"/>`,
).join('');

const INDIA =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 30 20">' +
  '<path fill="#FF9933" d="M3 0h24a3 3 0 0 1 3 3v3.7H0V3a3 3 0 0 1 3-3z"/>' +
  '<path fill="#FFFFFF" d="M0 6.7h30v6.6H0z"/>' +
  '<path fill="#138808" d="M0 13.3h30V17a3 3 0 0 1-3 3H3a3 3 0 0 1-3-3z"/>' +
  `<g fill="none" stroke="#000080" stroke-width=".35"><circle cx="15" cy="10" r="2.8" stroke-width=".6"/>${spokes}</g></svg>`;

/** The flag that most people see here is drawn. The others are letters, which not every browser turns into flags. */
export function Flag({ country }: { country: string }) {
  const { c } = useTheme();
  if (country === DEFAULT_COUNTRY) return <SvgDrawing document={INDIA} width={24} height={16} />;
  return drawsFlags() ? (
    <Text style={styles.flag}>{flagOf(country)}</Text>
  ) : (
    <Text style={[styles.code, { color: c.meta, backgroundColor: c.track }]}>{country}</Text>
  );
}

/**
 * Drawing, flag and code are all 24 wide, so the names beside them line up whichever is shown.
 */
const styles = StyleSheet.create({
  flag: { width: 24, fontSize: 18, lineHeight: 24 },
  code: {
    width: 24,
    borderRadius: 4,
    overflow: 'hidden',
    textAlign: 'center',
    fontFamily: font.rn.bold,
    fontSize: 10.5,
    lineHeight: 16,
    letterSpacing: 0,
  },
});
