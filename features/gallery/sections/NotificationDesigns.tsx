import { Home08, home08Demo } from '../pieces/alerts/Home08';
import { MeSet04, meSet04Demo } from '@/features/alerts/designs/MeSet04';
import { MeSet05, meSet05Demo } from '../pieces/alerts/MeSet05';
import { MeSet24, meSet24Demo } from '../pieces/alerts/MeSet24';
import { Notif12, notif12Demo } from '@/features/alerts/designs/Notif12';
import type { GallerySection } from '@/kit/gallery/GallerySection';

import { DesignPage } from '../DesignPage';

const nothing = () => undefined;
const page = { onBack: nothing, onOpen: nothing };

const Samples = () => (
  <>
    <DesignPage label="Alerts">
      <Home08 {...home08Demo} {...page} onHeaderSliders={nothing} onChip={nothing} />
    </DesignPage>
    <DesignPage label="One type of alert" bar={110}>
      <Notif12 {...notif12Demo} {...page} onResetToDefault={nothing} />
    </DesignPage>
    <DesignPage label="What the phone tells">
      <MeSet04 {...meSet04Demo} {...page} />
    </DesignPage>
    <DesignPage label="Quiet hours">
      <MeSet05 {...meSet05Demo} {...page} />
    </DesignPage>
    <DesignPage label="Off on this phone">
      <MeSet24 {...meSet24Demo} {...page} onOpenPhoneSettings={nothing} />
    </DesignPage>
  </>
);

export const section: GallerySection = { title: 'NotificationDesigns', Samples };
