/*
 * Shows a screen's title with a line under it, which `useEntryCrumb` works out from the subtitle
 * and which is left out when empty.
 */
import { View } from 'react-native';

import { titleAccent } from './layout/titleAccent';
import { useScreenAccentPath } from './layout/useScreenAccentPath';
import { ScreenTitle } from './ScreenTitle';
import { Text } from './text/Text';
import { typeStyle } from './text/typeScale';
import { useTheme } from './theme/useTheme';
import { useEntryCrumb } from './useEntryCrumb';

interface SubTitleBlockProps {
  title: string;
  subtitle?: string | null;
  /**
   * Without it, the accent is worked out from the screen's path and the title.
   */
  accent?: string;
}

/** The large title of a stack screen, under its bar. */
export function SubTitleBlock({ title, subtitle, accent }: SubTitleBlockProps) {
  const { c } = useTheme();
  const path = useScreenAccentPath();
  // The hook has the last word: its result is drawn, not `subtitle` itself.
  const crumb = useEntryCrumb(subtitle);
  return (
    <View style={{ paddingHorizontal: 16, paddingTop: 2, paddingBottom: 10 }}>
      <ScreenTitle text={title} accent={accent ?? titleAccent(path, title)} size={19} oneLine={false} />
      {crumb ? (
        <Text numberOfLines={1} style={[typeStyle('headerSub'), { color: c.meta }]}>
          {crumb}
        </Text>
      ) : null}
    </View>
  );
}
