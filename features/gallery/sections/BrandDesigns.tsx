import { useState } from 'react';

import { WorkB06 } from '../pieces/growth/WorkB06';
import { manageGrow22Demo, manageIns01Demo, manageIns06Demo, workB06Demo } from '../pieces/growth/demos';
import { ManageIns01 } from '@/features/growth/insights/ManageIns01';
import { ManageIns06 } from '../pieces/growth/ManageIns06';
import { ManageGrow22 } from '../pieces/growth/ManageGrow22';
import type { GallerySection } from '@/kit/gallery/GallerySection';

import { DesignPage } from '../DesignPage';

function Samples() {
  const [chip, setChip] = useState(0);
  const [seg, setSeg] = useState(0);
  return (
    <>
      <DesignPage label="Deals with brands">
        <WorkB06 {...workB06Demo} chip={chip} onChip={setChip} />
      </DesignPage>
      <DesignPage label="A media kit" bar={90}>
        <ManageGrow22 {...manageGrow22Demo} onHeaderShare={() => undefined} />
      </DesignPage>
      <DesignPage label="How a community grows">
        <ManageIns01 {...manageIns01Demo} seg={seg} onSeg={setSeg} />
      </DesignPage>
      <DesignPage label="How its posts go down">
        <ManageIns06 {...manageIns06Demo} seg={seg} onSeg={setSeg} />
      </DesignPage>
    </>
  );
}

export const section: GallerySection = { title: 'BrandDesigns', Samples };
