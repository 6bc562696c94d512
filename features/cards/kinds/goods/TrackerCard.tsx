/*
 * Draws the card of a tracker, which has no picture: a head, and a footer that is handed both the
 * price and the file line.
 */
import type { HubBodyProps } from '../../frame/hubBody';
import type { Priced } from '../../kit/actions/footData';
import { HubFooter } from '../../kit/actions/HubFooter';
import { type HubHeadData, HubTop } from '../../kit/text/HubTop';

export interface TrackerData extends HubHeadData, Priced {
  /** Shows where there is no price. */
  fileLine?: string | null;
}

export const TrackerChannel = ({ data }: HubBodyProps<TrackerData>) => (
  <>
    <HubTop head={data} />
    <HubFooter price={data.price} left={data.fileLine} action={data.action} />
  </>
);
