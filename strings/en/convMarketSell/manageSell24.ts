/**
 * Labels the styles members can order and explains the fee: {0} is zelmora's share, apart from
 * what banks or app stores may charge.
 */
export const manageSell24 = {
  titleCustomOrders: 'Custom orders',
  subSelling0: 'Selling · {0}',
  purposeStylesMembersCan: 'Styles are what members can order from you.',
  actionNewStyle: 'New style',
  noteZelmoraFee8:
    'zelmora keeps {0} of each order, and banks or app stores may charge for the payment. The rest is yours once the work is accepted.',
};
