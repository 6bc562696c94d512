import type { growth as en } from '../en/growth';
import { appSettings } from './growth/appSettings';
import { challenge } from './growth/challenge';
import { post } from './growth/post';
import type { HindiOf } from '../HindiOf';

export const growth: HindiOf<typeof en> = {
  appSettings,
  challenge,
  post,
};
