import type { WorkMenu, WorkStore } from '@/contract/work';
import { ENGLISH, INDIA, monthName } from '@/core/format/dates/dayWords';

/** No limit is not "full". */
export const takesOrders = (menu: Pick<WorkMenu, 'away' | 'slots'> | undefined) =>
  Boolean(menu && !menu.away && menu.slots?.left !== 0);

/** For the card that says why nothing can be ordered. */
export const closedCard = ({ creator, away, slots }: WorkStore) => ({
  creator: creator.displayName ?? '',
  avatarKey: creator.avatarKey,
  paused: away !== null,
  until: away?.until,
  note: away?.note,
  all: slots?.all ?? 0,
});

const STYLE = { ...ENGLISH, ...INDIA };

/** The months of India's calendar around a day, in English whatever the language. */
export function thisAndNextMonth(today: string) {
  const [year = 0, month = 1] = today.split('-').map(Number);
  const next = month === 12 ? `${year + 1}-01` : `${year}-${String(month + 1).padStart(2, '0')}`;
  return [monthName(today, STYLE), monthName(`${next}-15`, STYLE)] as const;
}
