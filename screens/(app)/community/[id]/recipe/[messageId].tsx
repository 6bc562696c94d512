/*
 * Shows a recipe by the message that holds its id, hiding the stack header. A new messageId
 * remounts the page; groupId and posted may be absent.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { RecipePage } from '@/features/niche/recipe/RecipePage';

export default function RecipeRoute() {
  const { id, messageId, groupId, posted } = useLocalSearchParams<{
    id: string;
    messageId: string;
    groupId?: string;
    posted?: string;
  }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <RecipePage key={messageId} communityId={id} {...{ messageId, groupId, posted }} />
    </>
  );
}
