/*
 * Draws the two panes of a chat screen without a network: one with a banner above the list of
 * chats, the other with a message where the open chat would be. The panes are exported apart and
 * share only their type of props, so the caller sets them side by side. The rows shown are those
 * the caller passes in; nothing here loads them or looks at the connection.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { DesignRow, type DesignRowLook } from '@/kit/design/DesignRow';
import type { RowCallbacks, RowItem } from '@/kit/design/RowItem';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { EmptyState } from '@/kit/states/EmptyState';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { TabTop } from '@/kit/top/TabTop';

type RowPresses = Omit<RowCallbacks, 'onToggle'>;

interface TDlg12Props extends RowPresses {
  /**
   * Text that fmt puts into the banner's sentence.
   */
  growPart?: string;
  rows1?: readonly RowItem[];
  /**
   * The title of the second pane comes from the caller, while the text under it is fixed.
   */
  emptyTitle?: string;
  onBanner?: () => void;
}

/** A pane of chats without a network. */
export const TDlg12Pane = (props: TDlg12Props) => (
  <>
    <TDlg12PaneHeader />
    <TDlg12PaneBlock2 {...props} />
    <TDlg12PaneBlock3 {...props} />
  </>
);

const TDlg12PaneHeader = () => <TabTop title={useStrings().convChats.tDlg12.titleChats} />;

function TDlg12PaneBlock2({ growPart, onBanner }: TDlg12Props) {
  const { c } = useTheme();
  const words = useStrings().convChats.tDlg12;
  // The whole banner is one press target, icon and words together, and the press goes to onBanner.
  return (
    <Press feel="wide" role="button" onPress={onBanner} style={[styles.banner, { backgroundColor: c.inset }]}>
      <KitIcon name="globe" size="s" color={c.meta} />
      <Text style={styles.words}>{fmt(words.growYouReOfflineShowing, growPart)}</Text>
    </Press>
  );
}

/**
 * A missing list draws no rows, and the banner above it stays. A row without a key is matched by
 * its place in the list, so moving such rows makes React reuse them by position.
 */
const TDlg12PaneBlock3 = ({ rows1 = [], onOpen, onAction }: TDlg12Props) => (
  <View>
    {rows1.map((row, at) => (
      <TDlg12Row key={row.key ?? at} {...{ row, onOpen, onAction }} />
    ))}
  </View>
);

/**
 * The props come after leadSize, so a caller that passes its own leadSize replaces 46.
 */
const TDlg12Row = (props: DesignRowLook & RowPresses & { row: RowItem }) => (
  <DesignRow leadSize={46} {...props} />
);

/** The pane beside it, whose chat could not be loaded. */
export function TDlg12Pane2({ emptyTitle }: TDlg12Props) {
  const words = useStrings().convChats.tDlg12;
  return (
    <View style={styles.centre}>
      <EmptyState
        bare
        icon="bell"
        kitIcon="refresh"
        title={emptyTitle}
        body={words.emptyBodyYouReOfflineNew}
      />
    </View>
  );
}

/**
 * flex 1 on words makes a long sentence wrap beside the icon. In centre, the pane fills its space
 * and centres the message, and the shift of -12 then lifts it a little above the middle without
 * changing the layout.
 */
const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 12, borderRadius: 16 },
  words: { ...typeStyle('meta'), flex: 1 },
  centre: { flex: 1, justifyContent: 'center', transform: [{ translateY: -12 }] },
});
