import type { QuietHours } from '@/contract/signIn';
import { hasIndianClock, inIndia } from '@/core/format/inIndia';
import type { Strings } from '@/strings/Strings';

const INDIA = 'Asia/Kolkata';

/** The zone of this phone's clock. Some browsers call India's by its old name. */
export const zoneHere = () => (hasIndianClock() ? INDIA : Intl.DateTimeFormat().resolvedOptions().timeZone);

/** Hours of India's clock say so abroad. */
export const inTheirZone = (
  hours: string,
  { tz }: Pick<QuietHours, 'tz'>,
  strings: Pick<Strings, 'common'>,
) => (tz === INDIA ? inIndia(hours, strings) : hours);
