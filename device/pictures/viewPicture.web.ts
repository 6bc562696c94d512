import { keepFile } from '../files/browserFiles';
import type { ViewShot } from './viewPicture';

const SVG = 'http://www.w3.org/2000/svg';
const ADDRESS = /url\(["']?([^"')]+)["']?\)/g;

const loaded = new Map<string, Promise<string>>();

/** A drawing may load nothing from elsewhere: what it needs stands in it. A picture that does not come is left out. */
function dataAddress(url: string): Promise<string> {
  if (url.startsWith('data:')) return Promise.resolve(url);
  const known = loaded.get(url);
  if (known) return known;
  const data = fetch(url)
    .then(async (answer) => {
      if (!answer.ok) throw new Error(`No file came: ${answer.status}`);
      const blob = await answer.blob();
      return new Promise<string>((done, fail) => {
        const reader = new FileReader();
        reader.addEventListener('load', () => done(reader.result as string));
        reader.addEventListener('error', fail);
        reader.readAsDataURL(blob);
      });
    })
    .catch(() => {
      loaded.delete(url);
      return 'data:,';
    });
  loaded.set(url, data);
  return data;
}

async function withData(css: string) {
  const found = [...css.matchAll(ADDRESS)].map(([, url]) => url!);
  const data = await Promise.all(found.map((url) => dataAddress(new URL(url, document.baseURI).href)));
  return css.replace(ADDRESS, () => `url("${data.shift()}")`);
}

/** Gives the copy the looks that the page's style sheets give to the view. */
async function dress(live: Element, copy: Element): Promise<void> {
  const look = getComputedStyle(live);
  const css = [...look].map((name) => `${name}:${look.getPropertyValue(name)}`).join(';');
  copy.setAttribute('style', await withData(css));
  if (live instanceof HTMLImageElement && live.src) copy.setAttribute('src', await dataAddress(live.src));
  const copies = [...copy.children];
  await Promise.all([...live.children].map((child, at) => dress(child, copies[at]!)));
}

/** The faces that the view's words are written in. */
async function fontsOf(view: Element) {
  const used = new Set(
    [view, ...view.querySelectorAll('*')].map((each) => getComputedStyle(each).fontFamily.split(',')[0]),
  );
  const plain = (name: string) => name.replaceAll(/["']/g, '').trim();
  const names = new Set([...used].map((name) => plain(name ?? '')));
  const rules = [...document.styleSheets].flatMap((sheet) => {
    try {
      return [...sheet.cssRules];
    } catch {
      return [];
    }
  });
  const faces = rules.filter(
    (rule): rule is CSSFontFaceRule =>
      rule instanceof CSSFontFaceRule && names.has(plain(rule.style.getPropertyValue('font-family'))),
  );
  return (await Promise.all(faces.map(({ cssText }) => withData(cssText)))).join('\n');
}

/** Draws a view of this page into a PNG file and gives its address. */
export async function viewPicture({ ref, width, height, name }: ViewShot): Promise<string> {
  const view = ref as unknown as HTMLElement | null;
  if (!view) throw new Error('The view is not there');
  const copy = view.cloneNode(true) as HTMLElement;
  const [fonts] = await Promise.all([fontsOf(view), dress(view, copy)]);
  Object.assign(copy.style, { position: 'static', margin: '0', transform: 'none' });
  const words = document.createElement('style');
  words.textContent = fonts;
  copy.prepend(words);
  copy.setAttribute('xmlns', 'http://www.w3.org/1999/xhtml');
  const drawing =
    `<svg xmlns="${SVG}" width="${width}" height="${height}" preserveAspectRatio="none" ` +
    `viewBox="0 0 ${view.offsetWidth} ${view.offsetHeight}"><foreignObject width="100%" height="100%">` +
    `${new XMLSerializer().serializeToString(copy)}</foreignObject></svg>`;
  const image = new Image();
  image.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(drawing)}`;
  await image.decode();
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width, height });
  canvas.getContext('2d')!.drawImage(image, 0, 0, width, height);
  const blob = await new Promise<Blob | null>((done) => canvas.toBlob(done, 'image/png'));
  if (!blob) throw new Error('The browser drew no picture');
  return keepFile(blob, 'shots', `${name}.png`);
}
