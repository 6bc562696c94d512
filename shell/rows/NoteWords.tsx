/*
 * Draws a text in the meta style, with the runs between double asterisks in bold.
 */
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

/** A note whose **marked words** stand out. */
export function NoteWords({ text }: { text: string }) {
  const { c } = useTheme();
  // 'Bring **warm clothes** too' splits into 'Bring ', 'warm clothes' and ' too': odd places lie
  // between marks. A mark left open makes all after it bold.
  return (
    <Text style={[typeStyle('meta'), { color: c.meta }]}>
      {text.split('**').map((run, at) =>
        at % 2 ? (
          <Text key={at} style={{ fontFamily: font.rn.bold, color: c.ink2 }}>
            {run}
          </Text>
        ) : (
          run
        ),
      )}
    </Text>
  );
}
