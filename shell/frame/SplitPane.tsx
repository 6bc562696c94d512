import { type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { PaneOverlayHost } from '@/kit/sheet/paneOverlay';

import { PaneEnter, paneKey } from '../push/PaneEnter';
import { useTwoColumns } from '../wide/wideWindow';
import { firstPane, paneAfter } from './paneMemory';

const THREE_PANE_MIN_WIDTH = 1180;

/** Lists open the pages of their rows on their own, on every window. */
export const useSplit = () => false;

interface SplitPaneProps {
  master: ReactNode;
  detail?: ReactNode;
  placeholder?: ReactNode;
  /** Shows nothing in the place of a missing detail. */
  empty?: boolean;
  /** Stands above the master. */
  header?: ReactNode;
  aside?: ReactNode;
  masterWidth?: number;
  asideWidth?: number;
  always?: boolean;
}

/** A list beside its detail, where that is asked for and the window has room. */
export function SplitPane({ always = false, ...panes }: SplitPaneProps) {
  const wide = useTwoColumns();
  return always && wide ? <Panes {...panes} /> : panes.master;
}

function Panes(props: SplitPaneProps) {
  const { master, detail, placeholder, empty, header, aside, masterWidth = 360, asideWidth = 320 } = props;
  const shown = detail ?? (empty ? null : placeholder);
  const key = paneKey(shown);
  const [memory, setMemory] = useState(() => firstPane(key));
  const next = paneAfter(memory, key);
  if (next !== memory) setMemory(next);
  const hasAside = useWindowDimensions().width >= THREE_PANE_MIN_WIDTH && aside;
  return (
    <View style={styles.row}>
      <View style={{ width: masterWidth }}>
        {header ? <View style={styles.header}>{header}</View> : null}
        {master}
      </View>
      <PaneOverlayHost>
        <PaneEnter key={key} from={next.direction}>
          {shown}
        </PaneEnter>
      </PaneOverlayHost>
      {hasAside ? <View style={{ width: asideWidth }}>{aside}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  header: { zIndex: 1, overflow: 'hidden' },
});
