import type { EndKind, RowItem, RowLead } from '@/kit/design/RowItem';

interface Drawn {
  leads?: readonly RowLead['k'][];
  ends?: readonly EndKind[];
  /** Marks of money keep their colour of danger. */
  danger?: boolean;
  chevron?: boolean;
  action?: boolean;
}

/** What a page shows of a row: it leaves out the pieces that it does not know. */
export function rowOf(row: RowItem, { leads = [], ends = [], danger, chevron, action }: Drawn): RowItem {
  const { key, text, meta, lead, leadNode } = row;
  const known = lead && leads.includes(lead.k) ? lead : undefined;
  return {
    key,
    text,
    meta,
    leadNode,
    lead: known?.k === 'io' && !danger ? { ...known, danger: false } : known,
    ends: row.ends?.filter(({ k }) => ends.includes(k)),
    chevron: chevron ? row.chevron : undefined,
    action: action ? row.action : undefined,
  };
}
