/*
 * Assembles the texts for paid requests from several modules into one object. Some keep a key of
 * their own, while requests and creatorActs are spread at the end and replace earlier keys of the
 * same name.
 */
import { creatorActs, creatorPage, mtoActs } from './work/creatorPage';
import { inbox } from './work/inbox';
import { mto } from './work/mto';
import { quote } from './work/quote';
import { requests } from './work/requests';
import { styleForm, workSettings } from './work/styleForm';
import { eg, mtoStyles, nicheEx, styles } from './work/styles';

export const work = {
  // A name of only spaces counts as missing. The trim serves the test alone; the name is printed
  // as passed.
  purpose: (name: string | null | undefined) =>
    name?.trim()
      ? `For brands and businesses. ${name} replies by email.`
      : 'For brands and businesses. The reply comes by email.',
  mto: { ...mto, ...mtoActs, ...mtoStyles },
  eg,
  nicheEx,
  styles,
  styleForm,
  workSettings,
  creatorPage,
  inbox,
  quote,
  ...requests,
  ...creatorActs,
};
