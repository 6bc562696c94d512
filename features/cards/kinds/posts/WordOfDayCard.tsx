/*
 * Draws a word with its sound, its meaning and an example, one section under another. The word's
 * own section is always there; the others appear only when their text is given, so a bare word
 * leaves just the first section and the footer.
 */
import { StyleSheet, View } from 'react-native';

import { useChatColours } from '@/kit/chat/useChatColours';
import { KitIcon } from '@/kit/icons/KitIcon';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import type { HubBodyProps } from '../../frame/hubBody';
import type { Acted } from '../../kit/actions/footData';
import { HubFooter } from '../../kit/actions/HubFooter';
import { HubKicker } from '../../kit/text/HubHead';
import { HubSection } from '../../kit/text/HubSection';
import { V7Label } from '../../kit/v7/V7Blocks';

/**
 * The optional texts are tested for truth, so null, undefined and an empty string all hide their
 * piece.
 */
export interface WordOfDayData extends Acted {
  kicker?: string | null;
  /**
   * Printed without a check, unlike the optional texts around it.
   */
  word: string;
  /** How it is said. */
  say?: string | null;
  meaning?: string | null;
  /**
   * Shares a section with `meaning`. Either one alone is enough to open that section, and with
   * both this one comes second in the quieter colour.
   */
  hindi?: string | null;
  example?: string | null;
  /**
   * Required even when there is no `example`, but drawn only above one.
   */
  exampleLabel: string;
}

/**
 * The first section is drawn with `rule={false}`; the later ones leave that setting at its
 * default.
 */
export function WordOfDayChannel({ data }: HubBodyProps<WordOfDayData>) {
  const { c } = useTheme();
  const { tintInk } = useChatColours();
  const { kicker, word, say, meaning, hindi, example, exampleLabel, action } = data;
  return (
    <>
      <HubSection rule={false}>
        <HubKicker parts={[kicker]} />
        <ScaledText style={[typeStyle('hero'), { color: c.ink }]}>{word}</ScaledText>
        {say ? (
          <View style={styles.say}>
            <KitIcon name="headphones" size={15} color={tintInk} />
            <ScaledText numberOfLines={1} style={[styles.sound, { color: c.meta }]}>
              {say}
            </ScaledText>
          </View>
        ) : null}
      </HubSection>
      {meaning || hindi ? (
        <HubSection gap={2}>
          {meaning ? <ScaledText style={[typeStyle('row'), { color: c.ink }]}>{meaning}</ScaledText> : null}
          {hindi ? <ScaledText style={[typeStyle('body'), { color: c.meta }]}>{hindi}</ScaledText> : null}
        </HubSection>
      ) : null}
      {example ? (
        <HubSection>
          <V7Label text={exampleLabel} />
          <ScaledText style={[typeStyle('body'), { color: c.ink }]}>{example}</ScaledText>
        </HubSection>
      ) : null}
      <HubFooter action={action} />
    </>
  );
}

/**
 * `flex: 1` gives the sound the width left beside the icon, so a long one is cut at the end of its
 * single line.
 */
const styles = StyleSheet.create({
  say: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  sound: { ...typeStyle('meta'), flex: 1 },
});
