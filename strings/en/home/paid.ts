export const paid = 'Paid';
