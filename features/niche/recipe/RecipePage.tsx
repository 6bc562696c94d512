/*
 * Shows one recipe post as a full page. RecipePage loads the post, reads its recipe, and until
 * both are there shows a skeleton, an error or a "gone" state under the same top bar. Once they
 * are, Head presents the recipe, Cooking gets the number of people cooked for, and ListBar puts
 * the ingredients on the shopping list. That number lives in RecipePage, so that Cooking can
 * change it and ListBar can tell when it differs from the recipe's own.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import type { RecipePayload } from '@/contract/structuredPosts';
import { meantFor } from '@/core/api/meantFor';
import { useCommunity } from '@/core/communities/useCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { PostPhotos } from '@/features/posts/card/PostPhotos';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { Tag } from '@/kit/marks/Tag';
import { Screen } from '@/kit/page/Screen';
import { EmptyState } from '@/kit/states/EmptyState';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';
import { isMissing } from '@/shell/LoadFailed';

import { useKindPost } from '../useKindPost';
import { Cooking } from './Cooking';
import { DietDot } from './DietDot';
import { GradientTile } from './GradientTile';
import { recipeItems, recipeOf, servesOf } from './recipeOf';
import { SERVES_MAX } from './ServesStepper';
import { useListAction } from './useListAction';

interface RecipePageProps {
  communityId: string;
  messageId: string;
  groupId?: string;
  /** The name of the group that it has just been posted in. */
  posted?: string;
}

/**
 * The hooks stand above the early return, since React needs them in the same order on each render.
 * `posted` is compared with undefined further down, so an empty group name would still show the
 * note.
 */
export function RecipePage({ communityId, messageId, groupId, posted }: RecipePageProps) {
  const router = useRouter();
  const words = useStrings().lightKinds.recipe;
  const community = useCommunity(communityId).data;
  const { data: post, error, isPending, refetch } = useKindPost(communityId, groupId, messageId);
  // Null until someone picks a number, so the default keeps following the recipe when a refetch
  // changes it.
  const [picked, pick] = useState<number | null>(null);
  // A post may still be held from an earlier read when a later one finds it missing; the error
  // wins then, and the page shows it as gone.
  const recipe = post && !isMissing(error) ? recipeOf(post.payload) : null;
  // Built before the early return, so there is a way back while loading and after a failure too.
  // The subtitle stays empty until the community has loaded.
  const bar = <SubTop title={words.kind} subtitle={community?.name} onBack={() => goBack(router)} />;
  // The order of the cases matters: loading first, then errors. A missing post gets the error view
  // only when meantFor has something for its error. What remains is "gone", which also covers a
  // post that loaded but holds no readable recipe.
  if (!post || !recipe)
    return (
      <Screen bar={bar}>
        {isPending ? (
          <SkeletonList count={3} />
        ) : error && (!isMissing(error) || meantFor(error)) ? (
          <ReadFailed error={error} onRetry={refetch} />
        ) : (
          <EmptyState kitIcon="utensils" title={words.gone} />
        )}
      </Screen>
    );
  // Without ingredients there is nothing to put on a list, so the footer is left out.
  const canShop = recipeItems(recipe).ingredients.length > 0;
  // The default must be a whole number that the stepper can reach, from 1 to SERVES_MAX. A recipe
  // for 2.5 starts at 3, one for 0.4 at 1, one for 250 at 100, and one that names no number at 4,
  // from servesOf.
  const chosen = picked ?? Math.min(SERVES_MAX, Math.max(1, Math.round(servesOf(recipe))));
  return (
    <Screen
      bar={bar}
      footer={canShop ? <ListBar {...{ communityId, messageId, recipe, chosen }} /> : undefined}
    >
      {posted === undefined ? null : (
        <Note tone="mint" kitIcon="check" text={words.postedIn(posted)} style={styles.posted} />
      )}
      <Head post={post} recipe={recipe} />
      <Cooking {...{ recipe, chosen }} onChoose={pick} />
    </Screen>
  );
}

