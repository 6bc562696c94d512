import { dayJump } from '@/contract/agreed/dayJump';
import type { DayGroup } from '@/contract/whatsOn';
import { dayCount } from '@/core/format/dayCount';

/** By this phone's days. The platform's are India's: abroad, a class of tonight would stand under tomorrow. */
export const planDays = <Item extends { startsAt: string }>(groups: DayGroup<Item>[], now?: number) =>
  Map.groupBy(
    groups.flatMap(({ items }) => items),
    ({ startsAt }) => dayJump(dayCount(startsAt, now)),
  );
