/*
 * Draws two event pages from fixed demo data, one sold out and one not yet on sale. Their buttons
 * share a handler that does nothing, and each page passes its own bar number to the frame.
 */
import type { GallerySection } from '@/kit/gallery/GallerySection';

import { BuyEvent07, buyEvent07Demo } from '../../events/designs/BuyEvent07';
import { BuyEvent15, buyEvent15Demo } from '../../events/designs/BuyEvent15';
import { DesignPage } from '../DesignPage';

const nothing = () => undefined;

const Samples = () => (
  <>
    <DesignPage label="Sold out" bar={130}>
      <BuyEvent07 {...buyEvent07Demo} onHeaderShare={nothing} onAskHost={nothing} onJoinWaitlist={nothing} />
    </DesignPage>
    <DesignPage label="Not on sale yet" bar={100}>
      <BuyEvent15 {...buyEvent15Demo} onHeaderShare={nothing} onRemindMe={nothing} />
    </DesignPage>
  </>
);

export const section: GallerySection = { title: 'EventStates', Samples };
