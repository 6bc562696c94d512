/**
 * Asks before a product is deleted and offers hiding it instead, since {0} people bought it and a
 * hidden product can be sold again.
 */
export const dialogB09 = {
  titleRemediesShop: 'Remedies shop',
  subSelling0: 'Selling · {0}',
  dialogTitleDeleteThisProduct: 'Delete this product?',
  dialogBody0PeopleBought: '{0} people bought it. Hide it instead, and you can sell it again later.',
  actionDeleteProduct: 'Delete product',
  actionHideInstead: 'Hide instead',
  actionCancel: 'Cancel',
};
