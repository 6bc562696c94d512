/*
 * Lays out a speaking session card as head, facts and footer. The footer receives both the price
 * and the going text, and leaves the choice between them to HubFooter, so nothing is checked here.
 */
import type { HubBodyProps } from '../../frame/hubBody';
import type { Priced } from '../../kit/actions/footData';
import { HubFooter } from '../../kit/actions/HubFooter';
import { type HubFactRow, HubFacts } from '../../kit/text/HubFacts';
import { type HubHeadData, HubTop } from '../../kit/text/HubTop';

export interface SpeakingSessionData extends HubHeadData, Priced {
  facts: readonly HubFactRow[];
  /** Shows where there is no price. */
  going?: string | null;
}

export const SpeakingSessionChannel = ({ data }: HubBodyProps<SpeakingSessionData>) => (
  <>
    <HubTop head={data} />
    <HubFacts rows={data.facts} />
    <HubFooter price={data.price} left={data.going} action={data.action} />
  </>
);
