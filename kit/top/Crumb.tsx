import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';
import { useEntryCrumb } from './useEntryCrumb';

/** Where a screen sits, in a line under its title. */
export function Crumb({ text }: { text?: string | null }) {
  const { c } = useTheme();
  const crumb = useEntryCrumb(text);
  return crumb ? (
    <Text numberOfLines={1} style={[typeStyle('headerSub'), { color: c.meta }]}>
      {crumb}
    </Text>
  ) : null;
}
