/*
 * Puts the content of an invite into an `ActionScreen` and chooses what stands on top. A window
 * gets a bar with a close button, a page with history gets a back button, and a page opened
 * without history gets `WayInTop` with the `route`. On a page the navigator's own header is
 * switched off, so that it does not stand above these.
 */
import { Stack, useCanGoBack, useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { KitIcon } from '@/kit/icons/KitIcon';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { Press } from '@/kit/press/Press';
import { SubTop } from '@/kit/top/SubTop';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { goBack } from '@/shell/goBack';

import { WayInTop } from '../items/WayInTop';

interface JoinFrameProps {
  framed: boolean;
  /**
   * Goes with `framed`: the close button of the window has no other action, and a page does not
   * use it.
   */
  onClose?: () => void;
  /** The page's main button. */
  bar?: ReactNode;
  /** Where the app shows the same; for people who come by a link. */
  route?: string;
  children: ReactNode;
}

/** The frame of an invite: a page of its own, or what a window over another page shows. */
export function JoinFrame({ framed, onClose, bar, route = '/', children }: JoinFrameProps) {
  const router = useRouter();
  const canGoBack = useCanGoBack();
  const { beforeYouJoin } = useStrings().shell.join;
  // `framed` is tested first, because a window may lie over a page that has history, and its
  // button must close the window rather than go back.
  const top = framed ? (
    <WindowBar title={beforeYouJoin} onClose={onClose} />
  ) : canGoBack ? (
    <SubTop maxWidth={ONE_COLUMN_MAX} title={beforeYouJoin} onBack={() => goBack(router, '/')} />
  ) : null;
  return (
    <>
      {framed ? null : <Stack.Screen options={{ headerShown: false }} />}
      <ActionScreen top={top} bar={bar} style={styles.body}>
        {top ? null : <WayInTop route={route} />}
        {children}
      </ActionScreen>
    </>
  );
}

/**
 * The icon has no words of its own, so the button carries the text for cancel as its label for
 * screen readers.
 */
function WindowBar({ title, onClose }: { title: string; onClose?: () => void }) {
  const { c } = useTheme();
  const { cancel } = useStrings().common;
  return (
    <View style={styles.bar}>
      <Press role="button" aria-label={cancel} feel="round" onPress={onClose} style={styles.close}>
        <KitIcon name="x" size={22} color={c.ink} />
      </Press>
      <Text role="heading" numberOfLines={1} style={[typeStyle('heading'), styles.title]}>
        {title}
      </Text>
    </View>
  );
}

/**
 * The close button is 44 high in a bar of 56, which leaves 6 above and below it.
 */
const styles = StyleSheet.create({
  body: { gap: 16, paddingTop: 14 },
  bar: { height: 56, flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 8 },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1 },
});
