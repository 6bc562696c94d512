/**
 * Presents a caricature at a fixed price; the number of people, delivery days and free changes all
 * come in through gaps.
 */
export const buyMto02 = {
  titleCaricature: 'Caricature',
  subCustomOrders: 'Made to order · {0}',
  labelShare: 'Share',
  mAFunExaggerated: 'A funny drawing of up to {0} people, from your photos.',
  tagFixedPrice: 'Fixed price',
  tagFile0: 'File in {0} days',
  span0ChangesFree: '{0} free changes',
  sectionHowItWorks: 'How it works',
  actionOrder0: 'Order · {0}',
};
