/** What sign-out clears in folders above this one. They put their own function in place when they load. */
export const signOutSlots = {
  /** Forgets the route the app was opened with and a link that waits for its sign-in. */
  clearEntryRoute: (): void => undefined,
  /** Signs out of Google, where that was used in this run. */
  forgetGoogleAccount: async (): Promise<void> => undefined,
};
