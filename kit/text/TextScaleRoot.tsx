import type { ReactNode } from 'react';

import { TextScaleContext, textSizeScale, useTextSize } from './textSize';

/** Stands at the root, so that every text is drawn anew when the person picks another size. */
export function TextScaleRoot({ children }: { children: ReactNode }) {
  const step = useTextSize((state) => state.step);
  return <TextScaleContext.Provider value={textSizeScale(step)}>{children}</TextScaleContext.Provider>;
}
