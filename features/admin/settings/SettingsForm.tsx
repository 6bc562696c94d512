import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { Community, CommunityChange } from '@/contract/community';
import { useErrorText } from '@/core/api/useErrorText';
import { useSaveCommunity } from '@/core/communities/useSaveCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { communityQuery } from '@/core/queries/community';
import { useMutation } from '@/core/writes/useMutation';
import { CommunityPictures } from '@/features/studio/create/CommunityPictures';
import { usePicturePick } from '@/features/studio/create/usePicturePick';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ThemePicker } from '@/kit/choices/ThemePicker';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { Text } from '@/kit/text/Text';
import { coverOf, logoOf } from '@/shell/communities/communityLook';

import { RulesEditor } from './RulesEditor';
import { AboutCard, QuietCard, SeenCard, WelcomeCard } from './SettingsFields';
import { changeOf, rulesOnTopOf, type SettingsFields, type SettingsValues, valuesOf } from './settingsValues';

export type SettingsSection = 'about' | 'rules' | 'hub';

interface SettingsFormProps {
  community: Community;
  section: SettingsSection;
  title?: string;
}

interface LookCardProps extends SettingsFields {
  pictures: ReturnType<typeof usePicturePick>;
}

function LookCard({ values, set, pictures }: LookCardProps) {
  const words = useStrings().settings;
  return (
    <FormCard>
      <CommunityPictures
        name={values.name}
        niche={values.niche}
        hue={values.theme}
        cover={pictures.previews.cover ?? coverOf(values)}
        avatar={pictures.previews.avatar ?? logoOf(values)}
        onPick={(kind) => void pictures.pick(kind)}
      />
      {pictures.problem ? (
        <Text role="alert" tone="danger">
          {pictures.problem}
        </Text>
      ) : null}
      <FormRow label={words.colour}>
        <ThemePicker value={values.theme} onChange={(theme) => set({ theme })} />
      </FormRow>
    </FormCard>
  );
}

/** The whole record of a community, or the part of it that an address names. */
export function SettingsForm({ community, section, title }: SettingsFormProps) {
  const client = useQueryClient();
  const explain = useErrorText();
  const { settings: words, createCommunity } = useStrings();
  // Only what was touched is kept here: the rest follows the record when a colleague saves something.
  const [touched, setTouched] = useState<Partial<SettingsValues>>({});
  const set = (change: Partial<SettingsValues>) => setTouched((all) => ({ ...all, ...change }));
  const pictures = usePicturePick((kind, assetId) =>
    set(kind === 'cover' ? { coverKey: assetId } : { avatarKey: assetId }),
  );
  const { mutateAsync: write } = useSaveCommunity(community.id);
  const [shownRules, setShownRules] = useState(() => valuesOf(community).rules);
  const save = useMutation({
    async mutationFn(sent: CommunityChange) {
      if (sent.rules === undefined) return write(sent);
      const { rules } = await client.fetchQuery({ ...communityQuery(community.id), staleTime: 0 });
      return write({ ...sent, rules: rulesOnTopOf(rules, { shown: shownRules, typed: sent.rules ?? '' }) });
    },
  });

  const opened = valuesOf(community);
  const values = { ...opened, ...touched };
  const change = changeOf(opened, values);
  const isChanged = Object.keys(change).length > 0;
  const submit = () =>
    save.mutate(change, {
      onSuccess: () => {
        setTouched((now) => (now === touched ? {} : now));
        setShownRules(values.rules);
        showToast(words.saved);
      },
      onError: (error) => showToast(explain(error), { tone: 'failed' }),
    });
  const problem =
    values.name.trim().length < 2 ? words.nameShort : pictures.busy && createCommunity.uploading;
  useLeaveGuard(isChanged || pictures.busy);

  const fields = { values, set };
  const isHub = section === 'hub';
  return (
    <ManagePage
      title={title}
      communityId={community.id}
      purpose={isHub ? words.purpose : null}
      footer={
        isChanged || pictures.busy || save.isPending ? (
          <ActionBar>
            <Button title={words.save} loading={save.isPending} whyNot={problem} onPress={submit} />
          </ActionBar>
        ) : null
      }
    >
      <Stack>
        {isHub ? <LookCard {...fields} pictures={pictures} /> : null}
        {section === 'rules' ? null : <AboutCard {...fields} />}
        {section === 'rules' ? null : <WelcomeCard {...fields} />}
        {section === 'about' ? null : (
          <RulesEditor value={values.rules} onChange={(rules) => set({ rules })} />
        )}
        {isHub ? <SeenCard {...fields} /> : null}
        {isHub ? <QuietCard {...fields} /> : null}
      </Stack>
    </ManagePage>
  );
}
