import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import { lazyPart } from '@/core/boot/lazyPart';
import { useStrings } from '@/core/locale/useStrings';
import { useScreenFocused } from '@/core/realtime/useScreenFocused';
import { useToastsAt } from '@/kit/dialogs/useToastsAt';
import { usePane } from '@/kit/layout/panes';
import { useMayOpen } from '@/shell/paths/mayOpen';
import { toHref } from '@/shell/toHref';

import { ChatBarButton } from '../look/ChatBarButton';
import { ChatFilterChips } from '../look/ChatFilterChips';
import { PinnedBar } from '../pins/PinnedBar';
import { TOPIC_CHIP_ICON } from '../topics/topicChipIcon';
import { ChatMenu } from './ChatMenu';
import { ChatTop } from './ChatTop';
import { Happening } from './Happening';
import type { Topic } from './TopicPicker';
import type { ChatGroup } from './useChatGroup';

const AccessEndsLine = lazyPart(
  async () => (await import('@/features/payments/included/AccessEndsLine')).AccessEndsLine,
);

interface ChatHeadProps {
  communityId: string;
  groupId: string;
  place: ChatGroup;
  pinned: readonly GroupMessage[];
  topics: readonly Topic[];
  /** The topic that the chat is narrowed to, or "all". */
  filter: string;
  onFilter: (filter: string) => void;
  onSearch: () => void;
  /** In place of leaving the chat. */
  onBack?: () => void;
  onJump: (messageId: string) => void;
  /** Given by a host that opens the group's settings itself. */
  onOpenSettings?: () => void;
}

/** What stands above a chat: whose it is, its pinned posts and its topics. */
export function ChatHead(props: ChatHeadProps) {
  const { communityId, groupId, place, pinned, topics, onJump, onOpenSettings } = props;
  const { group, community, creatorFirst } = place;
  const { groupChat, postLines, chatLines } = useStrings();
  const router = useRouter();
  const inPane = usePane() !== null;
  const icon = community?.niche ? TOPIC_CHIP_ICON[community.niche] : undefined;
  const [pinAt, setPinAt] = useState(0);
  const hrefOf = (page: string) => `/(app)/community/${communityId}/groups/${groupId}/${page}`;
  const open = (page: string) => router.push(toHref(hrefOf(page)));
  const runsIt = useMayOpen(communityId)(hrefOf('settings'));
  const openInfo = () => {
    if (runsIt && onOpenSettings) onOpenSettings();
    else open(runsIt ? 'settings' : 'about');
  };
  const shownPin = Math.min(pinAt, pinned.length - 1);
  // Below are the newest message and the field; what has just scrolled away is missed least.
  const [height, setHeight] = useState(0);
  useToastsAt(useScreenFocused() ? height + (inPane ? 24 : 8) : null);
  return (
    <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      <ChatTop group={group} theme={community?.theme} onInfo={openInfo} onBack={props.onBack}>
        <Happening {...{ communityId, groupId, creatorFirst }} />
        <ChatBarButton tight icon="search" label={groupChat.search} onPress={props.onSearch} />
        {group ? <ChatMenu communityId={communityId} group={group} /> : null}
      </ChatTop>
      {group?.type === 'premium' || group?.type === 'private' ? <AccessEndsLine groupId={groupId} /> : null}
      <PinnedBar
        pins={pinned}
        index={shownPin}
        onPress={() => {
          onJump(pinned[shownPin]!.id);
          setPinAt((shownPin + 1) % pinned.length);
        }}
        onList={() => open('pinned')}
      />
      {topics.length > 0 && group?.settings.topicsEnabled !== false ? (
        <ChatFilterChips
          label={postLines.topics}
          options={[
            { key: 'all', label: chatLines.topics.all },
            ...topics.map(({ topicId, title }) => ({ key: topicId, label: title, icon })),
          ]}
          value={props.filter}
          onChange={props.onFilter}
        />
      ) : null}
    </View>
  );
}
