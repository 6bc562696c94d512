import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { planQuery } from '@/core/queries/me';
import { KindCircle } from '@/kit/icons/KindCircle';
import { Tag } from '@/kit/marks/Tag';
import { Hair } from '@/kit/rows/Hair';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** Leads to the replies that AI drafts for the members who wait. */
export function DraftsRow({ n, first, onPress }: { n: number; first: boolean; onPress: () => void }) {
  const { c } = useTheme();
  const { aiA0, shell } = useStrings();
  const plan = useQuery(planQuery()).data?.plan ?? 'free';
  return (
    <>
      {first ? null : <Hair inset={62} />}
      <Row
        chevron
        wrap
        leading={<KindCircle icon="sparkle" size={36} hue={c.primary} />}
        title={
          <View style={styles.line}>
            <Text style={[styles.title, { color: c.ink }]}>{shell.chats.aiDrafts}</Text>
            <Tag tone="gold" label={aiA0.states.proTag} />
          </View>
        }
        meta={plan !== 'free' && n > 0 ? shell.chats.aiDraftsReady(n) : shell.chats.aiDraftsMeta}
        onPress={onPress}
      />
    </>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { ...typeStyle('row'), flexShrink: 1 },
});
