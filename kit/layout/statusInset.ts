import { HeaderShownContext } from 'expo-router/react-navigation';
import { useContext, useRef, useState } from 'react';
import type { ViewInstance } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** The room a page leaves for the status bar: none under a header that already does. */
export function useStatusInset() {
  const { top } = useSafeAreaInsets();
  return useContext(HeaderShownContext) ? 0 : top;
}

/** How far a bar reaches under the status bar; in a pane it may begin below it. */
export function useStatusOverlap(inset: number) {
  const ref = useRef<ViewInstance>(null);
  const [overlap, setOverlap] = useState(0);
  const onLayout = () => {
    if (inset <= 0) return;
    ref.current?.measureInWindow((_x, y) => {
      const next = Math.max(0, Math.round(inset - y));
      setOverlap((before) => (Math.abs(next - before) > 1 ? next : before));
    });
  };
  return { ref, onLayout, overlap: inset > 0 ? overlap : 0 };
}
