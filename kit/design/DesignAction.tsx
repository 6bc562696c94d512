import type { RowItem } from './RowItem';
import { Button } from '../buttons/Button';

/** The small button at the end of a row. */
export const DesignAction = ({
  label,
  primary,
  onPress,
}: NonNullable<RowItem['action']> & { onPress?: () => void }) => (
  <Button variant="mini" miniTone={primary ? 'p' : 'soft'} on="card" title={label} onPress={onPress} />
);
