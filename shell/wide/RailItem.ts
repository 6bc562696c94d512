import type { ReactNode } from 'react';

import type { TabRoute } from '../tabs/tabRoutes';

export interface RailItem {
  key: TabRoute;
  label: string;
  count?: number;
  dot?: boolean;
  /** Stands in the icon's place, such as the person's photo. */
  photo?: ReactNode;
}

export interface RailCommunity {
  key: string;
  name: string;
  logoUri: string | null;
  unread: number;
  accent?: string;
  /** The community in sight. */
  on: boolean;
  onPress: () => void;
}

export interface RailProps {
  nav: readonly RailItem[];
  /** Null where no place is lit. */
  value: TabRoute | null;
  onChange: (key: TabRoute) => void;
}
