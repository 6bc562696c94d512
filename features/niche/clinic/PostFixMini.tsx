/*
 * Puts a small button under a post that opens the writing page for a fix. The surrounding context
 * supplies the community and group, and the post supplies the id that the fix will answer.
 */
import { router } from 'expo-router';
import { useContext } from 'react';
import { View } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ClinicContext } from '@/kit/cards/nichePost';

/** Under somebody else's post in a clinic: the way to answer it with a fix. */
export function PostFixMini({ post }: { post: GroupMessage }) {
  const clinic = useContext(ClinicContext);
  const { postFix } = useStrings().nicheB.p25;
  // Outside a clinic there is no context and so no button, and nobody is offered a fix for their
  // own post.
  if (!clinic || post.author.isMe) return null;
  const compose = () =>
    router.push({
      pathname: '/(app)/community/[id]/growth/compose/[kind]',
      params: { id: clinic.communityId, kind: 'fix', groupId: clinic.groupId, forMessageId: post.id },
    });
  return (
    <View style={{ flexDirection: 'row' }}>
      <Button variant="mini" full={false} title={postFix} onPress={compose} />
    </View>
  );
}
