import { mto } from './work/mto';

export const work = {
  purpose: (name: string | null | undefined) =>
    name?.trim()
      ? `For brands and businesses. ${name} replies by email.`
      : 'For brands and businesses. The reply comes by email.',
  mto,
};
