import { mto } from './work/mto';
import { requests } from './work/requests';

export const work = {
  purpose: (name: string | null | undefined) =>
    name?.trim()
      ? `For brands and businesses. ${name} replies by email.`
      : 'For brands and businesses. The reply comes by email.',
  mto,
  ...requests,
};
