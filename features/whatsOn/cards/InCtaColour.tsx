import { type ReactNode, useContext } from 'react';

import { AccentOverride } from '@/kit/theme/themeScopes';

/** A button in plain graphite looks switched off, so it takes the hue's deep shade. */
export const ctaAccent = (theme: string) => (theme === 'graphite' ? '#1E293B' : null);

export function InCtaColour({ theme, children }: { theme: string; children: ReactNode }) {
  const around = useContext(AccentOverride);
  return <AccentOverride value={ctaAccent(theme) ?? around}>{children}</AccentOverride>;
}
