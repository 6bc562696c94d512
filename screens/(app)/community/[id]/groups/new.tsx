/*
 * Opens the new group form and leaves through the shell's back action once it is done.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { NewGroupView } from '@/features/community/groups/form/NewGroupView';
import { usePaneBack } from '@/shell/usePaneBack';

export default function NewGroup() {
  const { id, preset } = useLocalSearchParams<{ id: string; preset?: string }>();
  const { createGroup, mastermind } = useStrings();
  const back = usePaneBack();
  // The preset picks one variant at most: 'mastermind' also changes the title, 'paid' sets only
  // the paid flag, and other values give a plain group.
  const isMastermind = preset === 'mastermind';
  return (
    <>
      <Stack.Screen
        options={{ headerShown: false, title: isMastermind ? mastermind.title : createGroup.title }}
      />
      <NewGroupView communityId={id} mastermind={isMastermind} paid={preset === 'paid'} onDone={back} />
    </>
  );
}
