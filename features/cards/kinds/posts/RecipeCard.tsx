/*
 * Draws a recipe: a head with its stats inside, a bulleted list of ingredients and a footer with
 * the action. The list may be shortened by the caller, who then gives the number left out so that
 * a last bullet can tell it.
 */
import { useStrings } from '@/core/locale/useStrings';

import type { HubBodyProps } from '../../frame/hubBody';
import type { Acted } from '../../kit/actions/footData';
import { HubFooter } from '../../kit/actions/HubFooter';
import type { HubFactRow } from '../../kit/text/HubFacts';
import { HubKicker } from '../../kit/text/HubHead';
import { HubSection } from '../../kit/text/HubSection';
import { type HubHeadData, HubTop } from '../../kit/text/HubTop';
import { V7Bullets } from '../../kit/v7/V7Bullets';
import { V7Stats } from '../../kit/v7/V7Stats';

export interface RecipeData extends HubHeadData, Acted {
  stats: readonly HubFactRow[];
  ingredients: readonly string[];
  /** How many the list leaves out. */
  moreIngredients?: number;
}

/**
 * With 6 ingredients and moreIngredients at 4, the list has 7 bullets, the last made by
 * words.more(4). At 0, the default, no such bullet is added. An empty ingredient list hides the
 * whole section, including that count.
 */
export function RecipeChannel({ data }: HubBodyProps<RecipeData>) {
  const words = useStrings().offers.hubV7A;
  const { stats, ingredients, moreIngredients = 0, action } = data;
  return (
    <>
      <HubTop head={data} gap={10}>
        <V7Stats stats={stats} />
      </HubTop>
      {ingredients.length ? (
        <HubSection gap={6}>
          <HubKicker parts={[words.ingredients]} />
          <V7Bullets
            items={moreIngredients > 0 ? [...ingredients, words.more(moreIngredients)] : ingredients}
          />
        </HubSection>
      ) : null}
      <HubFooter action={action} />
    </>
  );
}
