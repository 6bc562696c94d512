import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

/** A line of small print whose pointers to the Me tab stand out. */
export function NoteWords({ text }: { text: string }) {
  const { c } = useTheme();
  return (
    <Text variant="m">
      {text.split(/(Me › [A-Za-z]+)/).map((run, at) =>
        at % 2 === 0 ? (
          run
        ) : (
          <Text key={at} variant="m" weight="bold" style={{ color: c.ink2 }}>
            {run}
          </Text>
        ),
      )}
    </Text>
  );
}
