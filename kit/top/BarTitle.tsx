import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Crumb } from './Crumb';
import { usePageName } from './usePageName';
import { Text } from '../text/Text';
import { useRowLines } from '../text/textSize';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

interface BarTitleProps {
  title?: string;
  /** What the browser's tab is called, where the title names the section alone. */
  pageName?: string;
  subtitle?: string | null;
  /** Behind the title, on its line. */
  tag?: ReactNode;
}

/** The title of a top bar and where the screen sits. */
export function BarTitle({ title, pageName = title, subtitle, tag }: BarTitleProps) {
  const { c } = useTheme();
  const lines = useRowLines();
  usePageName(pageName);
  return (
    <View style={{ flex: 1, minWidth: 0, justifyContent: 'center' }}>
      {title ? (
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
          <Text
            role="heading"
            numberOfLines={lines}
            style={[typeStyle('header'), { color: c.ink, flexShrink: 1 }]}
          >
            {title}
          </Text>
          {tag}
        </View>
      ) : title === '' ? (
        // It is on its way: what stands below it keeps its place.
        <Text aria-hidden style={typeStyle('header')}>
          {'\u00A0'}
        </Text>
      ) : null}
      <Crumb text={subtitle} />
    </View>
  );
}
