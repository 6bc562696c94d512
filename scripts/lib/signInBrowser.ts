import { build } from 'esbuild';
import type { BrowserContext, Page } from 'playwright-core';

import type { LocaleCode, SignInResult } from '@/contract/account';

import { callApi } from './callApi';
import { openBlankPage } from './openBlankPage';
import { type PersonName, signInOf } from './people';

let bundling: Promise<string> | undefined;

const bundle = () =>
  (bundling ??= build({
    entryPoints: ['scripts/lib/keepSession.ts'],
    bundle: true,
    write: false,
    resolveExtensions: ['.web.ts', '.ts'],
    define: { 'process.env': '{}' },
  }).then(({ outputFiles }) => outputFiles[0]!.text));

interface SignIn {
  api: string;
  web: string;
  person: PersonName;
  locale?: LocaleCode;
  /** A page that is open already, and stays so. */
  on?: Page;
}

/** Signs a browser profile in without the sign-in screen; the next page it opens finds the session. */
export async function signInBrowser(
  context: BrowserContext,
  { api, web, person, locale, on }: SignIn,
): Promise<SignInResult> {
  const result = await callApi(api, 'post', '/v1/auth/login', {
    body: { ...signInOf(person), device: { platform: 'web', fingerprint: `browser-${person}` } },
  });
  if (locale)
    result.account = await callApi(api, 'patch', '/v1/me', { token: result.accessToken, body: { locale } });
  const page = on ?? (await context.newPage());
  await openBlankPage(page, web);
  await page.addScriptTag({ content: await bundle() });
  await page.evaluate(
    (session) =>
      (globalThis as unknown as { keepSession: (s: SignInResult) => Promise<void> }).keepSession(session),
    result,
  );
  if (!on) await page.close();
  return result;
}
