/*
 * Shows two tournament pages and the dialog for withdrawing a squad, all from demo data. Presses
 * on the pages do nothing, and in the dialog both answers close it without touching a squad.
 */
import { BuyGame02, buyGame02Demo } from '../pieces/tournaments/BuyGame02';
import { BuyGame13, buyGame13Demo } from '../pieces/tournaments/BuyGame13';
import { DialogB33, dialogB33Demo } from '../pieces/tournaments/DialogB33';
import type { GallerySection } from '@/kit/gallery/GallerySection';

import { DesignPage, DialogPage } from '../DesignPage';

const nothing = () => undefined;
/**
 * Spread after the demo props and, in the dialog, before those from DialogPage, so that the
 * dialog's own closing and opening props have the last word.
 */
const page = { onBack: nothing, onOpen: nothing };

const Samples = () => (
  <>
    <DesignPage label="Tournaments">
      <BuyGame02 {...buyGame02Demo} onBack={nothing} />
    </DesignPage>
    <DesignPage label="A cancelled tournament">
      <BuyGame13 {...buyGame13Demo} {...page} onAction={nothing} />
    </DesignPage>
    <DialogPage
      label="Withdraw a squad"
      draw={(dialog) => (
        <DialogB33
          {...dialogB33Demo}
          {...page}
          {...dialog}
          onWithdrawSquad={dialog.onCloseDialog}
          onStayIn={dialog.onCloseDialog}
        />
      )}
    />
  </>
);

export const section: GallerySection = { title: 'TournamentDesigns', Samples };
