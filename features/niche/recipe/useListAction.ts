/*
 * Joins the recipe's ingredients to the add mutation and gives a button its state and a single
 * press handler.
 */
import { useRouter } from 'expo-router';

import type { RecipePayload } from '@/contract/structuredPosts';

import { amountText } from './quantities';
import { recipeItems, servesOf } from './recipeOf';
import { useAddToList } from './useAddToList';

/** Puts a recipe on the shopping list, with its own amounts; once it is there, opens the list. */
export function useListAction(communityId: string | undefined, messageId: string, recipe: RecipePayload) {
  const router = useRouter();
  const add = useAddToList(communityId, messageId);
  const serves = servesOf(recipe);
  const entries = () =>
    recipeItems(recipe).ingredients.map((item) => {
      // The same number twice scales by one, but the amount still becomes kitchen text: 0.125 cup
      // is sent as "2 tbsp".
      const qty = amountText(item, serves, serves);
      return { name: item.name, ...(qty && { qty }) };
    });
  return {
    added: add.isSuccess,
    adding: add.isPending,
    // A press while the request runs does nothing, which prevents a second add. After a failure a
    // press sends again.
    press(onError?: (error: Error) => void) {
      if (add.isSuccess)
        router.push({ pathname: '/(app)/community/[id]/shopping-list', params: { id: communityId } });
      else if (!add.isPending) add.mutate(entries(), { onError });
    },
  };
}
