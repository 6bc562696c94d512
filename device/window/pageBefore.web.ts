interface Navigation {
  currentEntry: { index: number } | null;
  entries: () => { sameDocument: boolean }[];
}

/** Goes to the page from which the app had opened this one before it was loaded anew, if there is one. */
export function goToPageBefore() {
  const { navigation } = window as { navigation?: Navigation };
  const before = navigation?.entries()[(navigation.currentEntry?.index ?? 0) - 1];
  if (!before?.sameDocument) return false;
  window.history.back();
  return true;
}
