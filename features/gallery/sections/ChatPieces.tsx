import { useState } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';
import { useSampleWords } from '@/kit/gallery/sampleWords';
import { Text } from '@/kit/text/Text';

import { ChatBarButton } from '../../chat/look/ChatBarButton';
import { ChatCard } from '@/kit/chat/ChatCard';
import { ChatFilterChips } from '../../chat/look/ChatFilterChips';
import { ChatPersonDisc } from '@/kit/gallery/pieces/chat/ChatPersonDisc';
import { ChatSeatsBar } from '@/kit/chat/ChatSeatsBar';
import { ChatSegments } from '@/kit/chat/ChatSegments';
import { ChatTick } from '@/kit/chat/ChatTick';
import { Comm25, comm25Demo } from '../../chat/look/Comm25';
import { Comm42, comm42Demo } from '../pieces/chat/Comm42';
import { V8Face } from '@/kit/chat/V8Face';
import { V8PersonDisc } from '@/kit/chat/V8PersonDisc';
import { ChannelActions } from '../../posts/reactions/ChannelActions';

const nothing = () => undefined;
const row = { flexDirection: 'row', alignItems: 'center', gap: 12 } as const;
const page = { height: 844, marginHorizontal: -16, paddingHorizontal: 16 } as const;

function Samples() {
  const words = useSampleWords();
  const { postLines } = useStrings();
  const [filter, setFilter] = useState('all');
  const [mine, setMine] = useState<string[]>(['❤️']);
  const onReact = (emoji: string) => setMine(mine.includes(emoji) ? [] : [emoji]);
  return (
    <>
      <Sample label="Faces">
        <View style={row}>
          <V8Face name="Meera Joshi" />
          <V8PersonDisc />
          {['Asha', 'Dev', 'Neha'].map((seed) => (
            <ChatPersonDisc key={seed} seed={seed} size={30} />
          ))}
          <ChatTick />
        </View>
      </Sample>
      <Sample label="Bar buttons and filters">
        <View style={row}>
          <ChatBarButton icon="back" label="Back" onPress={nothing} />
          <ChatBarButton icon="search" label="Search" onPress={nothing} v8 />
          <ChatBarButton icon="more" label="More" onPress={nothing} tight />
        </View>
        <ChatFilterChips
          label={postLines.topics}
          value={filter}
          onChange={setFilter}
          options={[
            { key: 'all', label: words.follow },
            { key: 'topic', label: words.topic },
            { key: 'media', label: postLines.pins.media },
          ]}
        />
      </Sample>
      <Sample label="Offer card">
        <ChatCard>
          <Text weight="bold">{words.title}</Text>
          <ChatSeatsBar value={0.72} label={words.meta} />
          <ChatSegments total={7} done={4} label={words.meta} />
        </ChatCard>
      </Sample>
      <Sample label="Actions outside the chat">
        <ChannelActions
          reactions={[
            { emoji: '❤️', count: 1234 },
            { emoji: '🙏', count: 8 },
          ]}
          mine={mine}
          onReact={onReact}
          commentCount={12}
          commentsEnabled
          onComments={nothing}
          onShare={nothing}
        />
      </Sample>
      <Sample label="Posts that wait" style={page}>
        <Comm25 {...comm25Demo} imageAstroCreator={null} imageAstroCreator2={null} onBack={nothing} />
      </Sample>
      <Sample label="A new group" style={page}>
        <Comm42 {...comm42Demo} onBack={nothing} onHeaderMore={nothing} />
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'ChatPieces', Samples };
