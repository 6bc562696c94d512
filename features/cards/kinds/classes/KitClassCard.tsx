/*
 * Lays out a class with its kit: a row of pictures, the head, the steps, and a footer with the
 * price before and after a reduction. The compact flag changes just the pictures here, which
 * become wider for their height, from 1.5 to 2.05.
 */
import type { CompactBodyProps } from '../../frame/compactPair';
import type { Reduced } from '../../kit/actions/footData';
import { HubFooter } from '../../kit/actions/HubFooter';
import type { HubStep } from '../../kit/actions/stepsOf';
import { StepsSection } from '../../kit/actions/StepsSection';
import { HubMedia } from '../../kit/pictures/HubMedia';
import { PhotoRow } from '../../kit/pictures/PhotoRow';
import { type HubHeadData, HubTop } from '../../kit/text/HubTop';

export interface KitClassData extends HubHeadData, Reduced {
  /**
   * Order matters: the first picture falls under the box icon and later ones under the book. A
   * null keeps its place, so the icons do not shift.
   */
  images: readonly (string | null)[];
  recyclingKey: string;
  steps: readonly HubStep[];
}

/** A class that comes with a kit. */
export const KitClass = ({ data, compact }: CompactBodyProps<KitClassData>) => (
  <>
    <PhotoRow>
      {data.images.map((uri, at) => (
        <HubMedia
          key={at}
          uri={uri}
          ratio={compact ? 2.05 : 1.5}
          icon={at ? 'book' : 'box'}
          recyclingKey={`${data.recyclingKey}-${at}`}
        />
      ))}
    </PhotoRow>
    <HubTop head={data} />
    <StepsSection steps={data.steps} />
    <HubFooter price={data.price} was={data.was} action={data.action} />
  </>
);
