import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { useAuth } from '@/core/session/useAuth';
import { AlertsBell } from '@/features/alerts/AlertsBell';
import { TAB_BUTTON, TopButton, TopButtonSize } from '@/kit/buttons/TopButton';
import { ONE_COLUMN_MAX, useWideShell } from '@/kit/layout/windowKind';
import { ScreenTitle } from '@/kit/top/ScreenTitle';
import { TabSubtitle } from '@/kit/top/TabTop';
import { useUploadStore } from '@/media/uploads/useUploadStore';
import { WordmarkBar } from '@/shell/tabPage/WordmarkBar';

import { useGreeting } from './useGreeting';
import { WelcomeBackNote } from './WelcomeBackNote';

const loadUploadCard = () => import('@/media/uploads/UploadCard');

export function HomeTopButtons({ plus }: { plus?: () => void }) {
  const { home } = useStrings().shell;
  return (
    <TopButtonSize value={TAB_BUTTON}>
      <AlertsBell />
      {plus ? <TopButton kitIcon="plus" label={home.create} onPress={plus} /> : null}
    </TopButtonSize>
  );
}

function Greeting() {
  const { yourDay } = useStrings();
  const displayName = useAuth((auth) => auth.session?.account.displayName);
  const text = useGreeting(displayName);
  const fit = Math.min(useWindowDimensions().width, ONE_COLUMN_MAX) - 40;
  return (
    <View style={styles.greeting}>
      <ScreenTitle greeting text={text} accent={firstName(displayName) || null} size={30} fit={fit} />
      <TabSubtitle text={yourDay.heresYourDay} />
    </View>
  );
}

function Uploads() {
  const running = useUploadStore((uploads) => uploads.running.length > 0);
  const part = useLoadedPart(running, loadUploadCard);
  return part && running ? (
    <View style={styles.uploads}>
      <part.UploadCard />
    </View>
  ) : null;
}

/** The top of every home. */
export function HomeTop({ plus, bare = false }: { plus?: () => void; bare?: boolean }) {
  const besideGreeting = useWideShell() && !bare;
  return (
    <View>
      <View style={besideGreeting ? styles.corner : styles.bar}>
        <WordmarkBar right={<HomeTopButtons plus={plus} />} />
      </View>
      {bare ? null : (
        <>
          <Greeting />
          <WelcomeBackNote />
          <Uploads />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  /** The name and the buttons stand where the page's own edges are. */
  bar: { marginLeft: -20, marginRight: -8 },
  /** Without the wordmark, the buttons need no row of their own. */
  corner: { position: 'absolute', top: 12, right: -8, zIndex: 1 },
  greeting: { marginTop: 12, marginBottom: 20 },
  uploads: { marginBottom: 16 },
});
