import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useMemberPicks } from '@/core/communities/useMemberPicks';
import { Card } from '@/kit/cards/Card';
import { Icon } from '@/kit/icons/Icon';
import { FirstRows } from '@/kit/list/FirstRows';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { space } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { pickRows } from './pickRows';

interface CompactPicksProps {
  communityId: string;
  groupId: string;
  creatorFirst?: string | null;
  /** Closes what they are shown in, before their page opens. */
  onLeave?: () => void;
}

/** What the creator recommends in this group. */
export function CompactPicks({ communityId, groupId, creatorFirst, onLeave }: CompactPicksProps) {
  const { c } = useTheme();
  const strings = useStrings();
  const router = useRouter();
  const rows = pickRows(useMemberPicks(communityId, groupId).data, strings);
  if (!rows.length) return null;
  function open() {
    onLeave?.();
    router.push({
      pathname: '/(app)/community/[id]/market/picks',
      params: { id: communityId, groupId },
    } as never);
  }
  return (
    <View style={styles.picks}>
      {creatorFirst ? (
        <Text style={[styles.from, { color: c.ink3 }]}>{strings.group.fromCreator(creatorFirst)}</Text>
      ) : null}
      <FirstRows rows={rows}>
        {(shown) => (
          <Card kind="bare" divided style={styles.card}>
            {shown.map(({ id, title, meta }) => (
              <Press
                key={id}
                feel="wide"
                role="button"
                accessibilityLabel={title}
                onPress={open}
                style={({ pressed }) => [styles.row, pressed && { backgroundColor: c.inset }]}
              >
                <View style={styles.words}>
                  <Text numberOfLines={1} style={[typeStyle('row'), { color: c.ink }]}>
                    {title}
                  </Text>
                  <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
                    {meta}
                  </Text>
                </View>
                <Icon name="chevron-right" size={16} color={c.ink3} />
              </Press>
            ))}
          </Card>
        )}
      </FirstRows>
    </View>
  );
}

const styles = StyleSheet.create({
  picks: { gap: space[2] },
  from: { ...typeStyle('micro'), marginHorizontal: 4 },
  card: { gap: 0, overflow: 'hidden' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[3],
    paddingHorizontal: 14,
    paddingVertical: 12,
  },
  words: { flex: 1 },
});
