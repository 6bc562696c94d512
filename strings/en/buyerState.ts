export const buyerState = {
  title: 'Which state do you live in?',
  why: 'It is needed for the GST on this payment. We ask only once.',
};
