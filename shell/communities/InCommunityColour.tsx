import type { ReactNode } from 'react';

import { AccentOverride } from '@/kit/theme/themeScopes';

import { accentOf } from './communityLook';

interface InCommunityColourProps {
  theme?: string | null;
  children?: ReactNode;
}

/** What belongs to one community keeps its colour, whichever community is in sight. */
export const InCommunityColour = ({ theme, children }: InCommunityColourProps) => (
  <AccentOverride value={accentOf(theme)}>{children}</AccentOverride>
);
