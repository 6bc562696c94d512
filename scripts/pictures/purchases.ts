/*
 * Pictures what a buyer sees after and before paying: orders, invoices, subscriptions, credits and
 * buying pages, along with the pro plan of two creators. Orders and subscriptions are found by ids
 * made from short keys, and several entries wait for a text before the picture is taken.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

/**
 * The key names the state of the order: order('unpaid') is the id of 'order arjun unpaid'.
 * Subscriptions below follow the same pattern.
 */
const order = (key: string) => demoId(`order arjun ${key}`);
const plan = (key: string) => demoId(`subscription arjun ${key}`);
const member = (route: string) => ({ route, as: 'member' }) as const;

export const pictures: Pictures = {
  'purchases hub': member('/purchases'),
  'purchases orders': member(`/orders?pay=${order('unpaid')}`),
  'purchases invoice': member(`/invoices/${order('course')}`),
  'purchases access check': {
    ...member(`/invoices/${order('stuck')}`),
    // The check takes time to answer, so the click is followed by a wait for either outcome, in
    // either language.
    act: async (page) => {
      await page.getByText(/Check my access|मेरा एक्सेस जाँचें/).click();
      await page.getByText(/Was stuck|Yours to use|अटका था|इस्तेमाल कर सकते/).waitFor();
    },
  },
  'purchases plans': {
    ...member('/subscriptions'),
    act: (page) => page.getByText(/Mock paper club/).waitFor(),
  },
  'purchases plan that switches': member(`/subscriptions/${plan('switch')}`),
  'purchases plan that failed': member(`/subscriptions/${plan('failed')}`),
  'purchases payment failed': member(`/growth/payment-failed?subscriptionId=${plan('grace')}`),
  'purchases credits': member('/credits'),
  'purchases pro offered': { route: '/growth/plan', as: 'creator2' },
  'purchases pro running': { route: '/growth/plan', as: 'creator' },
  'purchases pro on home': { route: '/', as: 'creator2' },
  'buy what includes a group': member(`/buy/${demoId('course chalk algebra')}`),
  'buy a group about trading': {
    ...member(`/buy/${demoId('product ledger deep')}`),
    // The registration number is part of the loaded page, so its arrival shows that the details
    // are in place.
    act: (page) => page.getByText(/INH000012345/).waitFor(),
  },
  'pro plan states': {
    route: '/gallery?section=ProPlan',
    act: (page) => page.getByText('Renewal waits').waitFor(),
  },
};
