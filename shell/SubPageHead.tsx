import { StyleSheet, View } from 'react-native';

import { cleanCrumb } from '@/kit/top/cleanCrumb';
import { titleAccent } from '@/kit/layout/titleAccent';
import { useScreenAccentPath } from '@/kit/layout/useScreenAccentPath';
import { ScreenTitle } from '@/kit/top/ScreenTitle';
import { usePageName } from '@/kit/top/usePageName';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

export interface SubPageHeadProps {
  title: string;
  /** The word of the title that is set apart; found by the page when left out. */
  accent?: string;
  /** Where the page sits: a section, a community, a count. */
  subtitle?: string | null;
  /** What the page is for. */
  purpose?: string | null;
  /** The purpose introduces something to learn. */
  learn?: boolean;
  big?: boolean;
}

/** The title of a sub-page, with where it sits and what it is for. */
export function SubPageHead({ title, accent, subtitle, purpose, learn, big }: SubPageHeadProps) {
  const { c } = useTheme();
  const path = useScreenAccentPath();
  usePageName(title);
  const word = accent ?? titleAccent(path, title);
  const crumb = cleanCrumb(subtitle);
  const below = purpose ? (learn ? 14 : 16) : 18;
  return (
    <View style={[styles.head, { paddingBottom: below }]}>
      <ScreenTitle
        text={title}
        accent={word && title.includes(word) ? word : undefined}
        size={big ? 31 : 19}
        oneLine={false}
        style={{ lineHeight: big ? 36 : 24 }}
      />
      {crumb ? (
        <Text numberOfLines={1} style={[big ? styles.bigCrumb : styles.crumb, { color: c.meta }]}>
          {crumb}
        </Text>
      ) : null}
      {purpose ? (
        <Text style={[styles.purpose, learn && styles.learn, { color: c.meta }]}>{purpose}</Text>
      ) : null}
    </View>
  );
}

const plain = { fontFamily: font.rn.regular, letterSpacing: 0 };

const styles = StyleSheet.create({
  head: { paddingTop: 10, paddingHorizontal: 12 },
  crumb: { ...plain, fontSize: 14, lineHeight: 18, marginTop: 2 },
  bigCrumb: { ...plain, fontSize: 15, lineHeight: 21, marginTop: 7 },
  purpose: { ...plain, fontSize: 14, lineHeight: 20, marginTop: 12 },
  learn: { fontSize: 14.5, marginTop: 10 },
});
