import { ManageSet07, manageSet07Demo } from '@/features/niche/setup/ManageSet07';
import { ManageSet08, manageSet08Demo } from '../pieces/members/ManageSet08';
import { ManageMem07, manageMem07Demo } from '@/features/team/people/ManageMem07';
import type { GallerySection } from '@/kit/gallery/GallerySection';

import { DesignPage } from '../DesignPage';

const none = () => undefined;

const Samples = () => (
  <>
    <DesignPage label="Team">
      <ManageMem07 {...manageMem07Demo} onBack={none} onHeaderPlus={none} onOpen={none} />
    </DesignPage>
    <DesignPage label="What new members answered">
      <ManageSet07 {...manageSet07Demo} onBack={none} />
    </DesignPage>
    <DesignPage label="Paid groups that wait">
      <ManageSet08 {...manageSet08Demo} onBack={none} onAction={none} />
    </DesignPage>
  </>
);

export const section: GallerySection = { title: 'AdminDesigns', Samples };
