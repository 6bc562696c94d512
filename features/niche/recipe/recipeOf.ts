import type { GroupMessage } from '@/contract/groupMessage';
import type { Diet, Meal, RecipePayload } from '@/contract/structuredPosts';
import { fieldsOf, listOf, numberOf, oneOf, textOf, textsOf } from '@/core/posts/payloadFields';

import { parseIngredient } from './parseIngredient';
import { stepInput } from './stepTimes';

export const DIETS: readonly Diet[] = ['veg', 'egg', 'non_veg'];
export const MEALS: readonly Meal[] = ['breakfast', 'lunch', 'dinner', 'snack'];

/** The recipe of a post; what is not as a form would have written it is left out. */
export function recipeOf(payload: GroupMessage['payload']): RecipePayload | null {
  const title = textOf(payload?.title);
  if (payload?.type !== 'recipe' || !title) return null;
  return {
    type: 'recipe',
    title,
    minutes: numberOf(payload.minutes) ?? null,
    serves: numberOf(payload.serves) ?? null,
    proteinGrams: numberOf(payload.proteinGrams) ?? null,
    kcal: numberOf(payload.kcal) ?? null,
    diet: oneOf(DIETS, payload.diet) ?? null,
    meal: oneOf(MEALS, payload.meal) ?? null,
    tags: textsOf(payload.tags),
    ingredients: textsOf(payload.ingredients),
    steps: textsOf(payload.steps),
    ingredientItems: listOf(payload.ingredientItems)
      .map(fieldsOf)
      .map(({ name, qty, unit }) => ({ name: textOf(name) ?? '', qty: numberOf(qty), unit: textOf(unit) }))
      .filter(({ name }) => name),
    stepItems: listOf(payload.stepItems)
      .map(fieldsOf)
      .map(({ text, timerSeconds }) => ({ text: textOf(text) ?? '', timerSeconds: numberOf(timerSeconds) }))
      .filter(({ text }) => text),
  };
}

/** Older posts have only their lines. Those of the ingredients are read anew: ranges were once taken apart. */
export const recipeItems = ({ ingredients, ingredientItems = [], steps, stepItems }: RecipePayload) => ({
  ingredients: ingredients.length ? ingredients.map(parseIngredient) : ingredientItems,
  steps: stepItems?.length ? stepItems : steps.map(stepInput),
});

/** For how many its amounts are meant. */
export const servesOf = ({ serves }: RecipePayload) => serves || 4;
