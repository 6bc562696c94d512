import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useCommunity } from '@/core/communities/useCommunity';
import { useIsTeam } from '@/core/communities/useIsTeam';
import { dotted } from '@/core/format/dotted';
import { holdsWords } from '@/contract/agreed/holdsWords';
import { useStrings } from '@/core/locale/useStrings';
import type { HubKindPost } from '@/features/hub/kindPosts/hubKindPosts';
import { composeKindHref, kindPostHref } from '@/features/hub/kindPosts/kindPostHref';
import { DIET_RECIPE_ARTS, RECIPE_ARTS, recipeChips, recipeTag } from '@/features/hub/kindPosts/recipeChips';
import { useHubKindPosts } from '@/features/hub/kindPosts/useHubKindPosts';
import { KitTile } from '@/kit/cards/KitTile';
import type { RowItem } from '@/kit/design/RowItem';
import { SearchField } from '@/kit/fields/SearchField';
import { FirstRows } from '@/kit/list/FirstRows';
import { EmptyState } from '@/kit/states/EmptyState';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';
import { useMayOpen } from '@/shell/paths/mayOpen';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { usePaneBack } from '@/shell/usePaneBack';

import {
  BuyCook02Card as CookRecipeRows,
  BuyCook02Chips as CookChips,
  BuyCook02Header as CookHeader,
  BuyCook02Purpose as CookPurpose,
} from './designs/BuyCook02';
import {
  BuyDiet06Card as DietRecipeRows,
  BuyDiet06Chips as DietChips,
  BuyDiet06Header as DietHeader,
  BuyDiet06Purpose as DietPurpose,
} from './designs/BuyDiet06';
import { byTime, fitsTime } from './recipeTimes';

/** All recipes that were posted in a community. */
export function RecipesScreen({ communityId }: { communityId: string }) {
  const { data: community } = useCommunity(communityId);
  useCommunityTheme(community);
  const List = community?.niche === 'health_nutrition' ? DietRecipes : CookRecipes;
  return <List communityId={communityId} name={community?.name ?? ''} />;
}

interface ListProps {
  communityId: string;
  name: string;
}

function useRecipes(communityId: string) {
  const router = useRouter();
  const { recipes: words, niche, nicheA, hub } = useStrings();
  const { data: community } = useCommunity(communityId);
  const isTeam = useIsTeam(communityId);
  const read = useHubKindPosts(communityId, { recipes: true }, true);
  const metaOf = ({ minutes, kcal, serves }: HubKindPost) =>
    dotted(
      minutes !== null && words.minutes(minutes),
      kcal !== null && words.kcal(kcal),
      serves !== null && nicheA.cook.servesN(serves),
    );
  const open = ({ key }: RowItem) => {
    const recipe = read.recipes.find(({ id }) => id === key);
    if (recipe) router.push(kindPostHref(communityId, recipe));
  };
  /** In place of the list, while there is none. */
  const state = read.loading ? (
    <SkeletonList variant="row" count={5} />
  ) : read.error ? (
    <ReadFailed error={read.error} onRetry={read.refetch} />
  ) : read.recipes.length === 0 ? (
    <EmptyState
      kitIcon="utensils"
      title={words.none}
      body={niche.memberBodyGroups(isTeam ? null : community?.creatorName)}
    />
  ) : null;
  const form = composeKindHref(communityId, 'recipes');
  const mayPost = useMayOpen(communityId)(`/community/${communityId}/growth/compose/recipe`);
  const create = mayPost ? { title: hub.kindPosts.recipes.add, onPress: () => router.push(form) } : null;
  return { recipes: read.recipes, state, metaOf, open, create };
}

function DietRecipes({ communityId, name }: ListProps) {
  const back = usePaneBack();
  const words = useStrings().recipes;
  const { recipes, state, metaOf, open, create } = useRecipes(communityId);
  const [chip, setChip] = useState(0);
  const tests: ((recipe: HubKindPost) => boolean)[] = [
    () => true,
    ({ meal }) => meal === 'breakfast',
    ({ meal }) => meal === 'lunch',
    ({ tags }) => tags.some((tag) => /pcos/i.test(tag)),
  ];
  const rows1 = recipes.filter(tests[chip] ?? (() => true)).map((recipe, at): RowItem => ({
    key: recipe.id,
    text: recipe.title,
    meta: metaOf(recipe),
    lead: { k: 'tile', icon: 'utensils', art: DIET_RECIPE_ARTS[at % DIET_RECIPE_ARTS.length] },
    action: { label: words.see },
  }));
  return (
    <ProgramActionScreen create={create} top={<DietHeader subPart={name} onBack={back} />}>
      <DietPurpose />
      {state ?? (
        <DietChips
          chip={chip}
          onChip={setChip}
          chipCounts={tests.map((test) => recipes.filter(test).length)}
        />
      )}
      {!state && rows1.length > 0 ? (
        <FirstRows key={chip} rows={rows1}>
          {(rows) => <DietRecipeRows rows1={[...rows]} onOpen={open} onAction={open} />}
        </FirstRows>
      ) : null}
      {!state && rows1.length === 0 ? <EmptyState kitIcon="search" title={words.notFound} /> : null}
    </ProgramActionScreen>
  );
}

function CookRecipes({ communityId, name }: ListProps) {
  const back = usePaneBack();
  const { recipes: words } = useStrings();
  const { recipes, state, metaOf, open, create } = useRecipes(communityId);
  const [chosen, setChosen] = useState('all');
  const [search, setSearch] = useState('');
  const filters = [
    { key: 'all', label: words.all, test: () => true },
    {
      key: 'quick',
      label: words.quick,
      test: ({ minutes }: { minutes?: number | null }) => fitsTime('u15', minutes ?? null),
    },
    ...recipeChips(recipes, words.meals),
  ].map((filter) => ({ ...filter, count: recipes.filter(filter.test).length }));
  const chips = filters.filter(({ key, count }) => key === 'all' || count > 0);
  const chip = Math.max(
    0,
    chips.findIndex(({ key }) => key === chosen),
  );
  const shown = recipes.filter(
    (recipe) => chips[chip]?.test(recipe) !== false && holdsWords([recipe.title], search),
  );
  const rows1 = (chosen === 'quick' ? byTime(shown) : shown).map((recipe, at): RowItem => {
    const tag = recipeTag(recipe, words.meals);
    return {
      key: recipe.id,
      text: recipe.title,
      meta: metaOf(recipe),
      leadNode: <KitTile icon="utensils" size={52} art={RECIPE_ARTS[at % RECIPE_ARTS.length]} />,
      ...(tag && { ends: [{ k: 'tag', text: tag }] }),
    };
  });
  return (
    <ProgramActionScreen create={create} top={<CookHeader subPart={name} onBack={back} />}>
      <CookPurpose />
      {state ?? (
        <SearchField value={search} onChangeText={setSearch} placeholder={words.search(recipes.length)} />
      )}
      {state ? null : (
        <CookChips
          chip={chip}
          chipLabels={chips.map(({ label }) => label)}
          chipCounts={chips.map(({ count }) => count)}
          onChip={(at) => setChosen(chips[at]?.key ?? 'all')}
        />
      )}
      {!state && rows1.length > 0 ? (
        <FirstRows key={chosen} rows={rows1}>
          {(rows) => <CookRecipeRows rows1={[...rows]} onOpen={open} />}
        </FirstRows>
      ) : null}
      {!state && rows1.length === 0 ? <EmptyState kitIcon="search" title={words.notFound} /> : null}
    </ProgramActionScreen>
  );
}
