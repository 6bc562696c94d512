import { Home08, home08Demo } from '@/features/alerts/designs/Home08';
import type { GallerySection } from '@/kit/gallery/GallerySection';

import { DesignPage } from '../DesignPage';

const nothing = () => undefined;
const page = { onBack: nothing, onOpen: nothing };

const Samples = () => (
  <DesignPage label="Alerts">
    <Home08 {...home08Demo} {...page} onHeaderSliders={nothing} onChip={nothing} />
  </DesignPage>
);

export const section: GallerySection = { title: 'NotificationDesigns', Samples };
