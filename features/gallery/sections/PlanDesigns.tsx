import { useState } from 'react';

import { manageMoney04Demo, manageMoney07Demo, manageMoney14Demo } from '../pieces/money/plansDemos';
import { ManageMoney04 } from '@/features/money/plans/designs/ManageMoney04';
import { ManageMoney07 } from '@/features/money/plans/designs/ManageMoney07';
import { ManageMoney14 } from '@/features/money/plans/designs/ManageMoney14';
import type { GallerySection } from '@/kit/gallery/GallerySection';

import { DesignPage } from '../DesignPage';

function Samples() {
  const [chip, setChip] = useState(0);
  const [seg, setSeg] = useState(0);
  return (
    <>
      <DesignPage label="Plans and pricing">
        <ManageMoney04 {...manageMoney04Demo} onHeaderPlus={() => undefined} />
      </DesignPage>
      <DesignPage label="Subscribers">
        <ManageMoney14
          {...manageMoney14Demo}
          chip={chip}
          onChip={setChip}
          onHeaderDownload={() => undefined}
        />
      </DesignPage>
      <DesignPage label="Renewals">
        <ManageMoney07 {...manageMoney07Demo} seg={seg} onSeg={setSeg} />
      </DesignPage>
    </>
  );
}

export const section: GallerySection = { title: 'PlanDesigns', Samples };
