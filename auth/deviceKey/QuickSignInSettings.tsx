/*
 * Draws the settings page for quick sign-in: a toggle for this phone above the list of the
 * account's device keys. The stored card and the signed-in account together decide whether the
 * toggle is on, while the list comes from a query. Turning on runs through useTurnOn, whose state
 * also feeds the dialogs at the end of the page; turning off goes straight to disableQuickSignIn.
 */
import { useQuery } from '@tanstack/react-query';

import { useStrings } from '@/core/locale/useStrings';
import { useAuth } from '@/core/session/useAuth';
import { Blocks } from '@/kit/page/Blocks';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { Note } from '@/kit/cards/Note';
import { SkeletonRows } from '@/kit/states/SkeletonRows';
import { Toggle } from '@/kit/choices/Toggle';
import { ListState } from '@/kit/states/ListState';
import { SubPage } from '@/shell/SubPage';

import { DeviceKeyList } from './DeviceKeyList';
import { deviceKeysQuery } from './deviceKeys';
import { disableQuickSignIn, quickKind } from './quickSignIn';
import { TurnOnDialogs } from './TurnOnDialogs';
import { useQuickSignIn } from './useQuickSignIn';
import { useTurnOn } from './useTurnOn';

/** Whether this phone may sign its person in by itself, and which others may. */
export function QuickSignInSettings() {
  const { quickSignIn: texts } = useStrings();
  const accountId = useAuth((auth) => auth.session?.account.id);
  const card = useQuickSignIn((quick) => quick.card);
  // Running this query also loads the stored card, which the toggle's value depends on.
  const keys = useQuery(deviceKeysQuery());
  const turning = useTurnOn();
  const word = texts.word[quickKind()];
  // A card outlives signing out, so one that belongs to another account counts as off here.
  const on = card?.accountId === accountId;
  const change = async (wanted: boolean) => {
    // No password goes along at first; if the platform wants a proof, the hook opens a dialog for
    // it.
    if (wanted) return turning.turnOn();
    // The revoke comes before the refetch, so that the list can come back without this phone.
    await disableQuickSignIn('member');
    await keys.refetch();
  };
  return (
    <SubPage
      title={texts.title(word)}
      subtitle={texts.sub}
      purpose={texts.purpose(word)}
      fallback="/(app)/(tabs)/me"
    >
      <Blocks>
        <FormCard>
          <FormRow
            label={texts.thisPhone}
            hint={on ? texts.onHint(texts.on, word) : texts.offHint}
            trailing={
              <Toggle
                accessibilityLabel={texts.thisPhone}
                value={on}
                disabled={turning.busy}
                onValueChange={(wanted) => void change(wanted)}
              />
            }
          />
        </FormCard>
        {keys.data ? (
          <DeviceKeyList keys={keys.data} word={word} />
        ) : (
          <ListState tight query={keys} skeleton={<SkeletonRows />} />
        )}
        <Note kitIcon="info" text={texts.passwordNote(word)} />
      </Blocks>
      <TurnOnDialogs {...turning} />
    </SubPage>
  );
}
