/*
 * Shows the recipe shopping list for the community in the route.
 */
import { ShoppingList } from '@/features/recipes/ShoppingList';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ShoppingListRoute() {
  return <ShoppingList communityId={useCommunityParams().id} />;
}
