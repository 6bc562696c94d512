import { paidPost } from './chatLines';
import type { growth as en } from '../en/growth';
import { appSettings } from './growth/appSettings';
import { audit } from './growth/audit';
import { brandDeals } from './growth/brandDeals';
import { post } from './growth/post';
import type { HindiOf } from '../HindiOf';
import { compliance } from './growth/compliance';
import { photoWall } from './growth/photoWall';
import { plan } from './growth/plan';
import { paymentFailed } from './growth/paymentFailed';
import { covers } from './growth/covers';
import { share } from './growth/share';
import { shareCard } from './growth/shareCard';
import { sharePage } from './growth/sharePage';

export const growth: HindiOf<typeof en> = {
  appSettings,
  audit,
  brand: {
    ...brandDeals,
    labelHint: 'किसी ब्रांड ने इस पोस्ट के पैसे दिए हों तो इसे चालू करें। पढ़ने वालों को नीचे लेबल दिखेगा।',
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
