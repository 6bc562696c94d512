/*
 * Shows the small marks and coloured icons in three blocks: font marks with badges, icons by hue,
 * and reactions. It holds no state. Marks and hues are listed from the kit's own tables, so an
 * entry added there appears here without a change, while the reactions are a list kept here.
 */
import { StyleSheet, View } from 'react-native';

import { BackDisc } from '../../buttons/BackDisc';
import { PlainIconsContext } from '../../contexts';
import { DuoIcon } from '../pieces/icons/DuoIcon';
import { DUO_HUES, type DuoHue } from '../../icons/duo';
import { FontMark } from '../../marks/FontMark';
import { IconTile } from '../../icons/IconTile';
import { FONT_MARKS, type FontMarkName } from '../../marks/fontMarks';
import { ReactionDot } from '../../marks/ReactionDot';
import { RichIcon } from '../../icons/RichIcon';
import { VerifiedBadge } from '../../people/VerifiedBadge';
import type { GallerySection } from '../GallerySection';
import { Sample } from '../Sample';

/**
 * Object.keys is typed as plain strings, so the cast brings the hue names back. It holds as long
 * as the table has no keys beyond that type.
 */
const hues = Object.keys(DUO_HUES) as DuoHue[];
const marks = Object.keys(FONT_MARKS) as FontMarkName[];
const emojis = ['❤️', '🙏', '😊', '⭐', '🔥', '👍', '💡'];

/**
 * The styles are declared further down, which works because this function runs only on render,
 * after the module has finished loading. The hues are walked twice in one parent; the keys don't
 * clash, as each mapped array has its own key scope. The log-out tile appears outside and inside
 * the provider, so the plain form can be compared with the usual one.
 */
const Samples = () => (
  <>
    <Sample label="Marks" style={styles.block}>
      <View style={styles.line}>
        {marks.map((name) => (
          <FontMark key={name} name={name} accessibilityLabel={name} />
        ))}
        <VerifiedBadge />
        <VerifiedBadge size={18} />
        <BackDisc />
      </View>
    </Sample>
    <Sample label="Hues" style={styles.block}>
      <View style={styles.line}>
        {hues.map((hue) => (
          <RichIcon key={hue} icon="star" hue={hue} />
        ))}
        <RichIcon icon="link" glyph="instagram" size={46} />
        {hues.map((hue) => (
          <DuoIcon key={hue} icon="star" hue={hue} />
        ))}
        <IconTile icon="log-out" tone="danger" />
        <PlainIconsContext.Provider value>
          <IconTile icon="log-out" tone="danger" />
          <IconTile icon="settings" />
        </PlainIconsContext.Provider>
      </View>
    </Sample>
    <Sample label="Reactions" style={styles.block}>
      <View style={styles.line}>
        {emojis.map((emoji) => (
          <ReactionDot key={emoji} emoji={emoji} size={24} />
        ))}
      </View>
    </Sample>
  </>
);

const styles = StyleSheet.create({
  block: { gap: 12 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
});

export const section: GallerySection = { title: 'Icon marks', Samples };
