import type { Ref } from 'react';
import { type TextInstance, View } from 'react-native';

import { ScreenTitle } from '@/kit/top/ScreenTitle';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';

import { useAuthColours } from './authColours';
import { useInWideAuth } from './wideAuth';

interface AuthHeadingProps {
  title: string;
  /** One word of the title; ignored where the title does not have it. */
  accent?: string;
  /** What the page is for. */
  purpose?: string;
  /** The title itself. */
  ref?: Ref<TextInstance>;
}

/** The title of a page on the way in. */
export function AuthHeading({ title, accent, purpose, ref }: AuthHeadingProps) {
  const wide = useInWideAuth();
  const { muted } = useAuthColours();
  const size = wide ? { fontSize: 17, lineHeight: 25 } : { fontSize: 16, lineHeight: 23 };
  return (
    <View style={{ gap: wide ? 12 : 8 }}>
      <ScreenTitle
        ref={ref}
        text={title}
        accent={accent && title.includes(accent) ? accent : undefined}
        oneLine={false}
        size={wide ? 38 : 34}
        style={{ lineHeight: wide ? 46 : 42 }}
      />
      {purpose ? (
        <Text style={[{ fontFamily: font.rn.regular, letterSpacing: 0, color: muted }, size]}>{purpose}</Text>
      ) : null}
    </View>
  );
}
