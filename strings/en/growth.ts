import { appSettings } from './growth/appSettings';
import { post } from './growth/post';

export const growth = {
  appSettings,
  post,
};
