/*
 * Puts the Hindi texts about made-to-order work and brand deals together from their parts. Some
 * parts stay under a key of their own, while others are spread into the top level or into `mto`.
 */
import type { work as en } from '../en/work';
import type { HindiOf } from '../HindiOf';
import { brandDeals } from './work/brandDeals';
import { creatorActs, creatorPage, mtoActs } from './work/creatorPage';
import { handOver } from './work/handOver';
import { inbox } from './work/inbox';
import { done, memberActs, memberPage, mtoMember } from './work/memberPage';
import { mine } from './work/mine';
import { mto } from './work/mto';
import { quote } from './work/quote';
import { requests } from './work/requests';
import { styleForm, workSettings } from './work/styleForm';
import { mtoStore, orderForm, p21mto, store } from './work/store';
import { eg, mtoStyles, nicheEx, styles } from './work/styles';

/**
 * Spreads come last here, so a key in `requests`, `mine`, `creatorActs` or `memberActs` that
 * equals one above would replace it.
 */
export const work: HindiOf<typeof en> = {
  // A missing or blank name gets the sentence without one.
  purpose: (name) =>
    name?.trim()
      ? `ब्रांड और बिज़नेस के लिए। ${name} का जवाब ईमेल पर आता है।`
      : 'ब्रांड और बिज़नेस के लिए। जवाब ईमेल पर आता है।',
  mto: { ...mto, ...mtoStore, ...mtoActs, ...mtoMember, ...mtoStyles },
  p21mto,
  store,
  orderForm,
  eg,
  nicheEx,
  styles,
  styleForm,
  workSettings,
  creatorPage,
  memberPage,
  done,
  handOver,
  brandDeals,
  inbox,
  quote,
  ...requests,
  ...mine,
  ...creatorActs,
  ...memberActs,
};
