import type { GallerySection } from '@/kit/gallery/GallerySection';

import { BuyEvent06, buyEvent06Demo } from '../pieces/events/BuyEvent06';
import { BuyEvent08, buyEvent08Demo } from '../pieces/events/BuyEvent08';
import { BuyEvent09, buyEvent09Demo } from '../pieces/events/BuyEvent09';
import { BuyEvent10, buyEvent10Demo } from '../pieces/events/BuyEvent10';
import { BuyEvent11, buyEvent11Demo } from '../pieces/events/BuyEvent11';
import { BuyEvent13, buyEvent13Demo } from '../pieces/events/BuyEvent13';
import { DesignPage } from '../DesignPage';

const nothing = () => undefined;
const page = { onBack: nothing, onOpen: nothing, onAction: nothing };

const Samples = () => (
  <>
    <DesignPage label="Waiting">
      <BuyEvent08
        {...buyEvent08Demo}
        {...page}
        imageWellLogo={null}
        onAlertsOn={nothing}
        onLeaveWaitlist={nothing}
      />
    </DesignPage>
    <DesignPage label="A free seat" bar={120}>
      <BuyEvent09
        {...buyEvent09Demo}
        {...page}
        imageWellLogo={null}
        onNotGoing={nothing}
        onPay15000={nothing}
      />
    </DesignPage>
    <DesignPage label="A deposit" bar={150}>
      <BuyEvent10 {...buyEvent10Demo} {...page} onPayDeposit5000={nothing} />
    </DesignPage>
    <DesignPage label="Instalments" bar={120}>
      <BuyEvent11 {...buyEvent11Demo} {...page} onShowTicket={nothing} onPay6750Now={nothing} />
    </DesignPage>
    <DesignPage label="Called off" bar={120}>
      <BuyEvent13 {...buyEvent13Demo} {...page} imageTravelCreator={null} onSeeOtherTrips={nothing} />
    </DesignPage>
    <DesignPage label="Before a call">
      <BuyEvent06 {...buyEvent06Demo} {...page} imageTravelCreator={null} />
    </DesignPage>
  </>
);

export const section: GallerySection = { title: 'BookingDesigns', Samples };
