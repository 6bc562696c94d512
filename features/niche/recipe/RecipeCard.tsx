/*
 * Turns a post's payload into a recipe card for a feed or chat. RecipeBody reads the payload with
 * recipeOf and falls back to the plain body when that gives null; otherwise it hands the recipe to
 * RecipeCard. The card gathers its facts, drops the empty ones, and offers cooking and shopping
 * actions when it knows the community. The shopping button takes its state and its press from
 * useListAction.
 */
import { useRouter } from 'expo-router';

import type { GroupMessage } from '@/contract/groupMessage';
import type { RecipePayload } from '@/contract/structuredPosts';
import { useStrings } from '@/core/locale/useStrings';
import { isTempId } from '@/core/realtime/tempMessageId';
import type { PostBodyProps } from '@/features/cards/PostBody';
import { CardLabel } from '@/kit/cards/CardLabel';
import { CardActions, CardTitle, FactRows, PostBody } from '@/kit/cards/nicheCard';
import { useNichePost } from '@/kit/cards/nichePost';

import { MiniAction } from './MiniAction';
import { recipeHref } from '@/features/cards/niche/recipeHref';
import { recipeItems, recipeOf } from './recipeOf';
import { useListAction } from './useListAction';

interface RecipeCardProps {
  post: GroupMessage;
  r: RecipePayload;
  /** Without it the card has no actions. */
  communityId?: string;
}

export function RecipeCard({ post, r, communityId }: RecipeCardProps) {
  const router = useRouter();
  const { lightKinds, alertPosts, niche, nicheB } = useStrings();
  const [words, names] = [lightKinds.recipe, alertPosts.anatomy];
  const addTitle = useNichePost()?.chat ? names.shoppingList : words.addToList;
  const list = useListAction(communityId, post.id, r);
  // Counted through recipeItems, so it matches what the shopping list would receive. At zero both
  // the ingredients row and the shopping button go.
  const count = recipeItems(r).ingredients.length;
  // An empty value marks a row to be filtered out below. Zero minutes or serves count as unknown,
  // while zero calories is a real value and is shown: only null hides it.
  const facts = [
    { label: names.time, value: r.minutes ? niche.widget.minutes(r.minutes) : '' },
    { label: names.serves, value: r.serves ? String(r.serves) : '' },
    { label: names.calories, value: r.kcal === null ? '' : nicheB.p25.kcal(r.kcal) },
    { label: names.ingredients, value: count ? String(count) : '' },
  ];
  // Either part may be missing, and filtering first keeps a lone "·" from showing.
  const extra = [r.diet && words.diet[r.diet], r.tags[0]].filter(Boolean).join(' · ');
  return (
    <>
      <CardLabel icon="utensils" text={words.kind} extra={extra} />
      <CardTitle text={r.title} />
      <PostBody />
      <FactRows rows={facts.filter(({ value }) => value)} />
      {communityId ? (
        <CardActions>
          <MiniAction solid title={words.cookIt} onPress={() => router.push(recipeHref(communityId, post))} />
          {count ? (
            <MiniAction
              icon={list.added ? 'check' : 'shopping-cart'}
              title={list.added ? words.added : addTitle}
              onPress={list.press}
            />
          ) : null}
        </CardActions>
      ) : null}
    </>
  );
}

/**
 * A post with a temporary id passes no communityId on, because both actions need an id that the
 * server knows.
 */
export function RecipeBody({ post, communityId, plain, files }: PostBodyProps) {
  const recipe = recipeOf(post.payload);
  if (!recipe) return plain;
  return (
    <>
      {files}
      <RecipeCard post={post} r={recipe} communityId={isTempId(post.id) ? undefined : communityId} />
    </>
  );
}
