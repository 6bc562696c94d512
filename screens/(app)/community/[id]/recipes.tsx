/*
 * Shows the recipes screen for the community in the route.
 */
import { RecipesScreen } from '@/features/recipes/RecipesScreen';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function RecipesRoute() {
  return <RecipesScreen communityId={useCommunityParams().id} />;
}
