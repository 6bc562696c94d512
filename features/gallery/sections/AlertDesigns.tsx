import { BuyCareer06, buyCareer06Demo } from '@/features/alertPosts/designs/BuyCareer06';
import { BuyGadget02, buyGadget02Demo } from '@/features/alertPosts/designs/BuyGadget02';
import { BuyTrade07, buyTrade07Demo } from '@/features/alertPosts/designs/BuyTrade07';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';

const nothing = () => undefined;
const page = { onBack: nothing, onOpen: nothing };

const Samples = () => (
  <>
    <Sample label="Jobs">
      <BuyCareer06 {...buyCareer06Demo} {...page} onHeaderFilter={nothing} />
    </Sample>
    <Sample label="Deals">
      <BuyGadget02 {...buyGadget02Demo} {...page} />
    </Sample>
    <Sample label="Market notes">
      <BuyTrade07 {...buyTrade07Demo} onBack={nothing} />
    </Sample>
  </>
);

export const section: GallerySection = { title: 'AlertDesigns', Samples };
