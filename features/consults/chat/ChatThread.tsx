import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ConsultMessage } from '@/contract/consults';
import { lazyPart } from '@/core/boot/lazyPart';
import { useAhead } from '@/core/launch/useAhead';
import { useStrings } from '@/core/locale/useStrings';
import { showAlert } from '@/device/alert';
import { copyText } from '@/device/links/clipboard';
import { withLinks } from '@/features/cards/links/withLinks';
import { useSayNewest } from '@/features/chat/look/useSayNewest';
import { DeletedMessage } from '@/features/chat/own/DeletedMessage';
import { OwnMessagePress } from '@/features/chat/own/OwnMessagePress';
import { MenuButton, useTurnedTo } from '@/features/posts/bubble/MenuButton';
import { Bubble, WhoAmI } from '@/kit/cards/Thread';
import { showToast } from '@/kit/dialogs/showToast';
import { EndList, type EndListHandle } from '@/kit/list/EndList';
import { HeldAsOne } from '@/kit/press/heldAsOne';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { clockOf } from '../consultTimes';
import type { ConsultRoom } from './useConsultRoom';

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
  /** Has mine that are on their way, and takes back what was sent. */
  room: Pick<ConsultRoom, 'sending' | 'remove'>;
  /** The other side. */
  other: Other;
  /** Nothing of it can be deleted any more. */
  isKept?: boolean;
}

const keyOf = ({ id }: ConsultMessage) => id;
const kindOf = ({ fromMe, photoIds }: ConsultMessage) => `${fromMe} ${photoIds.length > 0}`;

/** All that was said, resting at the newest. */
export function ChatThread({ messages, room: { sending, remove }, other, isKept }: ChatThreadProps) {
  useAhead(loadPhotos);
  const { consult, chatLines, chatMedia, common, communityLines, dm } = useStrings();
  const read = ({ fromMe, body, deleted }: ConsultMessage) => ({
    mine: fromMe,
    who: other.name,
    words: deleted ? chatMedia.deleted : body || consult.photo,
  });
  const copy = async (text: string) => {
    if (await copyText(text)) showToast(dm.copied);
    else showToast(dm.notCopied, { tone: 'failed' });
  };
  // Its text can't be selected, as holding asks this: an adviser sends the same words to the next client.
  const ask = ({ id, body }: ConsultMessage) =>
    showAlert(communityLines.dm.deleteTitle, chatMedia.deleteBody, [
      ...(body ? [{ text: chatLines.chatStates.copy, onPress: () => void copy(body) }] : []),
      { text: chatMedia.delete, style: 'destructive', onPress: () => remove.mutate(id) },
      { text: common.cancel, style: 'cancel' },
    ]);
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
      draw={(message) => (
        <Message
          message={message}
          other={other}
          isLast={message.id === lastId}
          onAsk={isKept ? undefined : ask}
        />
      )}
    />
  );
}

interface MessageProps {
  message: ConsultMessage;
  other: Other;
  isLast: boolean;
  /** One of mine is held. */
  onAsk?: (message: ConsultMessage) => void;
}

/** Words or photos, in their bubble. */
export function Said({ message }: Pick<MessageProps, 'message'>) {
  const { consult } = useStrings();
  const { fromMe, body, photoIds, createdAt, deleted } = message;
  return (
    <Bubble me={fromMe} text={body && withLinks(body)} time={clockOf(createdAt)}>
      {deleted ? <DeletedMessage mine={fromMe} /> : null}
      {photoIds.length > 0 ? <PhotoGrid ids={photoIds} label={consult.photo} size="strip" /> : null}
    </Bubble>
  );
}

function Message({ message, other, isLast, onAsk }: MessageProps) {
  const { fromMe, id, deleted } = message;
  const { you } = useStrings().postLines;
  const { isTurnedTo, watch } = useTurnedTo();
  const isSending = id.startsWith('sending');
  const hold = onAsk && fromMe && !isSending && !deleted ? () => onAsk(message) : undefined;
  const bubble = <Said message={message} />;
  return (
    <View
      role="article"
      aria-label={fromMe ? you : other.name}
      style={[styles.row, isLast && styles.last, isSending && styles.sending]}
      {...watch}
    >
      {fromMe ? (
        <HeldAsOne value={hold}>
          <OwnMessagePress enabled={hold !== undefined} onAsk={() => hold?.()}>
            <View style={styles.mine}>
              <View>{isTurnedTo ? <MenuButton mine /> : null}</View>
              {bubble}
            </View>
          </OwnMessagePress>
        </HeldAsOne>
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
  mine: { flexDirection: 'row', justifyContent: 'flex-end' },
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  photo: { width: 64, height: 64 },
});
