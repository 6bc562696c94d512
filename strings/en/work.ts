import { inbox } from './work/inbox';
import { mto } from './work/mto';
import { quote } from './work/quote';
import { requests } from './work/requests';
import { eg, mtoStyles, nicheEx, styles } from './work/styles';

export const work = {
  purpose: (name: string | null | undefined) =>
    name?.trim()
      ? `For brands and businesses. ${name} replies by email.`
      : 'For brands and businesses. The reply comes by email.',
  mto: { ...mto, ...mtoStyles },
  eg,
  nicheEx,
  styles,
  inbox,
  quote,
  ...requests,
};
