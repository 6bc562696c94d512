/*
 * Lists pictures of the event form for a creator, new or editing. Values in the query prefill the
 * form, and a list of button patterns then walks it forward, so a picture is a route plus presses.
 */
import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const manage = `/community/${demoId('community riverside')}/events/manage`;
/**
 * Already holds a query, so further values are joined with an ampersand, as in &kind=kit_class.
 */
const planned = `${manage}/new?title=Track%20night&at=2030-03-09%2018:00`;
const trek = `${manage}/${demoId('event riverside monsoon-trek')}/edit`;

const creator = (route: string, ...presses: RegExp[]): Pictures[string] => ({
  route,
  as: 'creator',
  async act(page: Page) {
    // Presses run one after another, since a later control may appear only after an earlier press.
    // With NEXT, NEXT the form is moved on twice.
    for (const name of presses)
      await page.getByRole('button', { name }).or(page.getByRole('radio', { name })).first().click();
  },
});

const NEXT = /^(Next|आगे)/;

export const pictures: Pictures = {
  'event form what and when': creator(planned),
  'event form with problems': creator(`${manage}/new?kind=online`, NEXT),
  'event form price': creator(planned, NEXT, /^(Paid|पेड)$/),
  'event form of a trip': creator(trek),
  'event form tickets': creator(trek, /^(Edit|बदलें)$/),
  'event form kit prices': creator(`${planned}&kind=kit_class`),
  'event form kit class': creator(`${planned}&kind=kit_class`, NEXT),
  'event form kit preview': creator(`${planned}&kind=kit_class`, NEXT, NEXT),
};
