/*
 * Shows the pages and dialogs around events and trips with demo data: a retreat, terms, a ticket
 * and a stay, then cancelling a seat and choosing a calendar. Pages get handlers that do nothing,
 * and dialogs get theirs from DialogPage through the draw function. No seat is held, no ticket
 * cancelled and no calendar written to.
 */
import type { GallerySection } from '@/kit/gallery/GallerySection';

import { BuyEvent05, buyEvent05Demo } from '../pieces/events/BuyEvent05';
import { BuyEvent14, buyEvent14Demo } from '../pieces/events/BuyEvent14';
import { BuyTravel04, buyTravel04Demo } from '../pieces/events/BuyTravel04';
import { BuyWell06, buyWell06Demo } from '../../events/designs/BuyWell06';
import { DialogB02, dialogB02Demo } from '../pieces/events/DialogB02';
import { DialogB05, dialogB05Demo } from '../pieces/events/DialogB05';
import { DesignPage, DialogPage } from '../DesignPage';

const nothing = () => undefined;
/**
 * Common to the pages and dialogs here. It follows the demo props so that it overrides them, and
 * handlers that only one design needs are passed beside it.
 */
const page = { onBack: nothing, onOpen: nothing, onAction: nothing };

/**
 * In the calendar dialog, pressing an option does nothing while adding or declining closes it, so
 * the choice shown stays that of the demo data.
 */
const Samples = () => (
  <>
    <DesignPage label="A retreat" bar={150}>
      <BuyWell06
        {...buyWell06Demo}
        {...page}
        onHeaderShare={nothing}
        onPressOpt={nothing}
        onHoldMySeat={nothing}
      />
    </DesignPage>
    <DesignPage label="Terms">
      <BuyTravel04 {...buyTravel04Demo} {...page} />
    </DesignPage>
    <DesignPage label="A ticket">
      <BuyEvent05 {...buyEvent05Demo} {...page} onShareTrip={nothing} onCancelTicket={nothing} />
    </DesignPage>
    <DesignPage label="A stay">
      <BuyEvent14 {...buyEvent14Demo} {...page} onHeaderShare={nothing} />
    </DesignPage>
    <DialogPage
      label="Cancel a seat"
      draw={(dialog) => (
        <DialogB02
          {...dialogB02Demo}
          {...page}
          {...dialog}
          onCancelTicket={dialog.onCloseDialog}
          onKeepTicket={dialog.onCloseDialog}
        />
      )}
    />
    <DialogPage
      label="Choose a calendar"
      draw={(dialog) => (
        <DialogB05
          {...dialogB05Demo}
          {...page}
          {...dialog}
          onPressOpt={nothing}
          onAdd={dialog.onCloseDialog}
          onNotNow={dialog.onCloseDialog}
        />
      )}
    />
  </>
);

export const section: GallerySection = { title: 'TripDesigns', Samples };
