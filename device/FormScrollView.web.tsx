import { ScrollView } from 'react-native';

import type { FormScrollViewProps } from './FormScrollView';

/** A browser keeps the field in focus in sight by itself. */
export const FormScrollView = ({ below: _, ...rest }: FormScrollViewProps) => (
  <ScrollView {...(rest as React.ComponentProps<typeof ScrollView>)} />
);
