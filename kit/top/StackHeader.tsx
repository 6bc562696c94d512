/*
 * Draws a stack screen's header from the options its screen sets: a glow behind, then a bar row
 * and, where the title is plain words, a large title under it. An element from headerLeft takes
 * the place of the back button, and one from headerTitle takes the place of both titles. The
 * measured height goes to the header shift store under the route's key.
 */
import { type NativeStackHeaderProps, useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStrings } from '@/core/locale/useStrings';

import { BarTitle } from './BarTitle';
import { useHeaderShift } from '../layout/headerShift';
import { leaveUnlessAsked } from '../layout/leaveAskers';
import { useOneColumn } from '../layout/windowKind';
import { PageGlow } from '../page/PageGlow';
import { SubTitleBlock } from './SubTitleBlock';
import { useTheme } from '../theme/useTheme';
import { TopButton } from '../buttons/TopButton';

/** The header of every stack screen. */
export function StackHeader({ options, route, navigation, back }: NativeStackHeaderProps) {
  const { c } = useTheme();
  const router = useRouter();
  const { top } = useSafeAreaInsets();
  const column = useOneColumn();
  const { common } = useStrings();
  const { headerTitle, title, headerLeft, headerRight, headerBackVisible } = options;
  const given = { tintColor: c.ink, canGoBack: Boolean(back) };

  // A headerTitle that is a function draws its own title. One that returns null counts as absent,
  // so the plain title is used after all.
  const custom = typeof headerTitle === 'function' ? headerTitle({ ...given, children: title ?? '' }) : null;
  const left = headerLeft?.(given);
  const words = typeof headerTitle === 'string' ? headerTitle : title;
  // With words to show, the bar's own title is left empty so that they don't appear twice. Without
  // any, the bar falls back to the route's name.
  const large = !custom && words;
  const goBack = () => {
    // With no screen to return to, the route is replaced by the tabs instead, through
    // leaveUnlessAsked.
    if (navigation.canGoBack()) navigation.goBack();
    else leaveUnlessAsked(() => router.replace('/(app)/(tabs)' as '/'));
  };
  return (
    <View
      onLayout={({ nativeEvent }) =>
        useHeaderShift.getState().set(route.key, route.name, Math.round(nativeEvent.layout.height))
      }
    >
      <View style={[StyleSheet.absoluteFill, { backgroundColor: c.bgGradient[0] }]}>
        <PageGlow bottom={false} />
      </View>
      <View style={column}>
        <View style={[styles.row, { paddingTop: top }]}>
          {left}
          {!left && headerBackVisible !== false && back ? (
            <TopButton kitIcon="back" label={common.back} onPress={goBack} />
          ) : null}
          {custom ?? <BarTitle title={large ? '' : (words ?? route.name)} />}
          <View style={styles.actions}>{headerRight?.(given)}</View>
        </View>
        {large ? <SubTitleBlock title={large} /> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingHorizontal: 14 },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
