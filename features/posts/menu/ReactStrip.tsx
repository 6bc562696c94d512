import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { pop, tap } from '@/kit/feedback';
import { Press } from '@/kit/press/Press';
import { useTheme } from '@/kit/theme/useTheme';

import { ReactionGlyph } from '../reactions/ReactionGlyph';
import { HEART_RED, REACTIONS } from '../reactions/REACTIONS';

interface ReactStripProps {
  mine: readonly string[];
  onPick: (emoji: string) => void;
}

const PICKED = { light: '#FDE7EA', dark: '#3A1F2A' };

/** The reactions above a post's menu. */
export function ReactStrip({ mine, onPick }: ReactStripProps) {
  const { mode } = useTheme();
  const { feed, postLines, b1068 } = useStrings();
  const names: Record<string, string> = { ...b1068.reactionNames, ...postLines.reactionNames };
  return (
    <View role="group" aria-label={feed.reactTitle} style={styles.strip}>
      {REACTIONS.map(({ emoji, key }) => {
        const isMine = mine.includes(emoji);
        return (
          <Press
            key={key}
            role="button"
            accessibilityLabel={names[key] || key}
            accessibilityState={{ selected: isMine }}
            onPress={() => {
              if (isMine) tap();
              else pop();
              onPick(emoji);
            }}
            style={[styles.slot, isMine && [styles.picked, { backgroundColor: PICKED[mode] }]]}
          >
            <ReactionGlyph emoji={emoji} size={32} />
          </Press>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  slot: { width: 52, height: 52, borderRadius: 26, alignItems: 'center', justifyContent: 'center' },
  picked: { borderWidth: 2, borderColor: HEART_RED },
});
