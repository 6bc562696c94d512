import { ManageMem12, manageMem12Demo } from '@/features/admin/import/ManageMem12';
import { ManageMem13, manageMem13Demo } from '@/features/admin/import/ManageMem13';
import { ManageMem14, manageMem14Demo } from '@/features/admin/import/ManageMem14';
import { ManageGrow28, manageGrow28Demo } from '@/features/integrations/ManageGrow28';
import { ManageMem01, manageMem01Demo } from '../pieces/members/ManageMem01';
import type { GallerySection } from '@/kit/gallery/GallerySection';

import { DesignPage } from '../DesignPage';

const none = () => undefined;

const Samples = () => (
  <>
    <DesignPage label="Members">
      <ManageMem01 {...manageMem01Demo} onBack={none} onHeaderSearch={none} onOpen={none} />
    </DesignPage>
    <DesignPage label="The link of a move" bar={100}>
      <ManageMem12 {...manageMem12Demo} onBack={none} />
    </DesignPage>
    <DesignPage label="Who has paid" bar={100}>
      <ManageMem13 {...manageMem13Demo} onBack={none} />
    </DesignPage>
    <DesignPage label="How a move goes" bar={100}>
      <ManageMem14 {...manageMem14Demo} onBack={none} />
    </DesignPage>
    <DesignPage label="Members from a website">
      <ManageGrow28 {...manageGrow28Demo} onBack={none} />
    </DesignPage>
  </>
);

export const section: GallerySection = { title: 'MemberDesigns', Samples };
