import type { ReactNode } from 'react';
import { View } from 'react-native';

import { ScreenTitle } from '../top/ScreenTitle';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

interface LHeadProps {
  title: string;
  /** A word of the title to set off. */
  accent?: string;
  subtitle?: string;
  /** What the page is for. */
  purpose?: string;
  /** The room under it. */
  below?: number;
  children?: ReactNode;
}

/** The head of a page of this family. */
export function LHead({ title, accent, subtitle, purpose, below, children }: LHeadProps) {
  const { c } = useTheme();
  return (
    <View style={{ gap: 8, marginBottom: below || undefined }}>
      <View style={{ gap: 2 }}>
        <ScreenTitle
          text={title}
          size={19}
          oneLine={false}
          accent={accent && title.includes(accent) ? accent : null}
          style={{ marginTop: 0, marginBottom: 0 }}
        />
        {subtitle ? (
          <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
            {subtitle}
          </Text>
        ) : null}
      </View>
      {purpose ? <Text style={[typeStyle('sheetSub'), { color: c.meta }]}>{purpose}</Text> : null}
      {children}
    </View>
  );
}
