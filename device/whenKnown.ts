/** Browsers leave some files unanswered for ever. */
const PATIENCE_MS = 5000;

/** Gives a page's element its file. Says whether the browser could read what the file is, or saw that event. */
export const whenKnown = (
  element: HTMLImageElement | HTMLMediaElement,
  uri: string,
  event = element instanceof HTMLImageElement ? 'load' : 'loadedmetadata',
) =>
  new Promise<boolean>((resolve) => {
    const late = setTimeout(resolve, PATIENCE_MS, false);
    const settle = (known: boolean) => () => {
      clearTimeout(late);
      resolve(known);
    };
    element.addEventListener(event, settle(true));
    element.addEventListener('error', settle(false));
    element.src = uri;
  });
