/*
 * Turns a widget item into the simplest view of the day's card. A missing meter gives no bar,
 * while a meter of 0 still gives one. The item's own action goes before the second one, because
 * Minis gives its tone to the first button.
 */
import { dotted } from '@/core/format/dotted';

import type { WidgetItem } from '../../widgets/WidgetItem';
import type { TodayView } from './TodayView';

export const plainView = (item: WidgetItem, kick: string): TodayView => ({
  kick: dotted(kick, item.right?.text),
  title: item.title,
  body: item.sub || undefined,
  bar: item.meter === undefined ? undefined : { value: item.meter, scarce: item.hot },
  price: item.price && { ...item.price, tags: [] },
  minis: [
    ...(item.go ? [{ title: item.cta ?? '', go: item.go }] : []),
    ...(item.second ? [item.second] : []),
  ],
});
