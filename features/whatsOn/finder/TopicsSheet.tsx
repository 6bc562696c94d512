/*
 * A sheet for choosing any number of topics. It holds no selection itself: each tap sends the full
 * new list to the parent, and Done merely closes. An empty list means all topics.
 */
import type { NicheKey } from '@/contract/niche';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { Sheet } from '@/kit/sheet/Sheet';

import { useTopicWord } from '../useTopicWord';

interface TopicsSheetProps {
  open: boolean;
  topics: readonly NicheKey[];
  value: readonly NicheKey[];
  onChange: (keys: NicheKey[]) => void;
  onClose: () => void;
}

export function TopicsSheet({ open, topics, value, onChange, onClose }: TopicsSheetProps) {
  const words = useStrings().whatsOn;
  const topicWord = useTopicWord();
  // Builds a new array, as `value` is read-only. A new key goes to the end and the others keep
  // their order: tapping travel turns fitness, music_dance into fitness, music_dance, travel, and
  // tapping it again removes it.
  const toggle = (key: NicheKey) =>
    onChange(value.includes(key) ? value.filter((each) => each !== key) : [...value, key]);
  return (
    <Sheet
      open={open}
      onClose={onClose}
      title={words.yourTopics}
      subtitle={words.filtersSub}
      footer={<Button title={words.done} onPress={onClose} />}
    >
      <ChipRow wrap>
        <Chip label={words.allTopics} selected={!value.length} onPress={() => onChange([])} />
        {topics.map((key) => (
          <Chip key={key} label={topicWord(key)} selected={value.includes(key)} onPress={() => toggle(key)} />
        ))}
      </ChipRow>
    </Sheet>
  );
}
