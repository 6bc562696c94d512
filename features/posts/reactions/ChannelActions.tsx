/*
 * Draws the row of actions under a channel post: two reactions with their counts, comments, a free
 * slot and sharing. Both reactions take their press behaviour from one helper, and every button
 * goes through `Action`, which adds the label, the touch area and the count. The component keeps
 * no reaction state: what is selected and counted comes from the props, and presses go back
 * through the callbacks.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { MessageReaction } from '@/contract/groupMessage';
import { compactCount } from '@/core/format/compactCount';
import { useStrings } from '@/core/locale/useStrings';
import { V8 } from '@/features/cards/kit/V8';
import { EmojiText } from '@/kit/richText/EmojiText';
import { pop, tap } from '@/kit/feedback';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import type { PressProps } from '@/kit/press/pressFeel';
import { ScaledText } from '@/kit/text/ScaledText';
import { useTheme } from '@/kit/theme/useTheme';

import { countOf } from './ReactionRow';
import { LIKED_RED, REACTIONS } from './REACTIONS';

/**
 * The handlers differ in what their absence does: without `onReact` or `onComments` the buttons
 * stay visible but disabled, while without `onShare` the share button is not drawn. Comments
 * vanish only when `commentsEnabled` is false.
 */
interface ChannelActionsProps {
  reactions: readonly MessageReaction[];
  mine: readonly string[];
  onReact?: (emoji: string) => void;
  onMenu?: () => void;
  commentCount: number;
  commentsEnabled: boolean;
  onComments?: () => void;
  onShare?: () => void;
  extra?: ReactNode;
}

/**
 * Relies on the order of REACTIONS: the first entry is drawn as the heart, the second as its own
 * emoji. Reordering that list would attach the wrong emoji to these buttons, and the cast hides a
 * list that is too short.
 */
const [LOVE, NAMASTE] = REACTIONS.map(({ emoji }) => emoji) as [string, string];
/**
 * How long a reaction must be held, in milliseconds, before the menu opens.
 */
const MENU_AFTER_MS = 280;

/** What can be done with a channel's post where it is shown outside its chat. */
export function ChannelActions(props: ChannelActionsProps) {
  const { reactions, mine, onReact, onMenu, commentCount, commentsEnabled, onComments, onShare, extra } =
    props;
  const { c } = useTheme();
  const { feed, postLines, home } = useStrings();
  const loved = mine.includes(LOVE);
  const [loves, thanks] = [countOf(reactions, LOVE), countOf(reactions, NAMASTE)];
  const reaction = (emoji: string): PressProps => ({
    disabled: !onReact,
    accessibilityState: { selected: mine.includes(emoji), disabled: !onReact },
    delayLongPress: MENU_AFTER_MS,
    onLongPress: onMenu,
    onPress: () => {
      // `mine` still shows the state before the press, so taking a reaction back gives the light
      // tap and adding one gives the pop.
      if (mine.includes(emoji)) tap();
      else pop();
      onReact?.(emoji);
    },
  });
  return (
    <View style={styles.row}>
      <Action
        {...reaction(LOVE)}
        label={`${feed.react} ${loves}`}
        accessibilityHint={onMenu && feed.reactHint}
        count={loves}
      >
        <KitIcon name="heart" size={24} filled={loved} color={loved ? LIKED_RED : c.ink} />
      </Action>
      <Action {...reaction(NAMASTE)} label={postLines.reactionNames.namaste || feed.react} count={thanks}>
        <EmojiText emoji={NAMASTE} size={24} />
      </Action>
      {commentsEnabled ? (
        <Action
          label={postLines.comment(commentCount)}
          count={commentCount}
          disabled={!onComments}
          onPress={onComments}
        >
          <KitIcon name="chat" size={24} />
        </Action>
      ) : null}
      <View style={styles.room} />
      {extra}
      {onShare ? (
        <Action label={home.share} onPress={onShare}>
          <KitIcon name="shareArrow" size={24} />
        </Action>
      ) : null}
    </View>
  );
}

/**
 * Style and children are left out of the inherited props because `Action` sets both itself.
 */
interface ActionProps extends Omit<PressProps, 'style' | 'children'> {
  label: string;
  count?: number;
  children: ReactNode;
}

/**
 * Only an undefined count hides the number, as for sharing; a count of 0 is still passed on to be
 * drawn. `style` comes after the spread so that nothing in `press` can replace it.
 */
function Action({ label, count, children, ...press }: ActionProps) {
  const { c } = useTheme();
  return (
    <Press role="button" accessibilityLabel={label} hitSlop={6} {...press} style={styles.action}>
      {children}
      {count === undefined ? null : (
        <ScaledText style={[V8.react, { color: c.ink }]}>{compactCount(count)}</ScaledText>
      )}
    </Press>
  );
}

/**
 * `room` takes up the free width, which pushes the extra slot and the share button to the far end
 * of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 40 },
  action: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 32 },
  room: { flex: 1 },
});
