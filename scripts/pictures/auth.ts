import type { Pictures } from '../lib/picture';

export const pictures: Pictures = {
  'sign in': { route: '/sign-in' },
  'sign up': { route: '/sign-up' },
  'forgot password': { route: '/forgot-password' },
  'set password': { route: '/set-password', as: 'member' },
  welcome: { route: '/welcome', as: 'member' },
  'add phone': { route: '/add-phone?why=checkout', as: 'member' },
  'confirm phone': { route: '/confirm-phone', as: 'member' },
  'sign in another device': { route: '/qr-login/scan', as: 'member' },
  'quick sign-in': { route: '/privacy/quick-sign-in', as: 'member' },
};
