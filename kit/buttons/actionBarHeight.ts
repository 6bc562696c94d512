import { createContext, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** A page frame that must know how high its bar is puts a function here. */
export const ActionBarHeightContext = createContext<((height: number) => void) | null>(null);

/** The height of the box that ends a scrolling body under a floating bar. */
export function useActionBarHeight() {
  const [height, setHeight] = useState(0);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height);
  return { onLayout, room: Math.max(0, height + 16 - 14) };
}
