import { Text } from './Text';
import { font } from '../theme/font';
import { useTheme } from '../theme/useTheme';

interface BoldRunsProps {
  parts: readonly string[];
  /** The first, third … part is bold, instead of the second, fourth … */
  boldEven?: boolean;
  /** Plain parts get no text element of their own. */
  flat?: boolean;
}

/** A note whose parts are plain and bold in turn. */
export function BoldRuns({ parts, boldEven = false, flat = false }: BoldRunsProps) {
  const { c } = useTheme();
  const bold = { fontFamily: font.rn.bold, color: c.ink2 };
  return (
    <Text variant="note" tone="meta">
      {parts.map((part, at) => {
        const isBold = (at % 2 === 0) === boldEven;
        if (flat && !isBold) return part;
        return (
          <Text key={at} variant="note" tone="meta" style={isBold && bold}>
            {part}
          </Text>
        );
      })}
    </Text>
  );
}
