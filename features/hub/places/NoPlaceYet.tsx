import { StyleSheet } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { NewMemberSuggestions } from '@/features/home/rows/NewMemberSuggestions';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { Screen } from '@/kit/page/Screen';
import { SubTop } from '@/kit/top/SubTop';
import { NoCommunities } from '@/shell/tabPage/NoCommunities';

/** A place of somebody who is in no community: communities to join. */
export function NoPlaceYet({ onBack }: { onBack: () => void }) {
  const { tabs, five } = useStrings().shell;
  return (
    <Screen
      style={styles.body}
      bar={<SubTop title={tabs.community} line={false} maxWidth={ONE_COLUMN_MAX} onBack={onBack} />}
    >
      <NoCommunities />
      <NewMemberSuggestions title={five.suggested} />
    </Screen>
  );
}

const styles = StyleSheet.create({ body: { paddingTop: 12 } });
