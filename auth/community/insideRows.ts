import type { PublicCommunityPage } from '@/contract/join';
import { rupees } from '@/core/format/rupees';
import type { Strings } from '@/strings/Strings';

export type InsideKind = 'channel' | 'paid' | 'open' | 'course';

export interface InsideRow {
  key: string;
  kind: InsideKind;
  title: string;
  meta: string;
}

function groupRow(
  { id, name, type, joinMode, price, postsPerWeek }: PublicCommunityPage['groups'][number],
  creator: string,
  { shell: { join }, p17Groups }: Strings,
): InsideRow {
  const row = { key: id, title: name };
  if (type === 'broadcast') return { ...row, kind: 'channel', meta: join.channelBy(creator) };
  if (joinMode === 'payment' && price)
    return { ...row, kind: 'paid', meta: join.paidMonth(rupees(price.pricePaise)) };
  const busy = p17Groups.busy(postsPerWeek ?? 0);
  return { ...row, kind: 'open', meta: [join.everyoneChats, busy].filter(Boolean).join(' · ') };
}

/** The first of what a community holds: three groups and a course. */
export function insideRows(
  page: Pick<PublicCommunityPage, 'groups' | 'courses'> | undefined,
  creator: string,
  strings: Strings,
): InsideRow[] {
  const { join } = strings.shell;
  const groups = (page?.groups ?? []).slice(0, 3).map((group) => groupRow(group, creator, strings));
  const courses = (page?.courses ?? []).slice(0, 1).map(({ id, title, pricePaise }): InsideRow => ({
    key: id,
    kind: 'course',
    title,
    meta: pricePaise ? join.coursePrice(rupees(pricePaise)) : join.courseWord,
  }));
  return [...groups, ...courses];
}
