import { Text } from '../text/Text';
import { font } from '../theme/font';
import { useTheme } from '../theme/useTheme';

/** Parts of a sentence within a text, every other one bold: the second, fourth …, or with `boldEven` the first, third …. */
export function LRuns({ parts, boldEven = false }: { parts: readonly string[]; boldEven?: boolean }) {
  const { c } = useTheme();
  return parts.map((part, at) =>
    (at % 2 === 0) === boldEven ? (
      // eslint-disable-next-line react/no-array-index-key
      <Text key={`${at}`} style={{ fontFamily: font.rn.bold, color: c.ink2 }}>
        {part}
      </Text>
    ) : (
      part
    ),
  );
}
