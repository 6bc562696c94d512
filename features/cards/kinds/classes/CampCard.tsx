/*
 * Lays out a camp card from data that arrives ready to show: a cover with the date range on it,
 * the head with the seats bar inside it, the fact rows, and the price with its button. Nothing is
 * fetched or kept here, so the same data and compact flag give the same card.
 */
import type { CompactBodyProps } from '../../frame/compactPair';
import type { HubCardAction } from '../../frame/hubBody';
import type { Discounted, Seats } from '../../kit/actions/footData';
import { HubMedia } from '../../kit/pictures/HubMedia';
import { type HubFactRow, HubFacts } from '../../kit/text/HubFacts';
import { type HubHeadData, HubTop } from '../../kit/text/HubTop';
import { V7RangeTile } from '../../kit/v7/V7RangeTile';
import { V8Action } from '../../kit/v8/V8Action';
import { SeatsBar } from './SeatsBar';

export interface CampData extends HubHeadData, Discounted {
  coverUri?: string | null;
  startsAt: string;
  endsAt?: string | null;
  /**
   * Null or missing seats need no check in the body, since SeatsBar itself returns null for them.
   */
  seats?: Seats | null;
  facts: readonly HubFactRow[];
  action: HubCardAction;
}

export const CampBody = ({ data, compact }: CompactBodyProps<CampData>) => (
  <>
    <HubMedia uri={data.coverUri} height={[140, 100]} icon="ticket">
      <V7RangeTile startsAt={data.startsAt} endsAt={data.endsAt} />
    </HubMedia>
    <HubTop head={data} gap={10}>
      <SeatsBar seats={data.seats} />
    </HubTop>
    <HubFacts rows={data.facts} />
    <V8Action compact={compact} price={data.price} was={data.was} note={data.note} action={data.action} />
  </>
);
