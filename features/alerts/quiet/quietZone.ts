import type { QuietHours } from '@/contract/signIn';
import { inIndia } from '@/core/format/inIndia';
import type { Strings } from '@/strings/Strings';

/** Hours of India's clock say so abroad. */
export const inTheirZone = (
  hours: string,
  { tz }: Pick<QuietHours, 'tz'>,
  strings: Pick<Strings, 'common'>,
) => (tz === 'Asia/Kolkata' ? inIndia(hours, strings) : hours);
