/*
 * Draws one line of small text in the theme's `meta` colour, with a gap of 2 below it.
 */
import { Text } from '../../../text/Text';
import { typeStyle } from '../../../text/typeScale';
import { useTheme } from '../../../theme/useTheme';

/** A line over a tab screen's title. */
export function TopOver({ text }: { text: string }) {
  const { c } = useTheme();
  return (
    <Text numberOfLines={1} style={[typeStyle('metaSm'), { color: c.meta, marginBottom: 2 }]}>
      {text}
    </Text>
  );
}
