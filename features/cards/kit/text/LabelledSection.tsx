/*
 * Puts a one-line label in capitals above its children, inside a ruled section with a gap of 6
 * that also separates the children from one another.
 */
import type { ReactNode } from 'react';

import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { HubSection } from './HubSection';

/** A block under a quiet label. */
export function LabelledSection({ label, children }: { label: string; children: ReactNode }) {
  const { c } = useTheme();
  return (
    <HubSection gap={6}>
      <ScaledText numberOfLines={1} style={[typeStyle('kick'), { color: c.meta }]}>
        {label.toUpperCase()}
      </ScaledText>
      {children}
    </HubSection>
  );
}
