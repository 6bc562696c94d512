import type { GroupMessage, MessageChanges } from '@/contract/groupMessage';
import { fieldsOf, textOf } from '@/core/posts/payloadFields';
import { SIGNS } from '@/features/cards/niche/signs';

import { recipeOf } from '../../recipe/recipeOf';
import { writtenRecipe } from '../../recipe/writtenRecipe';

export const TEXT_NAMES = ['title', 'ingredients', 'steps', ...SIGNS, 'body'] as const;
export type TextName = (typeof TEXT_NAMES)[number];

/** The texts of a post that can be corrected; other posts than topics have none but their words. */
export type PostTexts = Partial<Record<TextName, string>>;

const NO_RECIPE = { title: '', ingredients: '', steps: '' };

export function textsOf({ kind, payload, body }: GroupMessage): PostTexts {
  const words = body ?? '';
  if (kind === 'topic' && typeof payload?.title === 'string') return { title: payload.title, body: words };
  const recipe = kind === 'recipe' ? recipeOf(payload) : null;
  if (recipe) {
    const { title, ingredients, steps } = recipe;
    return {
      title,
      ingredients: ingredients.join('\n'),
      steps: steps.join('\n'),
      // A recipe is sent with its name for words.
      ...(words && words.trim() !== title.trim() && { body: words }),
    };
  }
  if (kind !== 'horoscope') return { body: words };
  const variants = fieldsOf(payload?.variants);
  const signs = Object.fromEntries(SIGNS.map((sign) => [sign, textOf(variants[sign]) ?? '']));
  return { ...signs, ...(words && { body: words }) };
}

/** What is sent of a post's corrected texts. */
export function changesOf(post: GroupMessage, texts: PostTexts): MessageChanges {
  const before = textsOf(post);
  const has = (name: TextName) =>
    texts[name] !== undefined && texts[name].trim() !== (before[name] ?? '').trim();
  const { title, ingredients, ingredientItems, steps, stepItems } = writtenRecipe({ ...NO_RECIPE, ...texts });
  const signs = SIGNS.filter(has).map((sign) => [sign, texts[sign]?.trim()]);
  const fields = {
    ...(has('title') && { title }),
    ...(has('ingredients') && { ingredients, ingredientItems }),
    ...(has('steps') && { steps, stepItems }),
    ...(signs.length > 0 && {
      variants: { ...fieldsOf(post.payload?.variants), ...Object.fromEntries(signs) },
    }),
  };
  const isNamed = post.kind === 'recipe' && has('title') && post.body?.trim() === before.title?.trim();
  return {
    ...(has('body') ? { body: texts.body?.trim() } : isNamed && { body: title }),
    ...(Object.keys(fields).length > 0 && { payload: { ...post.payload, ...fields } }),
  };
}

/** Whether anything is left that could be posted. */
export function isComplete(texts: PostTexts) {
  if (texts.aries !== undefined) return SIGNS.some((sign) => texts[sign]?.trim());
  const { title, ingredients, steps } = writtenRecipe({ ...NO_RECIPE, ...texts });
  if (texts.steps !== undefined) return title !== '' && ingredients.length + steps.length > 0;
  return (texts.title ?? texts.body ?? '').trim() !== '';
}
