import { type Href, useRouter } from 'expo-router';
import { createContext, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { Screen } from '@/kit/page/Screen';
import { SubTop } from '@/kit/top/SubTop';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { goBack } from './goBack';
import { SubPageHead, type SubPageHeadProps } from './SubPageHead';

/** True in the body of a sub-page, which scrolls as a whole; null elsewhere. */
export const SubPageScrollContext = createContext<true | null>(null);

/** What a page is for, where its title stands in the bar. */
function PurposeOnly({ purpose }: { purpose?: string | null }) {
  const { c } = useTheme();
  if (!purpose) return <View style={styles.space} />;
  return <Text style={[styles.purpose, { color: c.meta }]}>{purpose}</Text>;
}

interface SubPageProps extends SubPageHeadProps {
  /** Where the page leaves to when nothing lies behind it. */
  fallback?: Href;
  children?: ReactNode;
}

/** A longer title gets lines of its own: in the bar its end would be cut off. */
const FITS_IN_BAR = 24;

/** The frame of a plain page below a tab or a menu. */
export function SubPage({ fallback, children, ...head }: SubPageProps) {
  const router = useRouter();
  const { title, subtitle, purpose } = head;
  const inBar = title.length <= FITS_IN_BAR && !head.big;
  return (
    <Screen
      bar={
        <SubTop
          {...(inBar && { title, subtitle })}
          line={false}
          maxWidth={ONE_COLUMN_MAX}
          onBack={() => goBack(router, fallback)}
        />
      }
    >
      {inBar ? <PurposeOnly purpose={purpose} /> : <SubPageHead {...head} />}
      <SubPageScrollContext value>{children}</SubPageScrollContext>
    </Screen>
  );
}

const styles = StyleSheet.create({
  space: { height: 16 },
  purpose: { ...typeStyle('body'), marginHorizontal: 12, marginTop: 14, marginBottom: 16 },
});
