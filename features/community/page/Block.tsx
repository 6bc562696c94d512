import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { SectionSpy } from './sectionSpy';

interface BlockProps {
  spy: SectionSpy;
  name: string;
  /** The chips can select it. */
  section?: boolean;
  children: ReactNode;
}

/** A stretch of the page that tells its height. */
export const Block = ({ spy, name, section, children }: BlockProps) => (
  <View
    id={section ? `section-${name}` : undefined}
    onLayout={({ nativeEvent }) => spy.setHeight(name, nativeEvent.layout.height)}
  >
    {children}
  </View>
);
