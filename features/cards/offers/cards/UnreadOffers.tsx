/*
 * Stands in for an offer that cannot be drawn in full: locked, gone or failed, or still loading.
 * The locked card and the note share Box for the surface and Words for the text. OfferWaiting uses
 * neither and draws grey bars around the title, in the chat's layout or the hub's. Nothing is
 * fetched here; texts and handlers come from the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { OfferKind } from '@/contract/offers';
import { useStrings } from '@/core/locale/useStrings';
import { ChatCard } from '@/kit/chat/ChatCard';
import { Icon } from '@/kit/icons/Icon';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { CHAT } from '@/kit/theme/chatLook';
import { useTheme } from '@/kit/theme/useTheme';

import { useHubCompact } from '../../frame/hubVariant';
import { CHANNEL_PAD } from '../../frame/pads';
import { HubMini } from '../../kit/actions/HubMini';
import { HubMeta } from '../../kit/text/HubHead';
import { useV8Ink } from '../../kit/useV8Ink';
import { V8 } from '../../kit/V8';
import { KindLabel } from './KindLabel';
import { Shell } from './Shell';

/**
 * KindLabel mixes this with white or black to suit the theme, so it is not the exact colour on the
 * screen.
 */
const MEMBERS_GOLD = '#C98A12';

interface BoxProps {
  label: string;
  onPress?: () => void;
  children: ReactNode;
}

/**
 * Without onPress, Shell draws a plain View: the box is then no link, and its label is not used.
 */
function Box({ label, onPress, children }: BoxProps) {
  const { c } = useTheme();
  const { edge } = useV8Ink();
  return (
    <Shell
      label={label}
      onOpen={onPress}
      style={[styles.box, { backgroundColor: c.sheet, borderColor: edge }]}
    >
      {children}
    </Shell>
  );
}

/**
 * Returns a fragment so that title and line become direct children of the caller's column and take
 * their gap from it.
 */
function Words({ title, line }: { title: string | null; line: string }) {
  const { c } = useTheme();
  return (
    <>
      {title ? (
        <ScaledText numberOfLines={2} style={[typeStyle('row'), { color: c.ink }]}>
          {title}
        </ScaledText>
      ) : null}
      <HubMeta text={line} />
    </>
  );
}

interface LockedOfferProps {
  title: string;
  line: string;
  action?: ReactNode;
  onPress?: () => void;
}

/** An item that is only for members, or only for those who pay. */
export function LockedOffer({ title, line, action, onPress }: LockedOfferProps) {
  const { c } = useTheme();
  const { offers } = useStrings();
  // The action lies inside the pressable box, below the row. That works in a browser because the
  // surface is a link and may not be a button around another.
  return (
    <Box label={title} onPress={onPress}>
      <View style={styles.row}>
        <View style={styles.words}>
          <KindLabel icon="crown" label={offers.membersOnly} color={MEMBERS_GOLD} />
          <Words title={title} line={line} />
        </View>
        <Icon name="lock" size={18} color={c.ink3} />
      </View>
      {action}
    </Box>
  );
}

/** An item that is gone, or could not be read. */
export function OfferNote({
  title,
  line,
  onRetry,
}: {
  title: string | null;
  line: string;
  /**
   * Left out, there is no retry button, as suits an item that is gone for good.
   */
  onRetry?: () => void;
}) {
  const { offers } = useStrings();
  // No onPress is passed, so the box itself does nothing, and the retry button is the one thing to
  // press.
  return (
    <Box label={line}>
      <View style={styles.row}>
        <View style={styles.words}>
          <Words title={title} line={line} />
        </View>
        {onRetry ? <HubMini title={offers.retry} onPress={onRetry} /> : null}
      </View>
    </Box>
  );
}

/** About as high as the card that comes, so that the list hardly moves. */
export function OfferWaiting({ title, kind }: { title: string | null; kind: OfferKind }) {
  const { c } = useTheme();
  const { pill } = useV8Ink();
  const inChat = useHubCompact();
  const fill = { backgroundColor: pill };
  // Both layouts share this block. The title is already the real one, set between two bars in the
  // style its layout uses; a null title leaves an empty text.
  const inside = (
    <View aria-busy style={styles.waiting}>
      <View style={[styles.line, fill, { width: '28%' }]} />
      <ScaledText numberOfLines={2} style={[inChat ? V8.titleChat : V8.title, { color: c.ink }]}>
        {title}
      </ScaledText>
      <View style={[styles.line, fill, { width: '64%' }]} />
    </View>
  );
  // Works and calls wait without a picture; for the other kinds its place is kept free.
  const hasPicture = kind !== 'work' && kind !== 'call';
  // `words` is borrowed here for its flex of 1, which makes the grey area fill the picture's
  // place.
  if (inChat)
    return <ChatCard image={hasPicture && <View style={[styles.words, fill]} />}>{inside}</ChatCard>;
  // There is no surface of its own here, so the frame around it has to supply one. The photo's
  // negative margins take back CHANNEL_PAD on both sides.
  return (
    <>
      {hasPicture ? <View style={[styles.photo, fill]} /> : null}
      {inside}
    </>
  );
}

/**
 * The two bars and two gaps of `waiting` take 40 in height, and the minimum of 108 holds the place
 * when the title is short or null. The photo's height follows its width: 380 wide gives 200 high.
 * In `words`, minWidth 0 lets a long text shrink rather than push the icon or button out of the
 * row.
 */
const styles = StyleSheet.create({
  box: {
    padding: 14,
    gap: 10,
    borderWidth: 1,
    borderRadius: CHAT.size.offerRadius,
    borderCurve: 'continuous',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flex: 1, minWidth: 0, gap: 3 },
  waiting: { minHeight: 108, gap: 8 },
  line: { height: 12, borderRadius: 6 },
  photo: { aspectRatio: 1.9, marginHorizontal: -CHANNEL_PAD },
});
