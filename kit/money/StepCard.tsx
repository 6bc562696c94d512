/*
 * Lays a list of steps in a card, in the big form of StepLine, with any children below them.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Card } from '../cards/Card';
import { type StepItem, StepLine } from '../rows/StepLine';

interface StepCardProps {
  steps: readonly StepItem[];
  style?: StyleProp<ViewStyle>;
  /** Under the last step. */
  children?: ReactNode;
}

/** The way of some money, step by step. */
export const StepCard = ({ steps, style, children }: StepCardProps) => (
  <Card style={[styles.card, style]}>
    <StepLine big steps={steps} />
    {children}
  </Card>
);

/**
 * The caller's style is applied after this one, so it can change these paddings.
 */
const styles = StyleSheet.create({ card: { paddingTop: 16, paddingHorizontal: 18, paddingBottom: 2 } });
