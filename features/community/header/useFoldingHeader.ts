import { useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

export const FOLD_AT = 220;

/** A folded header opens only at the very top: it never flickers around its threshold. */
export const foldsAt = (y: number, folded: boolean) => (folded ? y > 0 : y >= FOLD_AT);

export function useFoldingHeader() {
  const [folded, setFolded] = useState(false);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    setFolded((before) => foldsAt(y, before));
  };
  return { folded, setFolded, onScroll };
}
