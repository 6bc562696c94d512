import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

import { firstName } from '../consultWords';
import { CreatorPhoto } from '../pieces/CreatorPhoto';
import type { ChatViewProps } from './ChatViewProps';
import { OpenQuestions } from './OpenQuestions';
import { TimeToAnswer } from './TimeToAnswer';

/** The creator has been told, and has three minutes to pick up, once they are in no other chat. */
export function WaitingForAnswer({ communityId, chat, room, readAt, onBack }: ChatViewProps) {
  const { c } = useTheme();
  const words = useStrings().convConsult.chat;
  const { creator } = chat.session;
  const first = firstName(creator.name);
  return (
    <ActionScreen
      top={<SubTop title={words.startTitle(first)} onBack={onBack} />}
      bar={
        <Button
          variant="secondary"
          title={words.takeBack}
          loading={room.step.isPending}
          onPress={() => room.step.mutate('cancel')}
        />
      }
    >
      <Card style={styles.card}>
        <View style={[styles.frame, { borderColor: c.primarySoft }]}>
          <CreatorPhoto creator={creator} size={80} />
        </View>
        <Text role="heading" aria-live="polite" style={[typeStyle('title'), styles.centre, { color: c.ink }]}>
          {words.waitingFor(first)}
        </Text>
        <TimeToAnswer chat={chat} readAt={readAt} />
        <Text style={[typeStyle('meta'), styles.centre, { color: c.meta }]}>{words.waitingBody}</Text>
      </Card>
      <View style={styles.prompt}>
        <OpenQuestions communityId={communityId} />
      </View>
    </ActionScreen>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', marginTop: 16, paddingVertical: 28, paddingHorizontal: 24, gap: 14 },
  frame: {
    width: 96,
    height: 96,
    borderRadius: 48,
    borderWidth: 4,
    alignItems: 'center',
    justifyContent: 'center',
  },
  centre: { textAlign: 'center' },
  prompt: { marginTop: 12 },
});
