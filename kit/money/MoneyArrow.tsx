import { useTheme } from '../theme/useTheme';
import { PlainMark } from './PlainMark';

/** Money that came in or went out, in the breakdown of a payout. */
export function MoneyArrow({ dir }: { dir?: string }) {
  const { c } = useTheme();
  return dir === 'in' ? (
    <PlainMark size={22} icon="arrowin" color={c.mint.ink} />
  ) : (
    <PlainMark size={22} icon="arrowout" color={c.meta} />
  );
}
