import type { GallerySection } from '@/kit/gallery/GallerySection';

import { BuyOne04, buyOne04Demo } from '../../calls/designs/BuyOne04';
import { ManageSell16, manageSell16Demo } from '../../calls/designs/ManageSell16';
import { ManageSell17, manageSell17Demo } from '../../calls/designs/ManageSell17';
import { DesignPage } from '../DesignPage';

const nothing = () => undefined;
const page = { onBack: nothing, onOpen: nothing, onAction: nothing };

const Samples = () => (
  <>
    <DesignPage label="A booked call">
      <BuyOne04
        {...buyOne04Demo}
        onBack={nothing}
        onJoinOnGoogleMeet={nothing}
        onAddToCalendar={nothing}
        onCancelCall={nothing}
      />
    </DesignPage>
    <DesignPage label="Bookings">
      <ManageSell16 {...manageSell16Demo} {...page} onHeaderCal={nothing} />
    </DesignPage>
    <DesignPage label="Calls and hours">
      <ManageSell17 {...manageSell17Demo} {...page} onHeaderPlus={nothing} />
    </DesignPage>
  </>
);

export const section: GallerySection = { title: 'CallDesigns', Samples };
