import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { Community, CommunityChange } from '@/contract/community';
import { useSaveCommunity } from '@/core/communities/useSaveCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { communityQuery } from '@/core/queries/community';
import { createOthersFirst } from '@/core/writes/othersFirst';
import { useMutation } from '@/core/writes/useMutation';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { CommunityPictures } from '@/features/studio/create/CommunityPictures';
import { usePicturePick } from '@/features/studio/create/usePicturePick';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure } from '@/features/studio/saveNotes';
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

const textsOf = ({
  description,
  welcomeMessage,
}: Pick<CommunityChange, 'description' | 'welcomeMessage'>) => ({
  description: description ?? '',
  welcomeMessage: welcomeMessage ?? '',
});

/** What comes back after the phone has ended the app: a switch touched days ago would be saved unseen. */
const wordsOf = ({ name, description, rules, welcomeMessage }: Partial<SettingsValues>) => ({
  name,
  description,
  rules,
  welcomeMessage,
});

/** The whole record of a community, or the part of it that an address names. */
export function SettingsForm({ community, section, title }: SettingsFormProps) {
  const client = useQueryClient();
  const { settings: words, createCommunity, forms } = useStrings();
  // Only what was touched is kept here: the rest follows the record when a colleague saves something.
  const [touched, setTouched] = useState<Partial<SettingsValues>>({});
  const set = (change: Partial<SettingsValues>) => setTouched((all) => ({ ...all, ...change }));
  const pictures = usePicturePick((kind, assetId) =>
    set(kind === 'cover' ? { coverKey: assetId } : { avatarKey: assetId }),
  );
  const { mutateAsync: write } = useSaveCommunity(community.id);
  const [shown, setShown] = useState(() => valuesOf(community));
  const [othersFirst] = useState(() => createOthersFirst());
  const [isBack, setBack] = useState(false);
  useKeptForm(`settings.${section}.${community.id}`, { typed: wordsOf(touched), shown }, (kept) => {
    if (Object.keys(kept.typed).length === 0) return;
    set(kept.typed);
    setShown(kept.shown);
    setBack(true);
  });
  const save = useMutation({
    async mutationFn(sent: CommunityChange) {
      const now = await client.fetchQuery({ ...communityQuery(community.id), staleTime: 0 });
      othersFirst(textsOf(now), { opened: textsOf(shown), typed: textsOf({ ...shown, ...sent }) });
      if (sent.rules === undefined) return write(sent);
      const rules = rulesOnTopOf(now.rules, { shown: shown.rules, typed: sent.rules ?? '' });
      return write({ ...sent, rules });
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
        setShown(values);
        showToast(words.saved);
      },
      onError: (error) => reportSaveFailure(error, forms),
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
          <RulesEditor key={String(isBack)} value={values.rules} onChange={(rules) => set({ rules })} />
        )}
        {isHub ? <SeenCard {...fields} /> : null}
        {isHub ? <QuietCard {...fields} /> : null}
      </Stack>
    </ManagePage>
  );
}
