import { paidPost } from './chatLines';
import { appSettings } from './growth/appSettings';
import { audit } from './growth/audit';
import { brandDeals } from './growth/brandDeals';
import { post } from './growth/post';
import { compliance } from './growth/compliance';
import { photoWall } from './growth/photoWall';
import { plan } from './growth/plan';
import { paymentFailed } from './growth/paymentFailed';
import { covers } from './growth/covers';
import { share } from './growth/share';
import { shareCard } from './growth/shareCard';
import { sharePage } from './growth/sharePage';

export const growth = {
  appSettings,
  audit,
  brand: {
    ...brandDeals,
    labelHint: 'Turn this on when a brand paid for the post. Readers see a label under it.',
    explained: paidPost.explained,
    gotIt: paidPost.gotIt,
  },
  compliance,
  photoWall,
  post,
  plan,
  paymentFailed,
  covers,
  share,
  shareCard,
  sharePage,
};
