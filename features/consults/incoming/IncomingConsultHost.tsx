import { usePathname } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useChosen } from '@/core/communities/useCurrent';
import { useNicheHas } from '@/shell/niche/nicheHub';
import { TAB_ROOTS } from '@/shell/tabs/tabRoutes';

import { IncomingInCommunity } from './IncomingInCommunity';

/** The consult pages that show by themselves who waits: all but lists of what was, and forms. */
const SHOWS_WHO_WAITS = /\/consult(?!\/(history|rates|ratings|report-type|reports|reviews)$)(\/|$)/;

/** Members who wait for a chat with somebody who is elsewhere in the app. */
export function IncomingConsultHost() {
  const path = usePathname();
  const { top } = useSafeAreaInsets();
  const { all, current } = useChosen();
  const has = useNicheHas(current?.niche);
  if (SHOWS_WHO_WAITS.test(path)) return null;
  // The tabs tell of the community that they show.
  const told = TAB_ROOTS.has(path) && has('consult') ? current?.id : null;
  return (
    <View style={[styles.column, { top: top + 12 }]}>
      {all
        .filter(({ role, id }) => role === 'creator' && id !== told)
        .map((community) => (
          <IncomingInCommunity key={community.id} community={community} />
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // Requests in two communities stand one under the other.
  column: {
    position: 'absolute',
    left: 12,
    right: 12,
    zIndex: 41,
    gap: 8,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
});
