import { appSettings } from './growth/appSettings';
import { challenge } from './growth/challenge';
import { post } from './growth/post';

export const growth = {
  appSettings,
  challenge,
  post,
};
