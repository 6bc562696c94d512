import type { growth as en } from '../en/growth';
import { appSettings } from './growth/appSettings';
import { challenge } from './growth/challenge';
import { post } from './growth/post';
import type { HindiOf } from '../HindiOf';
import { plan } from './growth/plan';
import { paymentFailed } from './growth/paymentFailed';

export const growth: HindiOf<typeof en> = {
  appSettings,
  challenge,
  post,
  plan,
  paymentFailed,
};
