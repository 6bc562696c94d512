import { ManageSell28, manageSell28Demo } from '@/features/intake/manage/ManageSell28';
import { ManageSell28b2, manageSell28b2Demo } from '@/features/intake/manage/ManageSell28b2';
import { ManageSell29, manageSell29Demo } from '@/features/intake/manage/ManageSell29';
import { tBuy01Demo, TBuy01Pane } from '../pieces/consults/TBuy01';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';

const Samples = () => (
  <>
    <Sample label="All forms">
      <ManageSell28 {...manageSell28Demo} />
    </Sample>
    <Sample label="One form">
      <ManageSell28b2 {...manageSell28b2Demo} />
    </Sample>
    <Sample label="Answers">
      <ManageSell29 {...manageSell29Demo} />
    </Sample>
    <Sample label="A consult to buy">
      <TBuy01Pane {...tBuy01Demo} />
    </Sample>
  </>
);

export const section: GallerySection = { title: 'IntakeDesigns', Samples };
