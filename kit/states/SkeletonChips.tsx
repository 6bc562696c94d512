import { Pulse } from '../motion/Pulse';
import { Skeleton } from './Skeleton';
import { radius } from '../theme/sizes';

const usual = [48, 84, 82, 104];

export function SkeletonChips({ widths = usual }: { widths?: readonly number[] }) {
  return (
    <Pulse style={{ flexDirection: 'row', gap: 8, paddingVertical: 10, overflow: 'hidden' }}>
      {widths.map((width, at) => (
        <Skeleton key={`${at}-${width}`} style={{ width, height: 34, borderRadius: radius.chip }} />
      ))}
    </Pulse>
  );
}
