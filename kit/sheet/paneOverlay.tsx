/*
 * Lets a component deep inside a pane draw over that whole pane. The host keeps a map of elements
 * by id and hands down a setter through context; the hook puts its element there while visible and
 * takes it out when hidden or unmounted.
 */
import { createContext, Fragment, type ReactNode, useContext, useEffect, useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useCoverOnClose } from '../press/SecondTapCover';

type Put = (id: string, element: ReactNode) => void;
const HostContext = createContext<Put | null>(null);

/** A pane whose sheets cover it alone. */
export function PaneOverlayHost({ children }: { children?: ReactNode }) {
  const [overlays, setOverlays] = useState<ReadonlyMap<string, ReactNode>>(new Map());
  // Made once and kept in state: the hook's effects depend on it, and a new function on each
  // render would run them again.
  const [put] = useState<Put>(() => (id: string, element: ReactNode) => {
    setOverlays((before) => {
      const after = new Map(before);
      if (element) after.set(id, element);
      else after.delete(id);
      return after;
    });
  });
  return (
    <View style={{ flex: 1, minWidth: 0 }}>
      <HostContext.Provider value={put}>{children}</HostContext.Provider>
      {[...overlays].map(([id, element]) => (
        <Fragment key={id}>
          <Overlay>{element}</Overlay>
        </Fragment>
      ))}
    </View>
  );
}

const Overlay = ({ children }: { children: ReactNode }) => (
  <View style={StyleSheet.absoluteFill} onStartShouldSetResponderCapture={useCoverOnClose(true)}>
    {children}
  </View>
);

/** Shows an element over the pane around it. False where there is none: the caller shows it itself. */
export function usePaneOverlay(visible: boolean, element: ReactNode) {
  const put = useContext(HostContext);
  const id = useId();
  useEffect(() => put?.(id, visible ? element : null), [put, id, visible, element]);
  // Apart from the effect above, so a new element replaces the old one under its id and keeps its
  // place in the stack.
  useEffect(() => () => put?.(id, null), [put, id]);
  return put !== null;
}
