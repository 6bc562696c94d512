/*
 * Opens the structured compose form for the kind named in the path. The raw kind is the key, so
 * changing it resets the form; composeKindOf turns it into the form's kind.
 */
import { useLocalSearchParams } from 'expo-router';

import { composeKindOf } from '@/features/niche/posts/form/composeForm';
import { StructuredCompose } from '@/features/niche/posts/form/StructuredCompose';

export default function ComposeRoute() {
  const { id, kind, groupId, forMessageId } = useLocalSearchParams<{
    id: string;
    kind: string;
    groupId?: string;
    forMessageId?: string;
  }>();
  return (
    <StructuredCompose
      key={kind}
      communityId={id}
      kind={composeKindOf(kind)}
      {...{ groupId, forMessageId }}
    />
  );
}
