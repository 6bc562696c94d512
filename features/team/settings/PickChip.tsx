/*
 * One option of a single choice, drawn as a radio chip.
 */
import { Chip } from '@/kit/choices/Chip';

export const PickChip = (chip: { label: string; selected: boolean; onPress: () => void }) => (
  <Chip variant="radio" {...chip} />
);
