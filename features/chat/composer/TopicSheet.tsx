import { useState } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Sheet } from '@/kit/sheet/Sheet';
import { TextField } from '@/kit/fields/TextField';

import { LONGEST_TOPIC } from './MessageOptions';

interface TopicSheetProps {
  open: boolean;
  onClose: () => void;
  title?: string;
  onTopic: (title: string) => void;
}

/** Names the topic that the next message starts. */
export function TopicSheet({ open, onClose, title = '', onTopic }: TopicSheetProps) {
  const { start, startSub, use } = useStrings().feed.topic;
  return (
    <Sheet open={open} onClose={onClose} title={start} subtitle={startSub}>
      {open ? <TopicForm start={title} action={use} onDone={onTopic} /> : null}
    </Sheet>
  );
}

interface TopicFormProps {
  start: string;
  action: string;
  busy?: boolean;
  onDone: (title: string) => void;
}

export function TopicForm({ start, action, busy = false, onDone }: TopicFormProps) {
  const { name, placeholder } = useStrings().feed.topic;
  const [title, setTitle] = useState(start);
  const wanted = title.trim();
  const done = () => wanted && onDone(wanted);
  return (
    <View style={{ gap: 16 }}>
      <TextField
        label={name}
        placeholder={placeholder}
        value={title}
        onChangeText={setTitle}
        onSubmitEditing={done}
        maxLength={LONGEST_TOPIC}
        autoFocus
      />
      <Button title={action} disabled={!wanted} loading={busy} onPress={done} />
    </View>
  );
}
