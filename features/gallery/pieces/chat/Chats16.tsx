/*
 * Draws a tab of chats with a storage warning above the list. Chats16 gives the same props to the
 * header, the banner and the card, and each takes what it needs. The figures in the warning and
 * the bar's value come from the caller, and nothing is worked out from the rows. A press on a row,
 * on the banner or on one of its buttons goes out through its own callback.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { useRaised } from '@/kit/chat/useRaised';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignRow } from '@/kit/design/DesignRow';
import type { RowCallbacks, RowItem } from '@/kit/design/RowItem';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { TabTop } from '@/kit/top/TabTop';

/**
 * The rows here have no toggle callback. The two button keys must match those passed to buttonOf
 * in the banner.
 */
interface Chats16Props
  extends Omit<RowCallbacks, 'onToggle'>, DesignButtons<'onManageStorage' | 'onSeePlans'> {
  hPart1?: string;
  hPart2?: string;
  barValue?: number;
  rows1?: readonly RowItem[];
  onHeaderSearch?: () => void;
  onBanner?: () => void;
}

/** A list of chats under a warning that their storage is almost full. */
export const Chats16 = (props: Chats16Props) => (
  <>
    <Chats16Header {...props} />
    <Chats16Block2 {...props} />
    <Chats16Card {...props} />
  </>
);

function Chats16Header({ onHeaderSearch }: Chats16Props) {
  const words = useStrings().convChats.chats16;
  // The wrapper gives the search button a function in any case, so it is drawn without
  // onHeaderSearch too, and a press then does nothing.
  const search = <TopButton kitIcon="search" label={words.labelSearch} onPress={() => onHeaderSearch?.()} />;
  return <TabTop title={words.titleChats} right={search} />;
}

function Chats16Block2(props: Chats16Props) {
  // A missing barValue is drawn as an empty bar. It is passed apart from hPart1 and hPart2, so the
  // caller has to keep the words and the bar in step.
  const { hPart1, hPart2, barValue = 0, onBanner } = props;
  const { c } = useTheme();
  const words = useStrings().convChats.chats16;
  // The look that both buttons share. "as const" keeps 'mini', 'soft' and 'card' as exact values,
  // where plain strings would not fit the button's props. It is spread first, so that what
  // buttonOf returns can replace a part of it.
  const soft = { variant: 'mini', miniTone: 'soft', on: 'card', full: false } as const;
  // The buttons stand beside the banner's own press: a button must not hold others.
  return (
    <View style={[styles.banner, useRaised(20)]}>
      <Press feel="wide" role="button" onPress={onBanner} style={styles.warning}>
        <KitIcon name="mic" color={c.primary} />
        <View style={styles.words}>
          <Text numberOfLines={1} style={typeStyle('row')}>
            {fmt(words.hVoiceAndVideo, hPart1, hPart2)}
          </Text>
          <ProgressBar value={barValue} tone="scarce" />
          <Text style={[typeStyle('meta'), { color: c.meta }]}>{words.mAlmostFullDelete}</Text>
        </View>
      </Press>
      <View style={styles.buttons}>
        <Button {...soft} title={words.actionManageStorage} {...buttonOf(props, 'onManageStorage')} />
        <Button {...soft} title={words.actionSeePlans} {...buttonOf(props, 'onSeePlans')} />
      </View>
    </View>
  );
}

/**
 * Chats16 stands above this const and may still use it, since the name is read only when the
 * screen renders, after the module has loaded. Calling it while the module loads, above this line,
 * would throw.
 */
const Chats16Card = ({ rows1 = [], onOpen, onAction }: Chats16Props) => (
  <Card kind="list">
    {rows1.map((row, at) => (
      <Chats16Row key={row.key ?? at} {...{ row, onOpen, onAction }} />
    ))}
  </Card>
);

/**
 * leadSize stands before the spread, so a leadSize among the props would win over 46.
 */
const Chats16Row = (props: RowCallbacks & { row: RowItem }) => <DesignRow leadSize={46} {...props} />;

/**
 * The text column takes the width beside the icon. The buttons are set in by 32 and wrap to a
 * second line when they do not fit side by side.
 */
const styles = StyleSheet.create({
  banner: { padding: 14, gap: 10 },
  warning: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, gap: 6 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginLeft: 32 },
});
