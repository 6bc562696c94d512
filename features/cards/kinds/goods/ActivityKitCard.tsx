/*
 * Draws the card of an activity kit: picture, head, what the box holds, a stock bar and a footer
 * with the price. The box list and the stock bar each vanish together with their section when
 * there is nothing to show.
 */
import { useStrings } from '@/core/locale/useStrings';

import type { CompactBodyProps } from '../../frame/compactPair';
import type { Reduced } from '../../kit/actions/footData';
import { HubFooter } from '../../kit/actions/HubFooter';
import { HubMedia } from '../../kit/pictures/HubMedia';
import { HubSection } from '../../kit/text/HubSection';
import { type HubHeadData, HubTop } from '../../kit/text/HubTop';
import { LabelledSection } from '../../kit/text/LabelledSection';
import { V7Bar } from '../../kit/v7/V7Blocks';
import { V7Bullets } from '../../kit/v7/V7Bullets';

export interface ActivityKitData extends HubHeadData, Reduced {
  imageUri?: string | null;
  recyclingKey: string;
  /**
   * The first five are listed and the rest dropped without a hint, so the main items belong in
   * front.
   */
  inBox: readonly string[];
  /**
   * Null or missing hides the bar. A `value` of 0 still shows it, since the check is on the object
   * and not on the number.
   */
  stock?: { value: number; label: string } | null;
}

/**
 * `compact` changes the picture's ratio here and nothing else.
 */
export function ActivityKit({ data, compact }: CompactBodyProps<ActivityKitData>) {
  const { inTheBox } = useStrings().offers.hubV7CA;
  return (
    <>
      <HubMedia uri={data.imageUri} ratio={compact ? 3.4 : 2.4} icon="box" recyclingKey={data.recyclingKey} />
      <HubTop head={data} />
      {data.inBox.length ? (
        <LabelledSection label={inTheBox}>
          <V7Bullets items={data.inBox.slice(0, 5)} />
        </LabelledSection>
      ) : null}
      {data.stock ? (
        <HubSection>
          <V7Bar {...data.stock} />
        </HubSection>
      ) : null}
      <HubFooter price={data.price} was={data.was} action={data.action} />
    </>
  );
}
