/*
 * Lays out the seller's market screens and two of its dialogs with demo data, so they can be
 * looked at without a real shop. Pages sit in DesignPage with handlers that do nothing. Dialogs
 * are drawn through DialogPage, which passes in the props that the dialog needs, among them the
 * one that closes it.
 */
import type { GallerySection } from '@/kit/gallery/GallerySection';

import { DialogB09, dialogB09Demo } from '../pieces/market/DialogB09';
import { DialogE23, dialogE23Demo } from '../pieces/market/DialogE23';
import { ManageSell03, manageSell03Demo } from '../pieces/market/ManageSell03';
import { ManageSell27, manageSell27Demo } from '../../market-manage/designs/ManageSell27';
import { ManageSell31, manageSell31Demo } from '../../market-manage/designs/ManageSell31';
import { ManageSell55, manageSell55Demo } from '../pieces/market/ManageSell55';
import { DesignPage, DialogPage } from '../DesignPage';

const nothing = () => undefined;
/**
 * This is spread after the demo props, so these handlers replace any of the same name there. In
 * the dialogs the props from DialogPage come later still and win over both.
 */
const page = { onBack: nothing, onOpen: nothing, onAction: nothing };

/**
 * The answers inside a dialog are wired to onCloseDialog, so choosing to delete or to hide just
 * closes it and changes no product. Saving a draft and publishing do nothing at all, and leave the
 * dialog as it is.
 */
const Samples = () => (
  <>
    <DesignPage label="Sizes" bar={120}>
      <ManageSell03
        {...manageSell03Demo}
        {...page}
        onHeaderPlus={nothing}
        onToggleTurnOffSoldOutOptions={nothing}
        onAddAnOption={nothing}
      />
    </DesignPage>
    <DesignPage label="Picks">
      <ManageSell27 {...manageSell27Demo} {...page} onHeaderPlus={nothing} />
    </DesignPage>
    <DesignPage label="Return" bar={120}>
      <ManageSell31 {...manageSell31Demo} {...page} />
    </DesignPage>
    <DesignPage label="Unlisted" bar={120}>
      <ManageSell55
        {...manageSell55Demo}
        {...page}
        onHeaderMore={nothing}
        onAskTheTeam={nothing}
        onEditListing={nothing}
      />
    </DesignPage>
    <DialogPage
      label="Delete a product"
      draw={(dialog) => (
        <DialogB09
          {...dialogB09Demo}
          {...page}
          {...dialog}
          onDeleteProduct={dialog.onCloseDialog}
          onHideInstead={dialog.onCloseDialog}
          onCancel={dialog.onCloseDialog}
        />
      )}
    />
    <DialogPage
      label="Ask to verify"
      bar={120}
      draw={(dialog) => (
        <DialogE23
          {...dialogE23Demo}
          {...page}
          {...dialog}
          onVerifyNow={dialog.onCloseDialog}
          onLater={dialog.onCloseDialog}
          onSaveDraft={nothing}
          onPublish={nothing}
        />
      )}
    />
  </>
);

export const section: GallerySection = { title: 'SellerDesigns', Samples };
