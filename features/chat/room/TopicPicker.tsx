import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { GroupMessageEndpoints } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';
import { Sheet } from '@/kit/sheet/Sheet';
import type { Strings } from '@/strings/Strings';

const PATH = '/v1/communities/{communityId}/groups/{groupId}/topic-counts';
export type Topic = GroupMessageEndpoints[typeof PATH]['get']['answer']['topics'][number];

interface TopicPickerProps {
  open: boolean;
  onClose: () => void;
  topics: readonly Topic[];
  value: string | null;
  onPick: (topicId: string | null) => void;
  /** To the page where the list is kept. */
  onList: () => void;
  /** Who sets the list; null for that person. */
  setBy: string | null;
}

/** Files the next message under one of the group's topics. */
export function TopicPicker({ open, onClose, setBy, ...choice }: TopicPickerProps) {
  const words = useStrings().chat.topics;
  const subtitle = setBy === null ? words.pickSubYou : words.pickSub(setBy);
  return (
    <Sheet open={open} onClose={onClose} title={words.pick} subtitle={subtitle}>
      {open ? <Choice {...choice} /> : null}
    </Sheet>
  );
}

const chooseLabel = (words: Strings['chat']['topics'], topic?: Topic) =>
  topic ? words.useTopic(topic.title) : words.useNone;

function Choice({
  topics,
  value,
  onPick,
  onList,
}: Pick<TopicPickerProps, 'topics' | 'value' | 'onPick' | 'onList'>) {
  const { chat, feed } = useStrings();
  const words = chat.topics;
  const [chosen, setChosen] = useState(value);
  const topic = topics.find(({ topicId }) => topicId === chosen);
  return (
    <View style={styles.body}>
      <ChooseOne>
        <Option title={words.none} meta={words.noneMeta} on={!topic} onPress={() => setChosen(null)} />
        {topics.map(({ topicId, title, count }) => (
          <Option
            key={topicId}
            title={title}
            meta={words.topicMeta(count)}
            on={topicId === chosen}
            onPress={() => setChosen(topicId)}
          />
        ))}
      </ChooseOne>
      <Button title={chooseLabel(words, topic)} onPress={() => onPick(topic?.topicId ?? null)} />
      <Button variant="quiet" title={feed.topic.all} onPress={onList} />
    </View>
  );
}

const styles = StyleSheet.create({ body: { gap: 16 } });
