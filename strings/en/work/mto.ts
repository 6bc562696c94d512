import { addressForm } from '../addressForm';

export const mto = {
  section: 'Sell',
  askMeaning: (first: string) => `Ask ${first} to make something for you`,
  fromShort: (price: string) => `From ${price}`,
  request: 'Request',
  file: 'File',
  openPhoto: 'Open photo',
  thisMonth: 'This month',
  slotsLeft: (left: number, all: number) => `${left} of ${all} places left`,
  full: 'Fully booked',
  shipped: 'Shipped',
  ...addressForm,
};
