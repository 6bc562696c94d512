import type { ReactNode } from 'react';
import { View } from 'react-native';

import { SectionLabel } from '@/kit/page/SectionLabel';
import { gap } from '@/kit/theme/sizes';

interface SectionProps {
  text: string;
  count?: number;
  action?: string;
  onAction?: () => void;
  children: ReactNode;
}

/** A headed part of a page's column. Its heading keeps the room above that headings directly in the column have. */
export const Section = ({ children, ...label }: SectionProps) => (
  <View style={{ marginTop: -gap.block }}>
    <SectionLabel {...label} />
    {children}
  </View>
);
