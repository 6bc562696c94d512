import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Press } from '@/kit/press/Press';
import { CHAT } from '@/kit/theme/chatLook';
import { breakpoint } from '@/kit/theme/sizes';

import type { ChatAuthor } from '../author/ChatAuthor';
import { ChatFace } from '../author/ChatFace';
import { MenuButton, ROOM_FOR_BUTTON, useTurnedTo } from './MenuButton';

const { size } = CHAT;

/** The widest that a post gets: readable lines in a wide window, room for the face on a phone. */
export function useBubbleMax(author: Pick<ChatAuthor, 'creator'>) {
  const narrow = useWindowDimensions().width < breakpoint.medium;
  if (author.creator) return narrow ? 304 : size.offerMax;
  return narrow ? size.bubbleMax : 440;
}

interface ChatRunRowProps {
  author: ChatAuthor;
  photo?: string | null;
  /** The last post of its run has the face beside it. */
  runLast: boolean;
  /** The bubble. */
  children: ReactNode;
  side?: ReactNode;
  under?: ReactNode;
  onFace?: () => void;
  /** A press on the bubble leads somewhere. */
  opens?: boolean;
  /** Reactions, hanging on the bubble's lower edge. */
  edge?: ReactNode;
}

/** A bubble beside its writer's face, one's own at the other side. */
export function ChatRunRow(props: ChatRunRowProps) {
  const { author, photo, runLast, children, side, under, onFace, opens = false, edge } = props;
  const maxWidth = useBubbleMax(author);
  const { you } = useStrings().postLines;
  const { mine, creator } = author;
  const { isTurnedTo, watch } = useTurnedTo();
  const hangs = !!edge && !mine && !creator;
  const space = hangs ? styles.roomy : styles.below;
  const stack = (
    <View
      role="article"
      aria-label={mine ? you : author.name}
      style={[styles.stack, !mine && styles.theirs, { maxWidth }]}
    >
      {children}
      {isTurnedTo ? <MenuButton mine={mine} opens={opens} /> : null}
      {edge ? (
        <View style={mine ? styles.mineEdge : creator ? styles.creatorEdge : styles.hangingEdge}>{edge}</View>
      ) : null}
    </View>
  );
  const line = [mine ? styles.mine : styles.row, under ? hangs && styles.overUnder : space];
  const row = mine ? (
    <View {...watch} style={line}>
      {side}
      {stack}
    </View>
  ) : (
    <View {...watch} style={line}>
      <Face author={author} photo={photo} shown={runLast} raised={!!edge && creator} onPress={onFace} />
      {stack}
      {side}
    </View>
  );
  if (!under) return row;
  return (
    <View style={styles.below}>
      {row}
      {under}
    </View>
  );
}

interface FaceProps {
  author: ChatAuthor;
  photo?: string | null;
  shown: boolean;
  /** Beside the bubble, not beside what hangs on it. */
  raised: boolean;
  onPress?: () => void;
}

function Face({ author, photo, shown, raised, onPress }: FaceProps) {
  const place = [author.creator ? styles.creatorFace : styles.face, raised && styles.raised];
  if (!shown) return <View style={place} />;
  const face = <ChatFace author={author} photo={photo} />;
  if (!onPress) return <View style={place}>{face}</View>;
  return (
    // Keys go from message to message.
    <Press
      role="button"
      accessibilityLabel={author.name}
      tabIndex={-1}
      hitSlop={7}
      onPress={onPress}
      style={place}
    >
      {face}
    </Press>
  );
}

/** How far reactions reach below the bubble that they hang on. */
const HANG = 18;
const row = { flexDirection: 'row', alignItems: 'flex-end', gap: size.avatarGap } as const;
const edge = { flexDirection: 'row', alignItems: 'center', gap: 4 } as const;
const styles = StyleSheet.create({
  below: { paddingLeft: size.rowLeft, paddingRight: size.rowRight, paddingBottom: 12 },
  roomy: { paddingLeft: size.rowLeft, paddingRight: size.rowRight, paddingBottom: 22 },
  overUnder: { marginBottom: HANG },
  row,
  mine: { ...row, justifyContent: 'flex-end' },
  face: { width: size.memberAvatar, flexShrink: 0 },
  creatorFace: { width: size.creatorAvatar, flexShrink: 0 },
  raised: { marginBottom: HANG },
  stack: { flexShrink: 1 },
  theirs: { marginRight: ROOM_FOR_BUTTON },
  mineEdge: { ...edge, alignSelf: 'flex-end', marginTop: HANG - 24, marginRight: 10 },
  creatorEdge: { ...edge, alignSelf: 'flex-start', marginTop: HANG - 24, marginLeft: 10 },
  hangingEdge: { ...edge, position: 'absolute', left: 10, bottom: -HANG },
});
