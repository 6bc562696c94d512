import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/kit/buttons/Button';

import { SheetError } from './SheetError';

type SheetFootProps = Omit<ComponentProps<typeof Button>, 'children'> & {
  error: Error | null;
  children?: ReactNode;
};

/** Sends what a sheet holds, with why the last try failed above it. */
export const SheetFoot = ({ error, children, ...button }: SheetFootProps) => (
  <View style={styles.foot}>
    <SheetError error={error} />
    <Button send {...button} />
    {children}
  </View>
);

const styles = StyleSheet.create({ foot: { gap: 8 } });
