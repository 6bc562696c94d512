/*
 * An `ActionScreen` with scrolling, padding and bottom space turned off, which leaves all three to
 * the list inside.
 */
import type { ReactNode } from 'react';

import { ActionScreen } from '@/kit/page/ActionScreen';

interface LongScreenProps {
  top: ReactNode;
  bar?: ReactNode;
  /** A list, which scrolls by itself. */
  children: ReactNode;
}

export const LongScreen = (props: LongScreenProps) => (
  <ActionScreen {...props} scroll={false} padded={false} style={{ paddingBottom: 0 }} />
);
