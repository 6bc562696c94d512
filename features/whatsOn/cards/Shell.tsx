import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Card } from '@/kit/cards/Card';

interface ShellProps {
  /** It stands in a list card already. */
  bare?: boolean;
  fill?: boolean;
  children: ReactNode;
}

/** The frame of a card. */
export const Shell = ({ bare, fill, children }: ShellProps) =>
  bare ? (
    children
  ) : (
    <Card kind="bare" style={fill && styles.fill}>
      {children}
    </Card>
  );

const styles = StyleSheet.create({ fill: { flex: 1 } });
