import { useState } from 'react';

import { Button } from '@/kit/buttons/Button';
import type { GallerySection } from '@/kit/gallery/GallerySection';

import { ManageMoney11, manageMoney11Demo } from '../../money/reports/ManageMoney11';
import { DialogE19, dialogE19Demo } from '../pieces/money/DialogE19';
import { ManageSafe12, manageSafe12Demo } from '../../verification/designs/ManageSafe12';
import { ManageSafe14, manageSafe14Demo } from '../../verification/designs/ManageSafe14';
import { DesignPage } from '../DesignPage';

const nothing = () => undefined;

function Credentials() {
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <DialogE19
        {...dialogE19Demo}
        dialogOpen={open}
        onBack={nothing}
        onAction={() => setOpen(true)}
        onCloseDialog={close}
        onWithdraw={close}
        onKeepIt={close}
      />
      <Button variant="secondary" title="Withdraw" onPress={() => setOpen(true)} />
    </>
  );
}

const Samples = () => (
  <>
    <DesignPage label="A creator’s selfie" bar={100}>
      <ManageSafe12 {...manageSafe12Demo} onBack={nothing} onActionRow1={nothing} onTakeSelfie={nothing} />
    </DesignPage>
    <DesignPage label="A creator’s profile" bar={100}>
      <ManageSafe14 {...manageSafe14Demo} onBack={nothing} onCopy={nothing} onSendForReview={nothing} />
    </DesignPage>
    <DesignPage label="Credentials">
      <Credentials />
    </DesignPage>
    <DesignPage label="Reports">
      <ManageMoney11 {...manageMoney11Demo} onBack={nothing} onDownload={nothing} />
    </DesignPage>
  </>
);

export const section: GallerySection = { title: 'PaperDesigns', Samples };
