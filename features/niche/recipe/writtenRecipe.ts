import { plainDigits } from '@/kit/fields/digits';

import { linesOf } from '../posts/linesOf';
import { ingredientInput, parseIngredient } from './parseIngredient';
import { stepInput } from './stepTimes';

/** "- ", "• " or "* " before a line that was copied from a list. */
const BULLET = /^[-–—•·*](?:\s+|$)/;
const NUMBER = /^([\d०-९]+)[.)](?:\s+|$)/;

const without = (mark: RegExp, lines: string[]) =>
  lines.map((line) => line.replace(mark, '')).filter(Boolean);

/** "1. 2 cups rice" is the first of a list only where every line counts on: elsewhere its number may be an amount. */
const isCounted = (lines: string[]) =>
  lines.every((line, at) => Number(plainDigits(NUMBER.exec(line)?.[1] ?? '')) === at + 1);

export type WrittenRecipe = Record<'title' | 'ingredients' | 'steps', string>;

/** What a recipe says, from the texts that it is written in, a line for each ingredient and step. */
export function writtenRecipe(texts: WrittenRecipe) {
  const listed = without(BULLET, linesOf(texts.ingredients));
  const ingredients = isCounted(listed) ? without(NUMBER, listed) : listed;
  const steps = without(NUMBER, without(BULLET, linesOf(texts.steps)));
  return {
    title: texts.title.trim(),
    ingredients,
    steps,
    ingredientItems: ingredients.map((line) => ingredientInput(parseIngredient(line))),
    stepItems: steps.map(stepInput),
  };
}
