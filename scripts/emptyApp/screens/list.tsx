import { FlashList } from '@shopify/flash-list';
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { Text, TextInput, View } from 'react-native';

const wordsOf = (at: number) => `${at} ${'Tea by the river, then home. '.repeat(1 + ((at * 7) % 4))}`;
const upTo = (count: number) => Array.from({ length: count }, (_, at) => at + 1);

/** The least that a chat can be: plain texts, the newest at the end, and a field. */
export default function List() {
  const { rows = '30', everyMs } = useLocalSearchParams<{ rows?: string; everyMs?: string }>();
  const [count, setCount] = useState(Number(rows));
  useEffect(() => {
    if (!everyMs) return undefined;
    const timer = setInterval(() => setCount((before) => before + 1), Number(everyMs));
    return () => clearInterval(timer);
  }, [everyMs]);
  return (
    <View style={{ flex: 1 }}>
      <FlashList
        data={upTo(count)}
        keyExtractor={String}
        renderItem={({ item }) => <Text style={{ padding: 12, fontSize: 15 }}>{wordsOf(item)}</Text>}
        maintainVisibleContentPosition={{ startRenderingFromBottom: true, autoscrollToBottomThreshold: 0.2 }}
      />
      <TextInput aria-label="Message" style={{ height: 48 }} />
    </View>
  );
}
