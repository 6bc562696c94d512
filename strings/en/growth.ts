import { appSettings } from './growth/appSettings';
import { challenge } from './growth/challenge';
import { post } from './growth/post';
import { plan } from './growth/plan';
import { paymentFailed } from './growth/paymentFailed';

export const growth = {
  appSettings,
  challenge,
  post,
  plan,
  paymentFailed,
};
