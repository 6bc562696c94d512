import type { Pictures } from '../lib/picture';

export const pictures: Pictures = {
  'sign in': { route: '/sign-in' },
  'sign up': { route: '/sign-up' },
  'forgot password': { route: '/forgot-password' },
  'check the code': {
    route: '/forgot-password',
    act: async (page) => {
      await page.getByRole('textbox').last().fill('98100 00002');
      await page.getByRole('button').last().click();
      await page.getByRole('textbox').nth(1).waitFor();
    },
  },
  'wrong password': {
    route: '/sign-in',
    act: async (page) => {
      await page.getByRole('textbox').first().fill('98100 00002');
      await page.getByRole('textbox').last().fill('wrong');
      await page.getByRole('textbox').last().press('Enter');
    },
  },
  'set password': { route: '/set-password', as: 'member' },
  welcome: { route: '/welcome', as: 'member' },
  'add phone': { route: '/add-phone?why=checkout', as: 'member' },
  'confirm phone': { route: '/confirm-phone', as: 'member' },
  'sign in another device': { route: '/qr-login/scan', as: 'member' },
  'quick sign-in': { route: '/privacy/quick-sign-in', as: 'member' },
};
