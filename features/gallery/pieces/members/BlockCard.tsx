import { StyleSheet, View } from 'react-native';

import type { MemberBlock } from '@/contract/members';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { Screen } from '@/kit/page/Screen';
import { Avatar } from '@/kit/people/Avatar';
import { EmptyState } from '@/kit/states/EmptyState';
import { Text } from '@/kit/text/Text';
import { pageX } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

interface BlockCardProps {
  /** Null while nobody is chosen. */
  block: MemberBlock | null;
  onBack: () => void;
  onUnblock: () => void;
}

/** One hidden member, as a pane beside the list. */
export function BlockCard({ block, onBack, onUnblock }: BlockCardProps) {
  const { c } = useTheme();
  const { blocks: words, common } = useStrings();
  if (!block) return <EmptyState bare kitIcon="eye" title={words.choose} />;
  return (
    <Screen
      bar={
        <View style={[styles.band, { borderBottomColor: c.line }]}>
          <TopButton kitIcon="back" label={common.back} onPress={onBack} />
        </View>
      }
    >
      <Card style={styles.card}>
        <View style={styles.head}>
          <Avatar name={block.alias} size={48} />
          <View style={styles.words}>
            <Text variant="subheading" numberOfLines={1}>
              {block.alias}
            </Text>
            <Text variant="caption" tone="muted">
              {words.since(shortDate(block.blockedAt))}
            </Text>
          </View>
        </View>
        <Button small variant="secondary" title={words.unhide} onPress={onUnblock} />
      </Card>
    </Screen>
  );
}

const styles = StyleSheet.create({
  band: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: pageX,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  card: { gap: 16, marginTop: 16 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
});
