const nothing = (): unknown => undefined;

/**
 * What goes when an account leaves this device, in this order. Whoever keeps something of an account puts the
 * function that forgets it here, from its own file.
 */
export const dropSteps = {
  queries: nothing,
  pendingWrites: nothing,
  webHomeShot: nothing,
  nativeHomeShot: nothing,
  thumbhashes: nothing,
  savedCache: nothing,
  shelves: nothing,
  webApiCache: nothing,
  warmUp: nothing,
  dailyWarm: nothing,
  rowSeeds: nothing,
  visits: nothing,
  drafts: nothing,
  composers: nothing,
  unanswered: nothing,
  keptMessages: nothing,
  waitingCheckins: nothing,
  testAnswers: nothing,
  uploads: nothing,
  ownPictures: nothing,
  heldFiles: nothing,
  messagesInWork: nothing,
  lostMessages: nothing,
  paidDrafts: nothing,
  editedDrafts: nothing,
  quickReactions: nothing,
  unsentPolls: nothing,
  marks: nothing,
  toast: nothing,
  warmQueue: nothing,
  screenReads: nothing,
  payPrompts: nothing,
  sourcePosts: nothing,
  giveawayToast: nothing,
  parcelGift: nothing,
  signs: nothing,
  verification: nothing,
};

/** Each step starts after the one before; one that fails keeps none of the others from dropping its part. */
export function dropAccount() {
  for (const drop of Object.values(dropSteps)) {
    new Promise((resolve) => {
      resolve(drop());
    }).catch(() => undefined);
  }
}
