import type { FileChooser, Locator, Page } from 'playwright-core';

import { type PersonName, signInOf } from '@/scripts/lib/people';

/** What people do in many journeys, written down once. */
export async function signIn(page: Page, person: PersonName) {
  const { phone, password } = signInOf(person);
  const form = page.getByRole('textbox', { name: 'Password' });
  const wayIn = page.getByRole('link', { name: 'Sign in' });
  await form.or(wayIn).first().waitFor();
  // The start page may lead there by itself.
  if (!(await form.isVisible())) await Promise.race([wayIn.click(), form.waitFor()]);
  await page.getByRole('textbox', { name: 'Phone number' }).fill(phone!);
  await form.fill(password);
  await page.getByRole('button', { name: 'Sign in', exact: true }).click();
}

export async function signOut(page: Page) {
  await page.getByRole('tab', { name: 'Me', exact: true }).click();
  await page.getByRole('button', { name: 'Sign out' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Sign out' }).click();
  await page.waitForURL(/\/(start|sign-in)$/);
}

/** Pages behind the one on screen keep their buttons and fields: these are the ones in sight. */
export const button = (within: Page | Locator, name: string | RegExp) =>
  within.getByRole('button', { name, exact: true }).filter({ visible: true });

export const field = (within: Page | Locator, name: string | RegExp) =>
  within.getByRole('textbox', { name, exact: true }).filter({ visible: true });

/** Some field of the page holds these words. */
export const isTyped = (page: Page, words: string) =>
  page.waitForFunction(
    (text) =>
      [...document.querySelectorAll<HTMLInputElement>('input, textarea')].some(({ value }) => value === text),
    words,
  );

/** Presses a button; of several, the one that came last. */
export const press = (within: Page | Locator, name: string | RegExp) => button(within, name).last().click();

/** Presses what lets a person choose files, and picks these. */
export async function pickFiles(target: Locator, files: Parameters<FileChooser['setFiles']>[0]) {
  const [chooser] = await Promise.all([target.page().waitForEvent('filechooser'), target.click()]);
  await chooser.setFiles(files);
}

/** Dates, amounts and dots hold to their neighbours by spaces that don't break: a pattern's spaces mean those, too. */
const anySpace = (text: string | RegExp) =>
  typeof text === 'string' ? text : new RegExp(text.source.replaceAll(' ', '\\s'), text.flags);

/** Presses a row by some of its words. */
export const pressText = (page: Page, text: string | RegExp) =>
  page.getByText(anySpace(text), { exact: true }).filter({ visible: true }).first().click();

/** Waits until this text is in sight. Pages behind the one on screen keep theirs. */
export const see = (page: Page, text: string | RegExp) =>
  page.getByText(anySpace(text)).filter({ visible: true }).first().waitFor();

/** Waits for a message that has just come to a chat: who reads further up is told of it, and goes there. */
export async function hear(page: Page, text: string) {
  const more = page.getByRole('button', { name: /^Go to the newest message, / });
  await page.getByText(text).or(more).filter({ visible: true }).first().waitFor();
  if (await more.isVisible()) await more.click();
  await see(page, text);
}

/** The person turns to another tab, or comes back. */
export const look = (page: Page, where: 'away' | 'back') =>
  page.evaluate(
    (state) => {
      Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
      Object.defineProperty(document, 'hidden', { value: state === 'hidden', configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    },
    where === 'away' ? 'hidden' : 'visible',
  );

/** In the Messages tab: shows my groups of this community. */
export async function showGroupsOf(page: Page, community: string) {
  await page.getByRole('tab', { name: /^Groups/ }).click();
  await page.getByRole('tab', { name: community, exact: true }).click();
}
