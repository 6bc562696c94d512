/*
 * Draws a report card from the fields in the card's own data, then lets the matching report type
 * take over once the query has delivered it. The type is found by id in the community's list. Its
 * title, description and price replace those of the card, and the delivery and free-changes facts
 * can show only from then on. Ordering goes through `onOpen`.
 */
import { useQuery } from '@tanstack/react-query';

import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { reportTypesQuery } from '@/core/queries/consults';

import type { HubBodyProps } from '../../frame/hubBody';
import { HubBand, HubPages } from '../../kit/pictures/HubBand';
import { HubMedia } from '../../kit/pictures/HubMedia';
import { HubTop } from '../../kit/text/HubTop';
import { V7Facts, V7Foot } from '../../kit/v7/V7Blocks';

export interface ReportData {
  /**
   * While this is empty the query stays off, and the card rests on its own data.
   */
  communityId: string;
  /** Also the id of its report type. */
  id: string;
  title: string;
  description?: string | null;
  /** Shown until the report type is read. */
  price?: string | null;
  imageUri?: string | null;
}

/** A report that is written to order. What its link does not tell comes from its type. */
export function Report({ data, onOpen }: HubBodyProps<ReportData>) {
  const words = useStrings().offers.hubV7B;
  const { communityId, id, imageUri } = data;
  const types = useQuery({
    ...reportTypesQuery(communityId),
    enabled: Boolean(communityId),
    staleTime: 60_000,
  });
  // Undefined while the list loads, after a failed first read, and when no type has this id; each
  // use below has a fallback for that.
  const sold = types.data?.find((each) => each.id === id);
  // Whole days are told in days: 48 hours leave no remainder and give withinDays(2), while 36 give
  // withinHours(36).
  const within = (hours: number) => (hours % 24 ? words.withinHours(hours) : words.withinDays(hours / 24));
  // An empty value marks a row that the filter below drops. Zero free changes count as empty too,
  // so that row is left out rather than showing 0.
  const facts = [
    { label: words.delivery, value: sold ? within(sold.dueHours) : '' },
    { label: words.format, value: words.pdf },
    { label: words.freeChanges, value: sold?.freeChanges ? String(sold.freeChanges) : '' },
  ];
  return (
    <>
      {imageUri ? (
        <HubMedia uri={imageUri} ratio={2.2} recyclingKey={id} />
      ) : (
        <HubBand height={108}>
          <HubPages />
        </HubBand>
      )}
      <HubTop
        head={{
          kicker: words.report,
          title: sold?.title ?? data.title,
          line: sold?.description ?? data.description,
        }}
      />
      <V7Facts rows={facts.filter(({ value }) => value)} />
      <V7Foot
        price={sold ? rupees(sold.pricePaise) : data.price}
        action={{ title: words.orderReport, icon: 'file', onPress: onOpen }}
      />
    </>
  );
}
