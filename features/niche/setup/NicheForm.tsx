/*
 * Lets a topic be chosen, previewed with its prices and language, and then applied to the
 * community. The chosen topic picks a preset, the preset seeds the prices, and what the user types
 * is laid over them. Either button turns that state into one request body and hands it to the
 * mutation, which leaves the page when it succeeds. The choice of the card at the top of the
 * community sits below and is saved on its own, by the topic that is already in force.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';

import type { LocaleCode } from '@/contract/account';
import type { NicheKey } from '@/contract/niche';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';
import { useMay } from '@/core/communities/useMay';
import { AVAILABLE_LANGUAGES, languageName } from '@/core/locale/languages';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonStack } from '@/kit/buttons/ButtonStack';
import { Card } from '@/kit/cards/Card';
import { ToolChips } from '@/kit/choices/ToolChips';
import { TopicTiles } from '@/kit/choices/TopicTiles';
import { showToast } from '@/kit/dialogs/showToast';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { StepLine } from '@/kit/rows/StepLine';
import { SectionFailed } from '@/kit/states/SectionFailed';
import { useNicheLabel } from '@/shell/niche/nicheWords';
import { loadPresets, useNichePresets } from '@/shell/niche/usePreset';

import { ClosestNiche } from './ClosestNiche';
import { applyBody, guessNiche, seedPrices } from './nicheSetup';
import { SetupPreview } from './SetupPreview';
import { TodayChoice } from './TodayChoice';
import { useApplyNiche } from './useApplyNiche';

/**
 * `value` is null as long as no topic is chosen, and the tiles then start with none picked.
 */
interface NicheGridProps {
  value: NicheKey | null;
  onChange: (niche: NicheKey) => void;
}

const NicheGrid = ({ value, onChange }: NicheGridProps) => (
  <TopicTiles single picked={value ? [value] : []} onToggle={onChange} />
);

/**
 * `current` is the topic in force, or null for a community that has none yet.
 */
interface NicheFormProps {
  communityId: string;
  current: NicheKey | null;
  /** The community's name and description. */
  about: string;
}

/** Chooses what a community is about, and shows what that brings before it is set up. */
export function NicheForm({ communityId, current, about }: NicheFormProps) {
  const {
    manageTab: { nichePage: words },
    offline,
    common,
  } = useStrings();
  const locale = useLocale();
  const labelOf = useNicheLabel();
  // Starts from the saved topic and then goes its own way; a later change of `current` doesn't
  // reach it.
  const [niche, setNiche] = useState(current);
  // Without a saved topic the grid is open from the start, since there is nothing to preview.
  const [isPicking, setPicking] = useState(current === null);
  const [language, setLanguage] = useState<LocaleCode>(locale);
  // Holds only the prices the user has touched, by the group's key.
  const [typed, setTyped] = useState<Record<string, string>>({});
  const { byNiche, settled } = useNichePresets();
  const preset = niche ? byNiche[niche] : undefined;
  // Typed prices win over seeded ones. With a seed of '300' and '499' typed, '499' is sent. A
  // cleared field is kept as an empty string, so it also wins and the seed doesn't come back.
  // Since the seeds are worked out on each render, they appear as soon as the preset loads.
  const prices = { ...seedPrices(preset), ...typed };
  // The papers of the team say nothing about what the creator may sell.
  const isCreator = useMay(communityId)('creator');
  // Stays undefined while loading, on failure without earlier data, or when the query hasn't run.
  // The step below therefore compares with false, so the call to verify isn't shown on a mere lack
  // of knowledge.
  const canSell = useQuery({
    queryKey: typedKey('me', 'verification', 'sell-status'),
    queryFn: () => answerOf(api.GET('/v1/me/niche/sell-status')),
    enabled: isCreator,
  }).data?.canSell;
  // Follows the topic and the typed prices, the two things handed to it.
  const guard = useLeaveGuard({ niche, typed });
  // Runs before the mutation goes back, so the guard is released by the time the page is left.
  const apply = useApplyNiche(communityId, (applied) => {
    guard.release();
    showToast(words.applied(labelOf(applied)));
  });
  const guess = guessNiche(about);
  // Another topic brings other groups, and prices typed for the old ones would otherwise be sent
  // along under keys the new preset may not have. Picking the same topic again keeps them and just
  // closes the grid.
  const choose = (next: NicheKey) => {
    if (next !== niche) setTyped({});
    setNiche(next);
    setPicking(false);
  };
  // With false the body lists all the preset's groups as skipped. That list comes from the preset,
  // which is why both buttons wait for it.
  const send = (withGroups: boolean) => {
    if (niche) apply.mutate(applyBody(preset, { niche, language, prices, withGroups }));
  };
  // The step about paid groups is added only if the preset has at least one premium group.
  const isPaid = preset?.starterGroups?.some(({ type }) => type === 'premium');
  const { steps } = words;
  return (
    <Stack>
      {niche === null || (guess && guess !== niche) ? (
        <ClosestNiche guess={guess} onUse={choose} onPick={() => setPicking(true)} />
      ) : null}
      <SectionLabel
        text={words.yours}
        action={isPicking ? undefined : words.change}
        onAction={() => setPicking(true)}
      />
      {isPicking ? <NicheGrid value={niche} onChange={choose} /> : null}
      {niche && !isPicking ? (
        <>
          <SetupPreview
            niche={niche}
            preset={preset}
            prices={prices}
            onPrice={(key, rupees) => setTyped((all) => ({ ...all, [key]: rupees }))}
          />
          <View>
            <SectionLabel text={words.language} />
            <ToolChips
              variant="radio"
              options={AVAILABLE_LANGUAGES.map((key) => ({ key, label: languageName(key, locale) }))}
              isOn={(key) => key === language}
              onPick={setLanguage}
            />
          </View>
          <SectionLabel text={words.how} />
          <Card>
            <StepLine
              flushEnd
              steps={[
                steps.topic,
                steps.groups,
                ...(isPaid ? [canSell === false ? { ...steps.paid, meta: steps.verify } : steps.paid] : []),
              ]}
            />
          </Card>
          {settled && !preset ? (
            <SectionFailed
              title={offline.couldntLoad}
              retry={common.retry}
              onRetry={() => void loadPresets(locale)}
            />
          ) : null}
          <ButtonStack>
            {/* Which groups are left out is known only from the preset. */}
            <Button
              title={words.apply}
              loading={apply.isPending || !settled}
              disabled={!preset}
              onPress={() => send(true)}
            />
            {niche === current ? null : (
              <Button
                variant="secondary"
                title={words.applyPlain}
                disabled={apply.isPending || !preset}
                onPress={() => send(false)}
              />
            )}
          </ButtonStack>
        </>
      ) : null}
      <TodayChoice communityId={communityId} niche={current} />
    </Stack>
  );
}
