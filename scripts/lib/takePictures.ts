import type { Browser, BrowserContext } from 'playwright-core';

import type { LocaleCode } from '@/contract/account';

import { openProfile } from './openProfile';
import type { PersonName } from './people';
import type { Picture } from './picture';
import { signInBrowser } from './signInBrowser';
import { untilSettled, watchCalls } from './untilSettled';

export const SIZES = { phone: { width: 390, height: 844 }, wide: { width: 1280, height: 800 } };
export type Size = keyof typeof SIZES;
export type Theme = 'light' | 'dark';

export interface Shot {
  name: string;
  size: Size;
  theme: Theme;
  locale: LocaleCode;
  file: string;
  problems: string[];
}

interface Place {
  browser: Browser;
  api: string;
  web: string;
  folder: string;
  height?: number;
}

/** Browser profiles: one for each person and language, and a fresh one whenever nobody is signed in yet. */
function profiles({ browser, api, web }: Place) {
  const known = new Map<string, Promise<{ context: BrowserContext; token: string }>>();
  const open = async (person: PersonName | undefined, locale: LocaleCode) => {
    const context = await openProfile(browser, { locale: locale === 'hi' ? 'hi-IN' : 'en-IN' });
    const session = person && (await signInBrowser(context, { api, web, person, locale }));
    return { context, token: session?.accessToken ?? '' };
  };
  return (person: PersonName | undefined, locale: LocaleCode) => {
    // Some pictures sign in on their way: the next one must not find that person there.
    if (!person) return open(person, locale);
    const key = `${person} ${locale}`;
    const profile = known.get(key) ?? open(person, locale);
    known.set(key, profile);
    return profile;
  };
}

/** Opens a page once for each size and takes it in each theme. */
export function photographer(place: Place) {
  const profileOf = profiles(place);

  return async (name: string, picture: Picture, locale: LocaleCode, size: Size, themes: Theme[]) => {
    const { context, token } = await profileOf(picture.as, locale);
    const page = await context.newPage();
    const problems = new Set<string>();
    page.on('pageerror', (error) => problems.add(`threw: ${error.message.split('\n')[0]}`));
    page.on('console', (message) => {
      const { url } = message.location();
      if (message.type() === 'error' && !url.endsWith('/favicon.ico'))
        problems.add(`logged: ${message.text().split('\n')[0]} ${url}`);
    });
    const openCalls = watchCalls(page);
    const shots: Shot[] = [];
    try {
      const { route } = picture;
      const path = typeof route === 'string' ? route : await route({ api: place.api, token });
      const { width, height } = SIZES[size];
      await page.setViewportSize({ width, height: place.height ?? height });
      await page.emulateMedia({ colorScheme: themes[0] });
      await page.goto(place.web + path);
      if (!(await untilSettled(page, openCalls))) problems.add('still waiting after 5 s');
      if (picture.act) {
        await picture.act(page);
        await untilSettled(page, openCalls);
      }
      for (const theme of themes) {
        await page.emulateMedia({ colorScheme: theme });
        if (theme !== themes[0]) await untilSettled(page, openCalls, 1000);
        const file = `${name}.${size}.${theme}.${locale}.png`;
        await page.screenshot({ path: `${place.folder}/${file}`, animations: 'disabled' });
        shots.push({ name, size, theme, locale, file, problems: [] });
      }
    } catch (error) {
      problems.add(`failed: ${error instanceof Error ? error.message.split('\n')[0] : String(error)}`);
    }
    await page.close();
    return { shots, problems: [...problems].map((problem) => `${name} (${size}, ${locale}) ${problem}`) };
  };
}
