/*
 * Settles which network a link belongs to and draws that network as a round badge. The kind comes
 * from the link's own field or, failing that, from its address; the badge then looks up glyph and
 * colour in one table. The table is a Record over the kinds, so a new kind does not pass type
 * checking until it has a mark.
 */
import { StyleSheet, View } from 'react-native';

import type { LinkKind, ProfileLink } from '@/contract/profile';
import { FontMark } from '@/kit/marks/FontMark';
import type { FontMarkName } from '@/kit/marks/fontMarks';
import { Grad } from '@/kit/pictures/Grad';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import { kindFromUrl, LINK_KINDS } from './linkKinds';

/** Each network's glyph and colour; a kind without a glyph is drawn as its letter. */
const MARKS: Record<LinkKind, [glyph: FontMarkName | null, colour: string]> = {
  instagram: ['instagram', '#DD2A7B'],
  youtube: ['youtube', '#FF0000'],
  x: [null, '#0D111C'],
  linkedin: ['linkedin', '#0A66C2'],
  whatsapp: ['whatsapp', '#1FA36B'],
  telegram: ['send', '#229ED9'],
  github: ['github', '#24292F'],
  facebook: ['brand-facebook', '#1877F2'],
  threads: ['brand-threads', '#0D111C'],
  pinterest: ['brand-pinterest', '#E60023'],
  tiktok: ['brand-tiktok', '#0D111C'],
  snapchat: ['brand-snapchat', '#FFFC00'],
  website: ['web', '#3B82F6'],
  other: ['link-variant', '#64748B'],
};

/**
 * Kinds whose own colour is close to black. In the dark theme their badge turns white with dark
 * ink, as it would hardly show against a dark page otherwise.
 */
const DARK_BADGES: readonly LinkKind[] = ['x', 'threads', 'tiktok', 'github'];
/**
 * Colour stops of the gradient that is laid over the flat badge colour for this one kind.
 */
const INSTAGRAM = ['#F58529', '#DD2A7B', '#8134AF'];

/** The kind that a stored link is drawn as: an address of a known network gets its mark. */
export function linkKindOf({ kind = 'other', url }: Pick<ProfileLink, 'url'> & Partial<ProfileLink>) {
  // A missing kind counts as 'other', and both that and a kind outside LINK_KINDS are decided by
  // the address. A known stored kind wins without a look at the address.
  return kind !== 'other' && LINK_KINDS.includes(kind) ? kind : kindFromUrl(url);
}

interface LinkMarkProps {
  kind: LinkKind;
  size?: number;
  /**
   * Colour of a 2 px outline. It is drawn as a shadow, so it takes no room in the layout and the
   * badge keeps its size.
   */
  ring?: string;
}

/** A round badge with a network's mark. */
export function LinkMark({ kind, size = 34, ring }: LinkMarkProps) {
  const { isDark } = useTheme();
  const [glyph, colour] = MARKS[kind];
  const inverted = isDark && DARK_BADGES.includes(kind);
  // Snapchat's yellow is too light for white ink, so it gets dark ink in both themes.
  const ink = inverted || kind === 'snapchat' ? '#0D111C' : '#FFFFFF';
  // At the default size of 34 the letter is 17 high on a line of 21, and a glyph would be 19. The
  // letter drawn is a fixed X, which suits the one kind that has no glyph in the table.
  const letter = Math.round(size * 0.5);
  return (
    <View
      style={[
        styles.badge,
        { width: size, height: size, borderRadius: size / 2, backgroundColor: inverted ? '#FFFFFF' : colour },
        ring ? { boxShadow: `0 0 0 2px ${ring}` } : null,
      ]}
    >
      {kind === 'instagram' ? <Grad colors={INSTAGRAM} angle={45} radius={size / 2} /> : null}
      {glyph ? (
        <FontMark name={glyph} size={Math.round(size * 0.55)} color={ink} />
      ) : (
        <Text style={[styles.letter, { color: ink, fontSize: letter, lineHeight: letter + 4 }]}>X</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { alignItems: 'center', justifyContent: 'center', flexShrink: 0, overflow: 'hidden' },
  letter: { fontFamily: font.rn.extrabold, textAlign: 'center', includeFontPadding: false },
});
