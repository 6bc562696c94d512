/*
 * Decides whether a post counts as a paid partnership and draws the pressable line that says so.
 * Callers ask `needsPaidLine` first, since the component itself takes no post and does not check.
 */
import { StyleSheet } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import { showAlert } from '@/device/alert';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/**
 * Only a literal true counts; a null payload or a missing field means the post is not paid.
 */
export const isPaidPost = ({ payload }: GroupMessage) => payload?.paidPartnership === true;

/** The card of a look says it itself. */
export const needsPaidLine = (post: GroupMessage) => isPaidPost(post) && post.payload?.type !== 'look';

/** Says under a post that a brand paid for it; a press tells what that means. */
export function PaidPartnershipLine({ color }: { color?: string }) {
  const { c } = useTheme();
  const words = useStrings().chatLines.paidPost;
  // A caller on a coloured background can pass its own colour, which then applies to icon and
  // words alike.
  const ink = color ?? c.meta;
  return (
    <Press
      role="button"
      hitSlop={10}
      onPress={() =>
        showAlert(words.paidPartnership, words.explained, [{ text: words.gotIt, style: 'cancel' }])
      }
      style={styles.line}
    >
      <KitIcon name="info" size={14} color={ink} />
      <ScaledText numberOfLines={1} style={[typeStyle('metaSm'), { color: ink }]}>
        {words.paidPartnership}
      </ScaledText>
    </Press>
  );
}

/**
 * `alignSelf` keeps the press area as wide as its content rather than the whole post.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 5 },
});
