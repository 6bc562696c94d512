/*
 * Sets a screen's title large above its crumb, and hands the same title to usePageName, so that
 * drawing this block can also name the page.
 */
import { View } from 'react-native';

import { Crumb } from './Crumb';
import { titleAccent } from '../layout/titleAccent';
import { useScreenAccentPath } from '../layout/useScreenAccentPath';
import { ScreenTitle } from './ScreenTitle';
import { usePageName } from './usePageName';

interface SubTitleBlockProps {
  title: string;
  subtitle?: string | null;
  /**
   * Wins over the accent that titleAccent works out from the screen's path and the title.
   */
  accent?: string;
}

/** The large title of a stack screen, under its bar. */
export function SubTitleBlock({ title, subtitle, accent }: SubTitleBlockProps) {
  const path = useScreenAccentPath();
  usePageName(title);
  return (
    <View style={{ paddingHorizontal: 16, paddingTop: 2, paddingBottom: 10 }}>
      <ScreenTitle text={title} accent={accent ?? titleAccent(path, title)} size={19} oneLine={false} />
      <Crumb text={subtitle} />
    </View>
  );
}
