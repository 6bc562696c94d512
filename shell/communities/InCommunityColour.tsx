import type { ReactNode } from 'react';

import { AccentOverride } from '@/kit/theme/themeScopes';

import { accentOf } from './communityLook';

interface InCommunityColourProps {
  /** Undefined while it is not known: the colours around stay. */
  theme?: string | null;
  children?: ReactNode;
}

/** What belongs to one community keeps its colour, whichever community is in sight. */
export const InCommunityColour = ({ theme, children }: InCommunityColourProps) => (
  <AccentOverride value={theme === undefined ? null : accentOf(theme)}>{children}</AccentOverride>
);
