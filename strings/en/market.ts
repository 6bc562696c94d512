export const market = {
  title: 'Shop',
  adNote: (name: string | null | undefined) =>
    `Affiliate link. ${name || 'The creator'} may earn a commission, at no extra cost to you.`,
};
