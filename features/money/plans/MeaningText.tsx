import { useStrings } from '@/core/locale/useStrings';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** The pieces of a text, cut before and after each of the words. */
const cutAt = (text: string, words: readonly string[]) =>
  words.reduce(
    (pieces, word) =>
      pieces.flatMap((piece) =>
        words.includes(piece)
          ? [piece]
          : piece.split(word).flatMap((rest, at) => (at ? [word, rest] : [rest])),
      ),
    [text],
  );

/** What a failed payment and the days of grace mean. */
export function MeaningText({ days }: { days: number }) {
  const { c } = useTheme();
  const { meaning, graceWord, failedWord } = useStrings().manageTab.plans;
  const words = [graceWord, failedWord];
  return (
    <Text style={[typeStyle('meta'), { color: c.meta }]}>
      {cutAt(meaning(days), words).map((piece, at) =>
        words.includes(piece) ? (
          <Text key={at} weight="bold" style={{ color: c.ink2 }}>
            {piece}
          </Text>
        ) : (
          piece
        ),
      )}
    </Text>
  );
}
