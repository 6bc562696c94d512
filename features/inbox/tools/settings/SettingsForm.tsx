import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { DmSettings } from '@/contract/directMessage';
import { useCommunity } from '@/core/communities/useCommunity';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { dmSettingsQuery } from '@/core/queries/dmSettings';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import { AutoSendSwitch } from '../../drafts/AutoSendSwitch';
import { ChatStorageCard } from '../storage/ChatStorageCard';
import {
  Chats09Block3 as WhoCanMessageLabel,
  Chats09Block6 as SafetyLabel,
  Chats09Chips as WhoCanMessage,
  Chats09Form as FreeAndPriority,
  Chats09Form2 as SafetySwitches,
  Chats09Header as MessagesHeader,
  Chats09Purpose as MessagesPurpose,
} from './Chats09';
import { EditRow } from './EditRow';
import {
  inboxSettingsQuery,
  saveInboxSettings,
  settingsOf,
  type TypedSettings,
  typedSettings,
} from './inboxSettings';

interface SettingsFormProps {
  communityId: string;
  settings: DmSettings;
  topicsFirst?: boolean;
}

export function SettingsForm({ communityId, settings, topicsFirst }: SettingsFormProps) {
  const { convChatsB, convStudioB, inboxSettings: words } = useStrings();
  const labels = convChatsB.chats09;
  const router = useRouter();
  const client = useQueryClient();
  const name = useCommunity(communityId).data?.name;
  const [opened] = useState(settings);
  const [typed, setTyped] = useState(() => typedSettings(opened));
  const set = (change: Partial<TypedSettings>) => setTyped((now) => ({ ...now, ...change }));
  // The rows show what would be saved, so nothing is corrected unseen.
  const next = settingsOf(typed);
  const guard = useLeaveGuard(next);
  const save = useMutation({
    mutationFn: () => saveInboxSettings(communityId, opened, typed),
    onSuccess(stored) {
      client.setQueryData(inboxSettingsQuery(communityId).queryKey, stored);
      client.setQueryData(dmSettingsQuery(communityId).queryKey, stored);
      showToast(words.saved, { icon: 'check' });
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  const leave = () => {
    guard.release();
    goBack(router);
  };

  const topics = (
    <FormCard>
      <EditRow
        label={words.topics}
        shown={next.priorityTopics.join(', ') || words.noTopics}
        hint={words.topicsHint}
        value={typed.topics}
        onChange={(text) => set({ topics: text })}
      />
    </FormCard>
  );
  const numberRows = (
    <>
      <EditRow
        number
        label={labels.labelCreditsPerPriority}
        shown={words.credits(next.priorityCredits, rupees(next.priorityCredits * 100))}
        value={typed.credits}
        onChange={(credits) => set({ credits })}
      />
      <EditRow
        number
        label={labels.labelReplyWithin}
        shown={words.hours(next.replyWindowHours)}
        hint={words.hoursHint}
        value={typed.hours}
        onChange={(hours) => set({ hours })}
      />
      <EditRow
        number
        label={labels.labelLimitPerMember}
        shown={next.freeDailyLimit ? words.perDay(next.freeDailyLimit) : words.noLimit}
        hint={words.limitHint}
        value={typed.limit}
        onChange={(limit) => set({ limit })}
      />
    </>
  );
  return (
    <ActionScreen
      style={{ paddingTop: 10 }}
      top={<MessagesHeader subPart={name} onBack={() => goBack(router)} />}
      bar={
        <Button
          title={labels.actionSave}
          loading={save.isPending}
          onPress={() => save.mutate(undefined, { onSuccess: leave })}
        />
      }
    >
      <MessagesPurpose />
      {topicsFirst ? topics : null}
      <WhoCanMessageLabel flush={topicsFirst} />
      <Stack>
        <WhoCanMessage chip={typed.chip} onChip={(chip) => set({ chip })} />
        <FreeAndPriority
          freeMessagesOn={typed.freeEnabled}
          freeMessagesValue={typed.freeEnabled ? words.allowed : words.closed}
          onToggleFreeMessages={(freeEnabled) => set({ freeEnabled })}
          priorityMessagesOn={typed.priorityEnabled}
          priorityMessagesValue={typed.priorityEnabled ? words.allowed : words.closed}
          onTogglePriorityMessages={(priorityEnabled) => set({ priorityEnabled })}
          numberRows={numberRows}
        />
        {topicsFirst ? null : topics}
        <Card kind="list">
          <Row
            wrap
            chevron
            leading={<KitTile icon="zap" tone="gold" size={36} />}
            title={convStudioB.chats14.titleAutoReplies}
            meta={convStudioB.chats14.purposeAnswersThatGo}
            onPress={() => router.push(toHref(`/community/${communityId}/automations/replies`))}
          />
        </Card>
        <AutoSendSwitch communityId={communityId} />
      </Stack>
      <SafetyLabel />
      <SafetySwitches
        groupRulesApplyToMessagesOn={typed.moderationEnabled}
        onToggleGroupRulesApplyToMessages={(moderationEnabled) => set({ moderationEnabled })}
        photosFilesAndVoiceNotesOn={typed.attachmentsEnabled}
        onTogglePhotosFilesAndVoiceNotes={(attachmentsEnabled) => set({ attachmentsEnabled })}
      />
      <SectionLabel text={words.storage.title} />
      <ChatStorageCard communityId={communityId} />
    </ActionScreen>
  );
}
