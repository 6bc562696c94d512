/*
 * Shows two studio pages, one while loading and one for a content manager, from demo data. The
 * handlers come after the demo props and do nothing, so presses lead nowhere.
 */
import { Manage06, manage06Demo } from '@/features/studio/designs/Manage06';
import { State04, state04Demo } from '../pieces/studio/State04';
import type { GallerySection } from '@/kit/gallery/GallerySection';

import { DesignPage } from '../DesignPage';

const nothing = () => undefined;

const Samples = () => (
  <>
    <DesignPage label="The studio while it loads">
      <State04 {...state04Demo} onHeaderSearch={nothing} onHeaderPlus={nothing} onRowRow1={nothing} />
    </DesignPage>
    <DesignPage label="The studio of a content manager">
      <Manage06 {...manage06Demo} onHeaderSearch={nothing} onOpen={nothing} onAction={nothing} />
    </DesignPage>
  </>
);

export const section: GallerySection = { title: 'StudioDesigns', Samples };
