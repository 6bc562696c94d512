import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { DmMessage } from '@/contract/directMessage';
import { useStrings } from '@/core/locale/useStrings';
import { withLinks } from '@/features/cards/links/withLinks';
import { ChatStamp } from '@/features/chat/look/ChatStamp';
import { DeletedMessage } from '@/features/chat/own/DeletedMessage';
import { OwnMessagePress } from '@/features/chat/own/OwnMessagePress';
import type { BubbleKind } from '@/features/posts/author/ChatAuthor';
import { SOFT_WHITE, useBubbleFill, useBubbleShape } from '@/features/posts/bubble/bubbleLook';
import { BubbleMedia } from '@/features/posts/bubble/BubbleMedia';
import { useBubbleMax } from '@/features/posts/bubble/ChatRunRow';
import { ChatTime, roomFor } from '@/features/posts/bubble/ChatTime';
import { clockOf } from '@/features/posts/bubble/clockOf';
import { MenuButton, useTurnedTo } from '@/features/posts/bubble/MenuButton';
import { HeldAsOne } from '@/kit/press/heldAsOne';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { PRIORITY } from '@/kit/theme/priority';
import { useTheme } from '@/kit/theme/useTheme';

import type { DmRow } from './dmRows';

interface DmBubbleProps extends Omit<DmRow, 'isNewest'> {
  /** Who is on the other side. */
  from: string;
  /** The message is held. */
  onAsk?: (item: DmMessage) => void;
  /** Beside the last bubble of the other side's run; all their bubbles keep room for it. */
  face?: ReactNode;
  /** Under the bubble: pills, a card, "seen". */
  children?: ReactNode;
}

const MEDIA_WIDTH = 280;
export const FACE_SIZE = 28;

/** One message of a direct chat, on either side, with the day above it. */
export function DmBubble(props: DmBubbleProps) {
  const { item, stamp, firstStamp, runLast, gap, from, onAsk, face, children } = props;
  const { you } = useStrings().postLines;
  const mine = Boolean(item.fromMe);
  const kind = mine ? 'mine' : 'theirs';
  const shape = useBubbleShape(kind);
  const backgroundColor = useBubbleFill(kind);
  const maxWidth = useBubbleMax({ creator: false });
  const { isTurnedTo, watch } = useTurnedTo();
  const hold = onAsk && !item.sending && !item.deleted ? () => onAsk(item) : undefined;
  return (
    <View style={[!stamp && { paddingTop: gap }, runLast && styles.runEnd]}>
      {stamp ? <ChatStamp label={stamp} first={firstStamp} /> : null}
      <HeldAsOne value={hold}>
        <View {...watch} style={[styles.line, mine && styles.mine]}>
          {face && !mine ? <View style={styles.face}>{runLast ? face : null}</View> : null}
          <View role="article" aria-label={mine ? you : from} style={[styles.stack, { maxWidth }]}>
            <OwnMessagePress enabled={hold !== undefined} theirs={!mine} onAsk={() => hold?.()}>
              <View
                style={[
                  shape,
                  styles.bubble,
                  { backgroundColor },
                  item.kind === 'priority' && styles.paid,
                  item.attachments.length > 0 && styles.wide,
                  item.sending && styles.dim,
                ]}
              >
                {item.deleted ? (
                  <DeletedMessage mine={mine} />
                ) : (
                  <Said item={item} kind={kind} onHold={hold} />
                )}
              </View>
            </OwnMessagePress>
            {isTurnedTo ? <MenuButton mine={mine} /> : null}
          </View>
        </View>
      </HeldAsOne>
      {children ? <View style={styles.under}>{children}</View> : null}
    </View>
  );
}

function Said({ item, kind, onHold }: { item: DmMessage; kind: BubbleKind; onHold?: () => void }) {
  const { c } = useTheme();
  const { dm } = useStrings();
  const { id, body, attachments, createdAt } = item;
  const solid = kind === 'mine';
  return (
    <>
      {item.autoReply ? (
        <ScaledText style={[typeStyle('metaSm'), { color: solid ? SOFT_WHITE : c.meta }]}>
          {dm.autoReply}
        </ScaledText>
      ) : null}
      {attachments.length ? (
        <View style={styles.media}>
          <BubbleMedia post={{ id, kind: 'text', attachments }} solid={solid} onLongPress={onHold} />
        </View>
      ) : null}
      {body ? (
        <ScaledText style={[typeStyle('bubble'), { color: solid ? '#FFFFFF' : c.ink }]}>
          {withLinks(body + roomFor(clockOf(createdAt), kind))}
        </ScaledText>
      ) : null}
      <ChatTime
        iso={createdAt}
        kind={kind}
        sent={!item.sending}
        style={body ? styles.behind : styles.below}
      />
    </>
  );
}

const styles = StyleSheet.create({
  runEnd: { paddingBottom: 8 },
  line: { flexDirection: 'row', alignItems: 'flex-end', gap: 8, paddingHorizontal: 12 },
  mine: { justifyContent: 'flex-end' },
  face: { width: FACE_SIZE },
  stack: { flexShrink: 1 },
  bubble: { paddingHorizontal: 14, paddingVertical: 9, gap: 4 },
  paid: { borderWidth: 2, borderColor: PRIORITY.fill },
  wide: { width: MEDIA_WIDTH, maxWidth: '100%', overflow: 'hidden' },
  dim: { opacity: 0.62 },
  media: { marginHorizontal: -9, marginTop: -1 },
  behind: { position: 'absolute', right: 12, bottom: 8 },
  below: { alignSelf: 'flex-end' },
  under: { paddingTop: 8, gap: 8 },
});
