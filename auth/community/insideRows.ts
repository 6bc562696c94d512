import type { GroupPrice } from '@/contract/group';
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

const paidLine = ({ pricePaise, interval }: GroupPrice, { qa1, redirectNL, shell }: Strings) =>
  interval === 'month'
    ? shell.join.paidMonth(rupees(pricePaise))
    : redirectNL.groupMeta(qa1.get.priceTag(rupees(pricePaise), interval));

function groupRow(
  { id, name, type, joinMode, price, membersCanPost, postsPerWeek }: PublicCommunityPage['groups'][number],
  creator: string,
  strings: Strings,
): InsideRow {
  const {
    p17Groups,
    shell: { join },
  } = strings;
  const row = { key: id, title: name };
  if (type === 'broadcast') return { ...row, kind: 'channel', meta: join.channelBy(creator) };
  if (joinMode === 'payment' && price) return { ...row, kind: 'paid', meta: paidLine(price, strings) };
  if (joinMode === 'approval') return { ...row, kind: 'open', meta: p17Groups.settings.types.private.title };
  if (membersCanPost === false) return { ...row, kind: 'open', meta: join.channelBy(creator) };
  const busy = p17Groups.busy(postsPerWeek ?? 0);
  return { ...row, kind: 'open', meta: [join.everyoneChats, busy].filter(Boolean).join(' · ') };
}

/** The first of what a community holds: three groups and a course. */
export function insideRows(
  page: Pick<PublicCommunityPage, 'groups' | 'courses'> | undefined,
  creator: string,
  strings: Strings,
): InsideRow[] {
  const {
    qa1,
    shell: { join },
  } = strings;
  const groups = (page?.groups ?? []).slice(0, 3).map((group) => groupRow(group, creator, strings));
  const courses = (page?.courses ?? []).slice(0, 1).map(({ id, title, pricePaise, interval }): InsideRow => ({
    key: id,
    kind: 'course',
    title,
    meta: pricePaise ? join.coursePrice(qa1.get.priceTag(rupees(pricePaise), interval)) : join.courseWord,
  }));
  return [...groups, ...courses];
}
