import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Kicker } from '@/kit/page/Kicker';
import { Line } from '@/kit/states/Skeleton';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { useCatchUp } from './useCatchUp';

interface CatchUpProps {
  communityId: string;
  groupId: string;
  /** How many messages were new when the chat opened. */
  missed: number;
  /** The oldest message that is new; null as long as it is not loaded. */
  firstId: string | null;
  /** Loads what lies further back; missing while that is under way and once all is there. */
  readOlder?: () => void;
  onFirst: (messageId: string) => void;
}

/** For those who come back to a long talk: what it was about, and the way to its beginning. */
export function CatchUp({ communityId, groupId, missed, firstId, readOlder, onFirst }: CatchUpProps) {
  const { c } = useTheme();
  const words = useStrings().aiWriters;
  const summary = useCatchUp(communityId, groupId, missed);
  const [isOpen, setOpen] = useState(true);
  const [isSeeking, setSeeking] = useState(false);

  const read = useEffectEvent(() => readOlder?.());
  const canRead = readOlder !== undefined;
  const isFar = isSeeking && !firstId;
  useEffect(() => {
    if (isFar && canRead) read();
  }, [isFar, canRead]);

  const show = useEffectEvent(onFirst);
  useEffect(() => {
    if (isSeeking && firstId) show(firstId);
  }, [isSeeking, firstId]);

  if (!summary || !isOpen || (isSeeking && firstId)) return null;
  const { count, lines, isPending } = summary;
  const mini = { variant: 'mini', full: false } as const;
  return (
    <ScrollView bounces={false} style={styles.room} keyboardShouldPersistTaps="handled">
      <Card style={styles.card}>
        <Kicker icon="sparkle" text={words.catchUpKick(count)} />
        <View aria-busy={isPending} style={styles.lines}>
          {isPending
            ? ([92, 78, 85] as const).map((width) => <Line key={width} width={`${width}%`} height={14} />)
            : lines.map((line) => (
                <Text key={line} numberOfLines={2} style={[typeStyle('meta'), { color: c.ink }]}>
                  {line}
                </Text>
              ))}
        </View>
        <Text style={[typeStyle('metaSm'), { color: c.meta }]}>{words.catchUpFoot}</Text>
        <View style={styles.buttons}>
          {firstId || canRead || isSeeking ? (
            <Button
              {...mini}
              miniTone="p"
              title={words.jumpFirst}
              loading={isSeeking}
              onPress={() => setSeeking(true)}
            />
          ) : null}
          <Button {...mini} miniTone="soft" title={words.hide} onPress={() => setOpen(false)} />
        </View>
      </Card>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // On a phone that lies on its side it leaves the composer where it is.
  room: { flexGrow: 0, flexShrink: 1 },
  card: { marginHorizontal: 12, marginTop: 8, gap: 10 },
  lines: { gap: 6 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
