import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { create } from 'zustand';

import { useLayout } from '../../../frame/useLayout';

const GUESS = 64;

interface MeasuredTabBar {
  /** 0 until a bar has been laid out. */
  height: number;
  set: (height: number) => void;
}

export const useMeasuredTabBar = create<MeasuredTabBar>((set) => ({
  height: 0,
  set: (height) => set({ height }),
}));

/** The height that content leaves for the tab bar. */
export function useTabBarHeight() {
  const { isCompact } = useLayout();
  const { bottom } = useSafeAreaInsets();
  const measured = useMeasuredTabBar((bar) => bar.height);
  return isCompact ? measured || GUESS + bottom : 0;
}
