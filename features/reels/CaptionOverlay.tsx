/*
 * Lays the caption for the film's current moment over the picture. `captionPlace` turns the
 * playing time into a short string, and from that the line and the word reached are read back. The
 * look then decides whether the words appear one by one, with the reached one coloured, or all at
 * once.
 */
import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';

import type { CaptionLine, CaptionStyle } from '@/contract/reels';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';

import { captionPlace } from './captionWords';
import type { ReelFilm } from './useReelPlayers';

interface CaptionOverlayProps {
  film: ReelFilm;
  lines: readonly CaptionLine[];
  look: Exclude<CaptionStyle, 'none'>;
}

/** What is said in the film, word by word. Drawn anew only when a word is reached. */
export function CaptionOverlay({ film, lines, look }: CaptionOverlayProps) {
  // A string compares by value, so time updates in the store cause no redraw while the place stays
  // the same. An object built anew here would redraw on each update.
  const place = useStore(film.state, ({ at }) => captionPlace(lines, at));
  if (!place) return null;
  // Both count from 0: "2:1" means the third line and its second word. In `word_by_word`,
  // `slice(0, 2)` then shows two words.
  const [line, reached] = place.split(':').map(Number);
  const words = lines[line!]!.text.split(' ');
  const marks = look === 'bold_pop';
  const shown = look === 'word_by_word' ? words.slice(0, reached! + 1) : words;
  return (
    <View style={styles.place}>
      <Text style={[styles.words, styles[look]]}>
        {shown.map((word, at) => (
          <Text key={`${at} ${word}`} style={{ color: marks && at === reached ? '#FFD54A' : '#FFFFFF' }}>
            {at ? ` ${word}` : word}
          </Text>
        ))}
      </Text>
    </View>
  );
}

/**
 * The look's name is the key into these styles, so a new `CaptionStyle` needs an entry here.
 */
const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    // Clear of the buttons at the film's edge.
    left: 60,
    right: 60,
    top: '56%',
    alignItems: 'center',
    pointerEvents: 'none',
  },
  words: {
    textAlign: 'center',
    color: '#FFFFFF',
    textShadowColor: 'rgba(0,0,0,0.7)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 4,
  },
  bold_pop: { fontFamily: font.rn.extrabold, fontSize: 26, lineHeight: 36 },
  word_by_word: { fontFamily: font.rn.bold, fontSize: 24, lineHeight: 34 },
  subtitle_bar: {
    fontFamily: font.rn.semibold,
    fontSize: 17,
    lineHeight: 26,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 8,
    backgroundColor: 'rgba(0,0,0,0.66)',
  },
  minimal: { fontFamily: font.rn.regular, fontSize: 15, lineHeight: 22 },
});
