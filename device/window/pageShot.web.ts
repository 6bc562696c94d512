export const HOME_SHOT_KEY = 'zelmora.home-shot';
export const GROUP_SHOT_KEY = 'zelmora.group-shot';
const ACCOUNT_KEY = 'zelmora.shot-account';
export const HOME_SHOT_VERSION = 2;
export const HOME_SHOT_MAX_CHARS = 1_200_000;

const GROUP_PATH = /^\/community\/[^/]+\/groups\/[^/]+\/?$/;

/** The page's own script in index.html looks under the same names. */
export function shotKeyFor(path: string) {
  if (path === '/') return HOME_SHOT_KEY;
  return GROUP_PATH.test(path) ? GROUP_SHOT_KEY : null;
}

function rulesOf(sheet: CSSStyleSheet) {
  try {
    // The page itself has the fonts.
    const rules = [...sheet.cssRules].filter((rule) => !(rule instanceof CSSFontFaceRule));
    return rules.map(({ cssText }) => cssText).join('\n');
  } catch {
    return '';
  }
}

function isUnseen(element: Element) {
  const { display, visibility, opacity } = getComputedStyle(element);
  return display === 'none' || visibility === 'hidden' || opacity === '0';
}

const SMALL_PX = 32;

/** The address of a private picture ends with its page: the copy gets a small picture of its own. */
function smallCopy(picture: HTMLImageElement) {
  const { naturalWidth: width, naturalHeight: height } = picture;
  const canvas = document.createElement('canvas');
  canvas.width = SMALL_PX;
  canvas.height = Math.max(1, Math.round((SMALL_PX * height) / width) || SMALL_PX);
  if (width) canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/webp');
}

/** A browser's bar may be gone at the next start: the window is then this much taller. */
const SPARE_PX = 100;

/** Whether it lies beyond what a list was scrolled to. */
function isOutside({ top, bottom, height, width }: DOMRect) {
  return height > 0 && width > 0 && (bottom < -SPARE_PX || top > window.innerHeight + SPARE_PX);
}

/** Takes out of the copy what nobody sees, and notes how far its parts are scrolled. */
function prune(live: Element, copy: Element) {
  const copies = [...copy.children];
  for (const [at, child] of [...live.children].entries()) {
    const twin = copies[at];
    if (!twin) continue;
    if (isUnseen(child)) {
      twin.remove();
      continue;
    }
    const box = child.getBoundingClientRect();
    if (isOutside(box) && twin instanceof HTMLDivElement) {
      twin.replaceChildren();
      // What is in sight may have its width from this.
      Object.assign(twin.style, { height: `${box.height}px`, width: `${box.width}px` });
      continue;
    }
    const { scrollTop, scrollLeft } = child;
    if (scrollTop > 0 || scrollLeft > 0)
      twin.setAttribute('data-zm-st', `${Math.round(scrollTop)},${Math.round(scrollLeft)}`);
    if (child instanceof HTMLImageElement && child.src.startsWith('blob:'))
      twin.setAttribute('src', smallCopy(child));
    prune(child, twin);
  }
}

function isDark() {
  const { zmMode } = document.documentElement.dataset;
  return zmMode ? zmMode === 'dark' : matchMedia('(prefers-color-scheme: dark)').matches;
}

/** Keeps the page as it looks now, to stand in for itself while the app loads the next time. */
export function saveHomeShot(account: string | null) {
  const path = window.location.pathname;
  const key = shotKeyFor(path);
  const root = document.getElementById('root');
  if (!account || !key || !root || document.getElementById('zm-shot')) return;
  // A copy that belongs to this page would load all of its pictures once more.
  const copy = document.implementation.createHTMLDocument('').importNode(root, true);
  prune(root, copy);
  const html = copy.innerHTML;
  const css = [...document.styleSheets].map(rulesOf).join('\n');
  if (!html || html.length + css.length > HOME_SHOT_MAX_CHARS) return;
  const look = { w: window.innerWidth, dark: isDark(), html, css };
  try {
    localStorage.setItem(
      key,
      JSON.stringify({ v: HOME_SHOT_VERSION, account, path, at: Date.now(), ...look }),
    );
  } catch {
    // The next start then shows the mark alone.
  }
}

/** Whose pages may be shown at the next start, before the session can be read. */
export function noteShotAccount(account: string | null) {
  try {
    if (account) localStorage.setItem(ACCOUNT_KEY, account);
    else localStorage.removeItem(ACCOUNT_KEY);
  } catch {
    // The picture then waits for the session.
  }
}

export function dropHomeShot() {
  try {
    for (const key of [HOME_SHOT_KEY, GROUP_SHOT_KEY]) localStorage.removeItem(key);
  } catch {
    // A browser that keeps nothing has none.
  }
}

export const removeShownShot = () => document.getElementById('zm-shot')?.remove();
