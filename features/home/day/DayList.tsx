import { usePrefetch, useWarmRouter } from '@/core/prefetch/usePrefetch';
import { toHref } from '@/shell/toHref';

import { DayCard } from './DayCard';
import { DayCards } from './DayCards';
import type { DayItem } from './DayItem';

/** Only the first of several urgent rows is drawn so: where all shout, none is heard. */
export function DayList({ items }: { items: readonly DayItem[] }) {
  const router = useWarmRouter();
  const prefetch = usePrefetch();
  const first = items.find(({ urgent }) => urgent);
  return (
    <DayCards>
      {items.map((item) => {
        const { key, href, ...row } = item;
        const press = href && { onPress: () => router.push(toHref(href)), onPressIn: () => prefetch(href) };
        return <DayCard key={key} {...row} urgent={item === first} {...press} />;
      })}
    </DayCards>
  );
}
