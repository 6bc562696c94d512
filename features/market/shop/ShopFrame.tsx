/*
 * Wraps a shop page in Screen with SubTop as its bar, passing the title, names, back action and
 * right side straight on to that bar. Screen's own scrolling is off, because the children scroll
 * by themselves.
 */
import type { ReactNode } from 'react';

import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { Screen } from '@/kit/page/Screen';
import { SubTop } from '@/kit/top/SubTop';

interface ShopFrameProps {
  title?: string;
  pageName?: string;
  subtitle?: string | null;
  onBack?: () => void;
  right?: ReactNode;
  maxWidth?: number;
  /** Scrolls by itself. */
  children?: ReactNode;
}

/** The ground and the top bar of the shop's pages. */
export const ShopFrame = ({ maxWidth = ONE_COLUMN_MAX, children, ...top }: ShopFrameProps) => (
  <Screen
    bar={<SubTop line={false} maxWidth={maxWidth} {...top} />}
    scroll={false}
    padded={false}
    lowBloom={false}
    wide
    style={{ paddingBottom: 0 }}
  >
    {children}
  </Screen>
);
