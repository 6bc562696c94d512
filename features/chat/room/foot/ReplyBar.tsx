import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import type { ReplyTarget } from '@/features/posts/writing/ComposerSubmit';

/** What the next message answers. */
export function ReplyBar({ to, onCancel }: { to: ReplyTarget; onCancel: () => void }) {
  const { c } = useTheme();
  const { postLines } = useStrings();
  return (
    <View style={[styles.bar, { backgroundColor: c.primarySoft }]}>
      <KitIcon name="chat" size={18} color={c.primaryStrong} />
      <View style={styles.words}>
        <ScaledText numberOfLines={1} style={[styles.name, { color: c.primaryStrong }]}>
          {postLines.replyingTo(to.name ?? '')}
        </ScaledText>
        {to.words ? (
          <ScaledText numberOfLines={1} style={[typeStyle('metaSm'), { color: c.ink2 }]}>
            {to.words}
          </ScaledText>
        ) : null}
      </View>
      <Press
        feel="round"
        role="button"
        accessibilityLabel={postLines.cancelReply}
        hitSlop={12}
        onPress={onCancel}
      >
        <KitIcon name="x" size={18} color={c.meta} />
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 16,
    borderCurve: 'continuous',
  },
  words: { flex: 1, minWidth: 0 },
  name: { ...typeStyle('metaSm'), fontFamily: font.rn.bold },
});
