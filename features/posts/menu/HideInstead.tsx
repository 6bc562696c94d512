import { StyleSheet, View } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { SheetList } from '@/kit/sheet/SheetList';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface HideInsteadProps {
  message: GroupMessage;
  onPick: (action: 'hide' | 'block') => void;
}

/** For whom a report is too much: to see no more of a message, or of who wrote it. */
export function HideInstead({ message: { author }, onPick }: HideInsteadProps) {
  const { c } = useTheme();
  const { postActs } = useStrings();
  const canHideAll = author.membershipId && !author.isStaff;
  return (
    <View style={styles.part}>
      <Text role="heading" style={[typeStyle('meta'), { color: c.meta }]}>
        {postActs.hideOnly}
      </Text>
      <SheetList
        items={[
          { ...postActs.hideThis, key: 'hide', icon: 'eye', onPress: () => onPick('hide') },
          ...(canHideAll
            ? [
                {
                  key: 'block',
                  icon: 'user' as const,
                  label: postActs.hideAllOf(firstName(author.displayName || author.alias)),
                  meta: postActs.hideAllMeta,
                  onPress: () => onPick('block'),
                },
              ]
            : []),
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({ part: { marginTop: 20, gap: 10 } });
