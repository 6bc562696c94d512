import type { Strings } from '@/strings/Strings';

const INDIA_OFFSET = -330;

/** An hour of India's clock says so where the phone has another one. */
export const inIndia = (hour: string, { common }: Pick<Strings, 'common'>) =>
  hour && new Date().getTimezoneOffset() !== INDIA_OFFSET ? `${hour} · ${common.indiaTime}` : hour;
