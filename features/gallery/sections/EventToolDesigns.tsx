/*
 * Draws two event management designs, sales and rooms, from demo data with handlers that do
 * nothing.
 */
import { ManageSell13, manageSell13Demo } from '@/features/event-manage/designs/ManageSell13';
import { ManageSell36, manageSell36Demo } from '@/features/event-manage/designs/ManageSell36';
import type { GallerySection } from '@/kit/gallery/GallerySection';

import { DesignPage } from '../DesignPage';

const nothing = () => undefined;
/**
 * These handlers are common to both designs. They are spread after the demo data, so they win over
 * handlers of the same name in it.
 */
const page = { onBack: nothing, onOpen: nothing, onAction: nothing };

const Samples = () => (
  <>
    <DesignPage label="An event's sales">
      <ManageSell13
        {...manageSell13Demo}
        {...page}
        onHeaderEdit={nothing}
        onShareTrip={nothing}
        onCancelTrip={nothing}
      />
    </DesignPage>
    <DesignPage label="Rooms">
      <ManageSell36 {...manageSell36Demo} {...page} onHeaderPlus={nothing} />
    </DesignPage>
  </>
);

export const section: GallerySection = { title: 'EventToolDesigns', Samples };
