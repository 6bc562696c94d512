/**
 * Labels the new-product form and the dialog that asks for verification; the dialog says the draft
 * is saved, so saving has to come before it.
 */
export const dialogE23 = {
  titleNewProduct: 'New product',
  subShop0: 'Shop · {0}',
  labelName: 'Name',
  labelPrice: 'Price',
  labelStock: 'Stock',
  dialogTitleVerifyBeforeYou: 'Verify before you sell',
  dialogBodyYourDraftIs: 'Your draft is saved. Verifying takes about {0} minutes.',
  actionVerifyNow: 'Verify now',
  actionLater: 'Later',
  actionSaveDraft: 'Save draft',
  actionPublish: 'Publish',
};
