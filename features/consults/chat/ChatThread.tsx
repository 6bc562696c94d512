import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ConsultMessage } from '@/contract/consults';
import { lazyPart } from '@/core/boot/lazyPart';
import { useAhead } from '@/core/launch/useAhead';
import { useStrings } from '@/core/locale/useStrings';
import { withLinks } from '@/features/cards/links/withLinks';
import { useSayNewest } from '@/features/chat/look/useSayNewest';
import { Bubble, WhoAmI } from '@/kit/cards/Thread';
import { EndList, type EndListHandle } from '@/kit/list/EndList';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { clockOf } from '../consultTimes';

const loadPhotos = () => import('@/media/private/PhotoGrid');
const PhotoGrid = lazyPart(
  async () => (await loadPhotos()).PhotoGrid,
  ({ ids }) => (
    <View style={styles.photos}>
      {ids.map((id) => (
        <View key={id} style={styles.photo} />
      ))}
    </View>
  ),
);

interface Other {
  name: string;
  avatarKey: string | null | undefined;
}

interface ChatThreadProps {
  messages: readonly ConsultMessage[];
  /** Mine that are on their way. */
  sending?: readonly ConsultMessage[];
  /** The other side. */
  other: Other;
}

const keyOf = ({ id }: ConsultMessage) => id;
const kindOf = ({ fromMe, photoIds }: ConsultMessage) => `${fromMe} ${photoIds.length > 0}`;

/** All that was said, resting at the newest. */
export function ChatThread({ messages, sending = [], other }: ChatThreadProps) {
  useAhead(loadPhotos);
  const { photo } = useStrings().consult;
  const read = ({ fromMe, body }: ConsultMessage) => ({
    mine: fromMe,
    who: other.name,
    words: body || photo,
  });
  useSayNewest(messages, read, true);
  const list = useRef<EndListHandle<ConsultMessage>>(null);
  const mine = sending.at(-1)?.id;
  // A read may bring one before its answer.
  const isThere = ({ id }: ConsultMessage) => messages.some(({ clientKey }) => clientKey === id);
  const rows = [...messages, ...sending.filter((row) => !isThere(row))];
  const lastId = rows.at(-1)?.id;
  useEffect(() => {
    if (mine) list.current?.toEnd();
  }, [mine]);
  return (
    <EndList
      ref={list}
      rows={rows}
      keyOf={keyOf}
      kindOf={kindOf}
      draw={(message) => <Message message={message} other={other} isLast={message.id === lastId} />}
    />
  );
}

interface MessageProps {
  message: ConsultMessage;
  other: Other;
  isLast: boolean;
}

/** Words or photos, in their bubble. */
export function Said({ message }: Pick<MessageProps, 'message'>) {
  const { consult } = useStrings();
  const { fromMe, body, photoIds, createdAt } = message;
  return (
    <Bubble me={fromMe} text={body && withLinks(body)} time={clockOf(createdAt)}>
      {photoIds.length > 0 ? <PhotoGrid ids={photoIds} label={consult.photo} size="strip" /> : null}
    </Bubble>
  );
}

function Message({ message, other, isLast }: MessageProps) {
  const { fromMe, id } = message;
  const { you } = useStrings().postLines;
  const bubble = <Said message={message} />;
  return (
    <View
      role="article"
      aria-label={fromMe ? you : other.name}
      style={[styles.row, isLast && styles.last, id.startsWith('sending') && styles.sending]}
    >
      {fromMe ? (
        bubble
      ) : (
        <WhoAmI name={other.name} photo={publicAssetUrl(other.avatarKey)}>
          {bubble}
        </WhoAmI>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 4, paddingHorizontal: 14 },
  last: { paddingBottom: 12 },
  sending: { opacity: 0.6 },
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  photo: { width: 64, height: 64 },
});
