/*
 * Pictures the forms that ask a buyer or participant questions, opened by the id of the form, and
 * the same kinds of question in the gallery. Some entries answer or open a question first, to show
 * what follows.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

/**
 * The extra part must begin with &, because formId already takes the question mark. An owner
 * without a form, such as 'nothing', gives an id that leads to the picture of questions that are
 * gone.
 */
const formOf = (owner: string, more = '') =>
  `/community/${demoId('community riverside')}/intake/answer?formId=${demoId(`form ${owner}`)}${more}`;

const trek = formOf('event riverside monsoon-trek');

export const pictures: Pictures = {
  'questions of every kind': { route: trek, as: 'member' },
  'questions left open': {
    route: formOf('course riverside half-marathon', '&step=1&of=2&skip=1'),
    as: 'member',
    // Answers one question and sends, so the form shows what it says about those left open.
    act: async (page) => {
      await page.getByRole('radio', { name: 'Three' }).click();
      await page.getByRole('button', { name: /Send answers|जवाब भेजें/ }).click();
    },
  },
  'questions: the year of a birth': {
    route: trek,
    as: 'member',
    act: async (page) => {
      await page.getByRole('button', { name: /^Date of birth/ }).click();
      // Looks inside the dialog for the button with four digits in its name, the year, and so
      // passes by buttons on the page behind.
      await page.getByRole('dialog').getByRole('button', { name: /\d{4}/ }).click();
    },
  },
  'questions in the gallery': { route: '/gallery?section=Questions', as: 'member' },
  'questions: a private photo': {
    route: '/gallery?section=Questions',
    as: 'member',
    act: async (page) => {
      await page.getByRole('button', { name: /^(Front|सामने से)$/ }).click();
      // A blob: address means the photo has been fetched and handed to the image; waiting for it
      // avoids an empty dialog.
      await page.getByRole('dialog').locator('img[src^="blob:"]').waitFor();
    },
  },
  'questions that are gone': { route: formOf('nothing'), as: 'member' },
};
