import { activeLocale } from '@/core/locale/activeLocale';
import { stringsFor } from '@/strings/stringsFor';

/** "2 hrs 5 min". Rounded before it is split, or there would be "1 hr 60 min". */
export function hoursMinutes(seconds: number) {
  const { uiKit } = stringsFor(activeLocale());
  const all = Math.max(0, Math.round(seconds / 60));
  const [hours, minutes] = [Math.floor(all / 60), all % 60];
  const parts = [hours > 0 && uiKit.hours(hours), (minutes > 0 || !hours) && `${minutes} ${uiKit.units.m}`];
  return parts.filter(Boolean).join(' ');
}