/**
 * The photos lead when there are some; otherwise a tile stands beside the title. Tags pass through
 * a Set because their text is also their React key, and a repeated tag would give two children the
 * same key.
 */
function Head({ post, recipe }: { post: GroupMessage; recipe: RecipePayload }) {
  const { c } = useTheme();
  const { lightKinds, nicheB } = useStrings();
  const [words, { p25 }] = [lightKinds.recipe, nicheB];
  const { title, diet, meal, minutes, kcal, proteinGrams } = recipe;
  const photos = post.attachments.filter(({ kind }) => kind === 'image');
  // Diet and meal may be missing and are filtered out when the line is joined. The author's alias
  // stands in when there is no display name.
  const line = [
    diet && words.diet[diet],
    meal && p25.meals[meal],
    post.author.displayName ?? post.author.alias,
  ];
  // As on the card, zero minutes counts as unknown, but zero calories or protein is shown.
  const facts = [
    minutes ? p25.minutesTag(minutes) : '',
    kcal === null ? '' : p25.kcal(kcal),
    proteinGrams === null ? '' : words.protein(proteinGrams),
  ].filter(Boolean);
  // The post's text is shown only when it adds something: a blank one, or one that equals the
  // title, is left out.
  const said = post.body?.trim();
  return (
    <Card style={styles.head}>
      {photos.length ? (
        <PostPhotos photos={photos} radius={14} ratio={16 / 10} recyclingKey={post.id} dots />
      ) : null}
      <View style={styles.row}>
        {photos.length ? null : <GradientTile icon="utensils" size={56} />}
        <View style={styles.words}>
          <Text role="heading" style={[typeStyle('heading'), { color: c.ink }]}>
            {title}
          </Text>
          <View style={styles.line}>
            {diet ? <DietDot diet={diet} /> : null}
            <Text style={[typeStyle('meta'), styles.words, { color: c.meta }]}>
              {line.filter(Boolean).join(' · ')}
            </Text>
          </View>
        </View>
      </View>
      {said && said !== title ? <Text style={[typeStyle('body'), { color: c.ink }]}>{said}</Text> : null}
      {facts.length || recipe.tags.length ? (
        <View style={styles.tags}>
          {facts.map((fact) => (
            <Tag key={fact} label={fact} tone="soft" />
          ))}
          {[...new Set(recipe.tags)].map((tag) => (
            <Tag key={tag} label={tag} />
          ))}
        </View>
      ) : null}
    </Card>
  );
}

interface ListBarProps {
  communityId: string;
  messageId: string;
  recipe: RecipePayload;
  /** For how many they cook: the list takes the recipe's own amounts all the same. */
  chosen: number;
}

/**
 * The button stays after a successful add and then opens the list, because `press` changes its
 * meaning with the state of the mutation. A failure shows a toast, and the next press tries again.
 */
function ListBar({ communityId, messageId, recipe, chosen }: ListBarProps) {
  const words = useStrings().lightKinds.recipe;
  const list = useListAction(communityId, messageId, recipe);
  // The recipe's own number, neither rounded nor clamped. For a recipe for 4 that is cooked for 6,
  // the bar says that the list is for 4; for one for 2.5 it says so from the start, as the default
  // is 3.
  const serves = servesOf(recipe);
  return (
    <ActionBar sum={chosen === serves ? undefined : words.listIsFor(serves)}>
      <Button
        title={list.added ? words.added : words.addToList}
        icon={list.added ? 'check' : 'shopping-cart'}
        variant={list.added ? 'secondary' : 'primary'}
        loading={list.adding}
        onPress={() => list.press(({ message }) => showToast(message, { icon: 'alert', tone: 'failed' }))}
      />
    </ActionBar>
  );
}

const styles = StyleSheet.create({
  posted: { marginTop: 12 },
  head: { gap: 12, marginTop: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  words: { flex: 1, minWidth: 0, gap: 3 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
});
