import { useState } from 'react';

import {
  manageMoney01Demo,
  manageMoney18Demo,
  manageMoney19Demo,
  tMan04Demo,
  wManage02Demo,
} from '../pieces/money/earningsDemos';
import { ManageMoney01 } from '@/features/money/earnings/designs/ManageMoney01';
import { ManageMoney18 } from '@/features/money/earnings/designs/ManageMoney18';
import { ManageMoney19 } from '@/features/money/earnings/designs/ManageMoney19';
import { TMan04Pane2, TMan04PaneBlock2, TMan04PaneHeader } from '@/features/money/earnings/designs/TMan04';
import { WManage02Dcol, WManage02Lcol } from '@/features/money/earnings/designs/WManage02';
import {
  dialogE20Demo,
  manageMoney02Demo,
  manageMoney15Demo,
  manageMoney16Demo,
  manageMoney17Demo,
  manageMoney20Demo,
} from '../pieces/money/payoutsDemos';
import { DialogE20 } from '@/features/money/payouts/designs/DialogE20';
import { ManageMoney02 } from '@/features/money/payouts/designs/ManageMoney02';
import { ManageMoney15 } from '@/features/money/payouts/designs/ManageMoney15';
import { ManageMoney16 } from '@/features/money/payouts/designs/ManageMoney16';
import { ManageMoney17 } from '@/features/money/payouts/designs/ManageMoney17';
import { ManageMoney20 } from '@/features/money/payouts/designs/ManageMoney20';
import type { GallerySection } from '@/kit/gallery/GallerySection';

import { DesignPage, DialogPage } from '../DesignPage';

const nothing = () => undefined;
const BAR = 110;

function Payouts() {
  const [chip, setChip] = useState(0);
  return <ManageMoney15 {...manageMoney15Demo} chip={chip} onChip={setChip} onHeaderDownload={nothing} />;
}

const Samples = () => (
  <>
    <DesignPage label="Earnings">
      <ManageMoney01 {...manageMoney01Demo} onHeaderDownload={nothing} onOpen={nothing} />
    </DesignPage>
    <DesignPage label="Payouts pause">
      <ManageMoney18 {...manageMoney18Demo} onHeaderDownload={nothing} />
    </DesignPage>
    <DesignPage label="Money waits for its creator">
      <ManageMoney19 {...manageMoney19Demo} />
    </DesignPage>
    <DesignPage label="Payouts">
      <Payouts />
    </DesignPage>
    <DesignPage label="A late payout">
      <ManageMoney02 {...manageMoney02Demo} onHeaderShare={nothing} />
    </DesignPage>
    <DesignPage label="A payout that failed" bar={BAR}>
      <ManageMoney16 {...manageMoney16Demo} />
    </DesignPage>
    <DesignPage label="A payout that came back" bar={BAR}>
      <ManageMoney17 {...manageMoney17Demo} />
    </DesignPage>
    <DesignPage label="A UPI ID" bar={BAR}>
      <ManageMoney20 {...manageMoney20Demo} />
    </DesignPage>
    <DialogPage
      label="Change the bank account"
      draw={(dialog) => <DialogE20 {...dialogE20Demo} {...dialog} />}
    />
    <DesignPage label="Tools beside the earnings">
      <TMan04PaneHeader />
      <TMan04PaneBlock2 {...tMan04Demo} />
      <TMan04Pane2 {...tMan04Demo} />
    </DesignPage>
    <DesignPage label="The wide money desk">
      <WManage02Lcol {...wManage02Demo} />
      <WManage02Dcol {...wManage02Demo} />
    </DesignPage>
  </>
);

export const section: GallerySection = { title: 'MoneyDesigns', Samples };
