import { appSettings } from './growth/appSettings';
import { audit } from './growth/audit';
import { brandDeals } from './growth/brandDeals';
import { challenge } from './growth/challenge';
import { post } from './growth/post';
import { plan } from './growth/plan';
import { paymentFailed } from './growth/paymentFailed';

export const growth = {
  appSettings,
  audit,
  brand: {
    ...brandDeals,
    labelHint: 'Turn this on when a brand paid for the post. Readers see a label under it.',
    explained: 'A brand gave money or goods for this post. Keep that in mind as you read it.',
    gotIt: 'Got it',
  },
  challenge,
  post,
  plan,
  paymentFailed,
};
