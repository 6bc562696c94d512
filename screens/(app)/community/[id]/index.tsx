/*
 * Opens a community's page with the header hidden. The remaining link params, show, chip and tab,
 * go together to sectionOfLink, which settles the section.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { CommunityIndex } from '@/features/community/CommunityIndex';
import { sectionOfLink } from '@/shell/communities/communityHref';

export default function CommunityPageRoute() {
  const { id, ...link } = useLocalSearchParams<{ id: string; show?: string; chip?: string; tab?: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <CommunityIndex id={id} section={sectionOfLink(link)} />
    </>
  );
}
