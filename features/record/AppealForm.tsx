import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { TextField } from '@/kit/fields/TextField';
import { Text } from '@/kit/text/Text';

/** Fewer letters say nothing. */
const LEAST = 5;

interface AppealFormProps {
  text: string;
  setText: (text: string) => void;
  error: string | null;
  /** An earlier one is on its way, and its words may come back here. */
  isPending: boolean;
  onSend: (text: string) => void;
}

/** Asks for another look at a decision, in one's own words. */
export function AppealForm({ text, setText, error, isPending, onSend }: AppealFormProps) {
  const words = useStrings().moderation;
  const said = text.trim();
  return (
    <View style={{ gap: 10 }}>
      <TextField
        multiline
        numberOfLines={5}
        label={words.appealTitle}
        placeholder={words.appealPlaceholder}
        maxLength={words.appealMax}
        editable={!isPending}
        style={{ minHeight: 110 }}
        value={text}
        onChangeText={setText}
      />
      <Text variant="caption" tone="meta">
        {words.appealCount(text.length, words.appealMax)}
      </Text>
      <Text variant="caption" tone="meta">
        {`${words.appealWait} ${words.appealOnce}`}
      </Text>
      {error ? (
        <Text role="alert" variant="caption" tone="danger">
          {error}
        </Text>
      ) : null}
      <Button
        send
        title={words.appealSend}
        disabled={said.length < LEAST || isPending}
        onPress={() => onSend(said)}
      />
    </View>
  );
}
