import { appSettings } from './growth/appSettings';

export const growth = {
  appSettings,
};
