/*
 * Shows the pages for custom work from demo data, from the buyer's first view through one style
 * and its order to the creator's list. Handlers are empty, so paying or ordering here has no
 * effect.
 */
import type { GallerySection } from '@/kit/gallery/GallerySection';

import { BuyAi09, buyAi09Demo } from '../../work/designs/BuyAi09';
import { BuyMto02, buyMto02Demo } from '../../work/designs/BuyMto02';
import { BuyMto05, buyMto05Demo } from '../../work/designs/BuyMto05';
import { BuyMto12, buyMto12Demo } from '../../work/designs/BuyMto12';
import { ManageSell24, manageSell24Demo } from '../../work/styles/ManageSell24';
import { DesignPage } from '../DesignPage';

const nothing = () => undefined;
/**
 * The three handlers shared by several designs, spread after the demo props to override them. Two
 * of the pages take no onAction and name their handlers one by one instead.
 */
const page = { onBack: nothing, onOpen: nothing, onAction: nothing };

const Samples = () => (
  <>
    <DesignPage label="Built for you">
      <BuyAi09 {...buyAi09Demo} {...page} />
    </DesignPage>
    <DesignPage label="One style" bar={110}>
      <BuyMto02 {...buyMto02Demo} onBack={nothing} onHeaderShare={nothing} onOrder={nothing} />
    </DesignPage>
    <DesignPage label="Its order" bar={140}>
      <BuyMto05 {...buyMto05Demo} {...page} onPay={nothing} />
    </DesignPage>
    <DesignPage label="All that was ordered">
      <BuyMto12 {...buyMto12Demo} onBack={nothing} onOpen={nothing} onChip={nothing} />
    </DesignPage>
    <DesignPage label="A creator's custom orders">
      <ManageSell24 {...manageSell24Demo} {...page} onToggle={nothing} onNewStyleYourStyles={nothing} />
    </DesignPage>
  </>
);

export const section: GallerySection = { title: 'WorkDesigns', Samples };
