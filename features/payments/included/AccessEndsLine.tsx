import { StyleSheet, View } from 'react-native';

import { shortUntil } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { useIncludedAccessEnds } from './includedReads';

/** In a group that came with a purchase: the day on which that runs out. */
export function AccessEndsLine({ groupId }: { groupId: string }) {
  const { c } = useTheme();
  const { includedBuyer: texts } = useStrings();
  const access = useIncludedAccessEnds(groupId);
  if (!access) return null;
  return (
    <View style={[styles.block, { backgroundColor: c.sheet }]}>
      <KitIcon name="clock" size={18} color={c.primary} />
      <View style={styles.words}>
        <Text style={[typeStyle('itemStrong'), { color: c.ink }]}>
          {texts.endsOn(shortUntil(access.endsAt))}
        </Text>
        {access.productName ? (
          <Text numberOfLines={1} style={[typeStyle('metaSm'), { color: c.meta }]}>
            {texts.cameWith(access.productName)}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 10 },
  words: { flex: 1 },
});
