/*
 * Lays out the card of a file that is sold: drawing, head with chips, bullets, facts and a footer
 * with the price. The caller supplies the drawing as a ready element, so this layout knows nothing
 * of the kind.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { Reduced } from '../../kit/actions/footData';
import { HubFooter } from '../../kit/actions/HubFooter';
import { HubChips } from '../../kit/text/HubChips';
import { type HubFactRow, HubFacts } from '../../kit/text/HubFacts';
import { HubSection } from '../../kit/text/HubSection';
import { type HubHeadData, HubTop } from '../../kit/text/HubTop';
import { V7Bullets } from '../../kit/v7/V7Bullets';

export interface FileKitData extends HubHeadData, Reduced {
  /**
   * Order matters, since the list is cut from the end: three chips show, or two when compact.
   */
  chips: readonly string[];
  /** What the file holds. */
  bullets: readonly string[];
  /**
   * All rows show at full size, but just the first two when compact.
   */
  facts: readonly HubFactRow[];
}

interface FileKitBodyProps {
  data: FileKitData;
  /**
   * Hidden from screen readers, so it must not carry anything that the text does not say.
   */
  art: ReactNode;
  compact: boolean;
}

/** A file that is sold, under a drawing of its kind. */
export const FileKitBody = ({ data, art, compact }: FileKitBodyProps) => (
  <>
    <View aria-hidden>{art}</View>
    <HubTop head={data}>
      <HubChips items={data.chips.slice(0, compact ? 2 : 3)} />
    </HubTop>
    {data.bullets.length ? (
      <HubSection>
        <V7Bullets items={data.bullets.slice(0, 3)} />
      </HubSection>
    ) : null}
    <HubFacts rows={compact ? data.facts.slice(0, 2) : data.facts} />
    <HubFooter price={data.price} was={data.was} action={data.action} />
  </>
);
