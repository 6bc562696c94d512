/*
 * Draws a market note from shared blocks: a head, rows of facts, and a footer.
 */
import type { HubBodyProps } from '../../frame/hubBody';
import type { Acted } from '../../kit/actions/footData';
import { HubFooter } from '../../kit/actions/HubFooter';
import { type HubFactRow, HubFacts } from '../../kit/text/HubFacts';
import { type HubHeadData, HubTop } from '../../kit/text/HubTop';

export interface MarketNoteData extends HubHeadData, Acted {
  facts: readonly HubFactRow[];
  /**
   * Stands at the left of the footer beside the button, not among the facts, and may be left out.
   */
  note?: string | null;
}

export const MarketNoteChannel = ({ data }: HubBodyProps<MarketNoteData>) => (
  <>
    <HubTop head={data} />
    <HubFacts rows={data.facts} />
    <HubFooter left={data.note} action={data.action} />
  </>
);
