/*
 * Lists pictures of signing in, of recovering a password and of the account steps that follow. The
 * ones in front of sign-in carry no `as` and reach their state by typing into the form; the later
 * ones are opened as a member.
 */
import type { Page } from 'playwright-core';

import type { Pictures } from '../lib/picture';

/**
 * Relies on the order of the fields: phone first, password last. Enter submits from the password
 * field, and nothing waits for the outcome, so a caller that needs one must wait itself.
 */
const fill = async (page: Page, phone: string, password: string) => {
  await page.getByRole('textbox').first().fill(phone);
  await page.getByRole('textbox').last().fill(password);
  await page.getByRole('textbox').last().press('Enter');
};

export const pictures: Pictures = {
  'sign in': { route: '/sign-in' },
  'sign up': { route: '/sign-up' },
  'forgot password': { route: '/forgot-password' },
  'check the code': {
    route: '/forgot-password',
    // Submits the form with a phone number, then waits for a second textbox (`nth` counts from 0)
    // as the sign that the next step has come.
    act: async (page) => {
      await page.getByRole('textbox').last().fill('98100 00002');
      await page.getByRole('textbox').last().press('Enter');
      await page.getByRole('textbox').nth(1).waitFor();
    },
  },
  'wrong password': {
    route: '/sign-in',
    act: (page) => fill(page, '98100 00002', 'wrong'),
  },
  'closed by support': {
    route: '/sign-in',
    act: (page) => fill(page, '98100 00008', 'demo-closed'),
  },
  countries: {
    route: '/sign-in',
    act: (page) => page.getByRole('button', { name: /\+91/ }).click(),
  },
  'quick sign-in offer': {
    route: '/sign-in',
    act: async (page) => {
      // Stored before the form is submitted, so that it is already there when sign-in completes.
      // The page must be open by then, as `localStorage` belongs to its origin.
      await page.evaluate(() => localStorage.setItem('zelmora.pretend-biometrics', '1'));
      await fill(page, '98100 00002', 'demo-member');
      await page.getByRole('dialog').waitFor();
    },
  },
  'set password': { route: '/set-password', as: 'member' },
  welcome: { route: '/welcome', as: 'member' },
  'add phone': { route: '/add-phone?why=checkout', as: 'member' },
  'confirm phone': { route: '/confirm-phone', as: 'member' },
  'sign in another device': { route: '/qr-login/scan', as: 'member' },
  'quick sign-in': { route: '/privacy/quick-sign-in', as: 'member' },
};
