/*
 * Shows the buyer's side of the shop with demo data: three dialogs that open from a button, then
 * whole pages placed straight into samples. One state value says which dialog is open, and every
 * answer in a dialog clears it. No payment or order is made from here, as the handlers either
 * close the dialog or do nothing.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Button } from '@/kit/buttons/Button';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';

import { BuyArts04, buyArts04Demo } from '../../market/designs/BuyArts04';
import { BuyParent06, buyParent06Demo } from '../../market/designs/BuyParent06';
import { BuyPay36, buyPay36Demo } from '../pieces/market/BuyPay36';
import { BuyShop12, buyShop12Demo } from '../../market/designs/BuyShop12';
import { BuyStyle05, buyStyle05Demo } from '../pieces/market/BuyStyle05';
import { BuyTrade04, buyTrade04Demo } from '../../market/designs/BuyTrade04';
import { DialogB06, dialogB06Demo } from '../../market/designs/DialogB06';
import { DialogB13, dialogB13Demo } from '../pieces/market/DialogB13';

const nothing = () => undefined;
/**
 * These are spread after each demo, so they replace handlers of the same name there.
 */
const page = {
  onBack: nothing,
  onOpen: nothing,
  onAction: nothing,
  onHeaderBag: nothing,
  onPressPc: nothing,
};

function Samples() {
  // Holds the title of the open dialog or null, so at most one is open at a time.
  const [open, setOpen] = useState<string | null>(null);
  const close = () => setOpen(null);
  // The name must be the very string given to opener for the same sample. Pressing 'Stop it'
  // stores that title, so dialogOpen becomes true for the stopped payment and false for the other
  // two. A name that differs in one letter would leave its dialog shut.
  const asking = (name: string) => ({ ...page, dialogOpen: open === name, onCloseDialog: close });
  // The title does double duty as the button's text and as the key in open, so renaming a button
  // means renaming it in asking too.
  const opener = (name: string) => <Button variant="secondary" title={name} onPress={() => setOpen(name)} />;
  return (
    <>
      <Sample label="An unpaid order">
        <DialogB06 {...dialogB06Demo} {...asking('Ask to pay')} onPayNow={close} onLater={close} />
        {opener('Ask to pay')}
      </Sample>
      <Sample label="Sold out in the bag">
        <DialogB13
          {...dialogB13Demo}
          {...asking('Sell it out')}
          onChooseAnotherColour={close}
          onOrderTheOnly={close}
        />
        {opener('Sell it out')}
      </Sample>
      <Sample label="A stopped payment">
        <BuyPay36 {...buyPay36Demo} {...asking('Stop it')} onOK={close} onWhatThisMeans={close} />
        {opener('Stop it')}
      </Sample>
      <Sample label="A bundle">
        <View style={{ paddingBottom: 100 }}>
          <BuyShop12
            {...buyShop12Demo}
            imageFitCover={null}
            {...page}
            onHeaderShare={nothing}
            onBuy={nothing}
          />
        </View>
      </Sample>
      <Sample label="Trackers">
        <BuyTrade04 {...buyTrade04Demo} {...page} />
      </Sample>
      <Sample label="Activity kits">
        <BuyParent06 {...buyParent06Demo} {...page} />
      </Sample>
      <Sample label="Patterns">
        <BuyArts04 {...buyArts04Demo} {...page} />
      </Sample>
      <Sample label="Lookbooks">
        <BuyStyle05 {...buyStyle05Demo} {...page} />
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'ShopDesigns', Samples };
