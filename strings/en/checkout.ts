export const checkout = {
  opening: 'Opening the payment…',
  waiting: 'Checking your payment…',
  cancelled: 'The payment was not completed.',
  failed: 'The payment did not go through. If money left your account, your bank sends it back.',
  notConfirmed:
    'Your bank has not confirmed it yet. Please don’t pay again: we’ll tell you as soon as it arrives.',
  popupBlocked: 'Your browser blocked the payment window. Allow pop-ups for this page and try again.',
  unavailable: 'Payments are not working at the moment. You have not been charged.',
};
