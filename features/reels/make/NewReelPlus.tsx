/*
 * Shows a plus button that opens the new-reel sheet, for someone with the creator role in a
 * community whose AI offers clips or captions. Without such a community, or before the AI answer
 * arrives, it draws nothing.
 */
import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { useCurrent } from '@/core/communities/useCurrent';
import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';

import { NewReelSheet } from './NewReelSheet';
import { useAiVideo } from './reelCalls';

/** For creators, above the reels they watch: the way to one of their own. */
export function NewReelPlus({ style }: { style?: StyleProp<ViewStyle> }) {
  const words = useStrings().aiVideo;
  const { current, all } = useCurrent();
  const [isOpen, setOpen] = useState(false);
  // The current community wins if the role there is creator; otherwise the first one in the list
  // with that role is used, so the sheet may belong to a community other than the current one.
  const mine = current?.role === 'creator' ? current : all.find(({ role }) => role === 'creator');
  const ai = useAiVideo(mine?.id).data;
  if (!mine || !(ai?.clips || ai?.captions)) return null;
  return (
    <InCommunityColour theme={mine.theme}>
      <View style={style}>
        <TopButton solid kitIcon="plus" label={words.newReel} onPress={() => setOpen(true)} />
      </View>
      {isOpen ? (
        <NewReelSheet communityId={mine.id} communityName={mine.name} onClose={() => setOpen(false)} />
      ) : null}
    </InCommunityColour>
  );
}
