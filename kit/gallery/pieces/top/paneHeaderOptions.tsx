import type { ReactNode } from 'react';

import { BarTitle } from '../../../top/BarTitle';

interface PaneHeader {
  title: string;
  subtitle?: string | null;
  /** In place of the back button. */
  headerLeft?: () => ReactNode;
}

/** The options of a stack screen whose title stands in the bar, with a line under it. */
export const paneHeaderOptions = ({ title, subtitle, headerLeft }: PaneHeader) => ({
  headerShown: true,
  title,
  headerTitle: () => <BarTitle title={title} subtitle={subtitle} />,
  headerLeft,
});
