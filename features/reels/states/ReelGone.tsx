/*
 * Fills the page when a reel can't be shown, and offers ways on. What it says and which buttons it
 * has depend on how much the caller knows: with both names the text is personal, otherwise plain.
 * The back button floats above, placed by the `top` inset.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { useTheme } from '@/kit/theme/useTheme';
import { EmptyPair } from '@/shell/EmptyPair';

interface ReelGoneProps {
  top: number;
  /**
   * The personal text needs this and `creator` together; if either is null, the plain one is used
   * and `others` goes unread.
   */
  community: string | null;
  /** By first name. */
  creator: string | null;
  /** How many of the community's reels are left. */
  others: number;
  onOpenReels: () => void;
  onCreatorReels?: () => void;
  onBack: () => void;
}

/** In the place of a reel that is no longer there, or not for this person. */
export function ReelGone(props: ReelGoneProps) {
  const { top, community, creator, others, onOpenReels, onCreatorReels, onBack } = props;
  const { c } = useTheme();
  const { common, shell } = useStrings();
  const words = shell.reels;
  // The creator's reels are offered only with both a name for the label and a handler for the
  // press. They then come first and all reels move to second place; otherwise all reels are the
  // only button.
  const leadsOn = creator && onCreatorReels;
  return (
    <View style={[styles.page, { backgroundColor: c.canvas }]}>
      <View style={[styles.back, { top: top + 8 }]}>
        <TopButton glass kitIcon="back" label={common.back} onPress={onBack} />
      </View>
      <EmptyPair
        kitIcon="reel"
        title={words.goneTitle}
        body={community && creator ? words.goneBody(creator, community, others) : words.goneBodyPlain}
        first={leadsOn ? words.creatorReels(creator) : words.openReels}
        onFirst={leadsOn ? onCreatorReels : onOpenReels}
        second={leadsOn ? words.openReels : undefined}
        onSecond={leadsOn ? onOpenReels : undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', paddingHorizontal: 16 },
  back: { position: 'absolute', left: 16 },
});
