/*
 * Puts the terms of paid chats on a studio screen of their own: rates, questions, the switch and
 * the offered call. The settings query gates the content, and one result of useSaveConsultSettings
 * serves both the rates form and the call offer.
 */
import { useQuery } from '@tanstack/react-query';

import { useStrings } from '@/core/locale/useStrings';
import { consultSettingsQuery } from '@/core/queries/consults';
import { WhatsOnSwitch } from '@/features/studio/WhatsOnSwitch';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { Stack } from '@/kit/page/Stack';
import { PageLoad } from '@/kit/states/PageLoad';
import { SubTop } from '@/kit/top/SubTop';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';
import { usePaneBack } from '@/shell/usePaneBack';

import { useHere } from '../pieces/useHere';
import { CallOffer } from './CallOffer';
import { Questions } from './questions';
import { RatesForm } from './RatesForm';
import { useSaveConsultSettings } from './useSaveConsultSettings';

/** The terms of paid chats. */
export function StaffRates({ communityId }: { communityId: string }) {
  useKeepTabBar('studio');
  const back = usePaneBack();
  const {
    nicheA: { consultManage },
    studio,
  } = useStrings();
  const words = consultManage;
  const settings = useQuery(consultSettingsQuery(communityId));
  const name = useHere(communityId)?.name ?? '';
  // Spread whole into the rates form, which shows its saving, saved and error state; the call
  // offer only calls `onSave` with the picked id, or null to stop.
  const save = useSaveConsultSettings(communityId);
  // No `freeIn` is passed to the form below, so free time is typed in minutes here. Its key is the
  // community, so a change of community discards unsaved text.
  const s = settings.data;
  return (
    <Screen bar={<SubTop title={words.settings} subtitle={studio.crumb(name)} onBack={back} />}>
      {s ? (
        <Stack style={{ paddingTop: 12 }}>
          <PurposeLine text={words.settingsPurpose} />
          <RatesForm key={s.communityId} s={s} {...save} />
          <Questions communityId={communityId} />
          <WhatsOnSwitch communityId={communityId} kind="consult" id={communityId} />
          <CallOffer
            communityId={communityId}
            s={s}
            onPick={(callBookingTypeId) => save.onSave({ callBookingTypeId })}
          />
        </Stack>
      ) : (
        <PageLoad query={settings} communityId={communityId} communityName={name} />
      )}
    </Screen>
  );
}
