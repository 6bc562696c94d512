let isSure = false;

/** The browser asks before it closes or reloads the page, if `asks` says so then. Gives the function that ends it. */
export function askBeforeUnload(asks: () => boolean) {
  const ask = (event: BeforeUnloadEvent) => {
    if (asks() && !isSure) event.preventDefault();
  };
  window.addEventListener('beforeunload', ask);
  return () => window.removeEventListener('beforeunload', ask);
}

/** Begins the page anew, whatever is open on it. */
export function reloadAtOnce() {
  isSure = true;
  window.location.reload();
}
