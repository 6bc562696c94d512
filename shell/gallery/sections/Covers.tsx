/*
 * Shows the conversation header in two forms and the niche cover by itself. Both headers spread
 * the same `head` and differ in their `info`, in the card and plain flags, and in the
 * InCommunityColour that wraps the first. Their handlers all lead to a function that does nothing.
 */
import { View } from 'react-native';

import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';
import { useSampleWords } from '@/kit/gallery/sampleWords';

import { InCommunityColour } from '../../communities/InCommunityColour';
import { ConvCommunityHeader } from '../pieces/covers/ConvCommunityHeader';
import { NicheCover } from '../../covers/NicheCover';

function Samples() {
  const words = useSampleWords();
  const nothing = () => undefined;
  // `as const` keeps each icon name a literal; without it the type would widen to string, too
  // loose for a prop that takes only certain names.
  const actions = [
    { kitIcon: 'search' as const, label: words.topic, onPress: nothing },
    { kitIcon: 'shareArrow' as const, label: words.follow, onPress: nothing },
  ];
  // Holds what both headers share, so a change here shows in both.
  const head = {
    creator: words.name,
    stats: [{ value: '1,248', label: words.topic }],
    actions,
    onBack: nothing,
    onSwitch: nothing,
  };
  return (
    <>
      <Sample label="Conversation headers">
        <InCommunityColour theme="green">
          <ConvCommunityHeader
            {...head}
            info={{ name: 'Riverside Runners', niche: 'fitness', theme: 'green' }}
          />
        </InCommunityColour>
        <View style={{ height: 12 }} />
        <ConvCommunityHeader
          {...head}
          card
          plain
          info={{ name: words.title, niche: 'cooking', theme: 'orange' }}
        />
      </Sample>
      <Sample label="Niche cover">
        <View style={{ height: 120, borderRadius: 18, overflow: 'hidden' }}>
          <NicheCover />
        </View>
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'Community covers', Samples };
