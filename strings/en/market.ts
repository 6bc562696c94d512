export const market = {
  title: 'Shop',
};
