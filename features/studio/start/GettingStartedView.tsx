/*
 * Shows the setup steps of a community with the progress made and a row for each. `Steps` reads
 * them once through `useSetupSteps` and hands the same list to `Progress` and to the rows, so the
 * sum at the top and the list below agree. Minutes and addresses come from `setupSteps`; only the
 * icons are kept here.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { toHref } from '@/shell/toHref';

import { ManagePage } from '../ManagePage';
import { SETUP_STEP_MINUTES, setupHref, setupLeft, type SetupStep, type SetupStepKey } from './setupSteps';
import { useSetupSteps } from './useSetupSteps';

/**
 * `community` needs no icon, because `Step` shows it as done in every case. Any other new step has
 * to get one before this compiles.
 */
const ICONS: Record<Exclude<SetupStepKey, 'community'>, KitIconName> = {
  group: 'groups',
  rules: 'list',
  payments: 'wallet',
  share: 'shareArrow',
  import: 'download',
  verify: 'certificate',
  plan: 'card',
};

/** What makes a community ready for its members, step by step. */
export function GettingStartedView({ communityId }: { communityId: string }) {
  const { hints } = useStrings().creatorMenu;
  return (
    <ManagePage communityId={communityId} purpose={hints['getting-started']}>
      <Steps communityId={communityId} />
    </ManagePage>
  );
}

function Steps({ communityId }: { communityId: string }) {
  const { steps, query } = useSetupSteps(communityId);
  // Until the steps are known, `ListState` stands in for the whole list and is given the query to
  // show its state.
  if (!steps) return <ListState query={query} />;
  return (
    <Stack>
      <Progress steps={steps} />
      <Card kind="list" divided>
        {steps.map((step) => (
          <Step key={step.key} step={step} communityId={communityId} />
        ))}
      </Card>
    </Stack>
  );
}

function Progress({ steps }: { steps: readonly SetupStep[] }) {
  const { firstSteps: words } = useStrings();
  const { c } = useTheme();
  // Holds both the number of open steps and their minutes. The bar goes by the number alone: with
  // 2 of 8 open it stands at 1 - 2 / 8 = 0.75, however long those two take.
  const left = setupLeft(steps);
  // No step left counts as finished and changes both lines of text; the title is also the bar's
  // label for screen readers.
  const title = left.steps ? words.left(left.steps) : words.allDone;
  return (
    <Card>
      <View>
        <Text style={[styles.title, { color: c.ink }]}>{title}</Text>
        <Text style={[styles.meta, { color: c.meta }]}>
          {left.steps ? words.about(left.minutes) : words.allDoneBody}
        </Text>
      </View>
      <ProgressBar value={1 - left.steps / steps.length} accessibilityLabel={title} />
    </Card>
  );
}

interface StepProps {
  step: SetupStep;
  communityId: string;
}

/** What is done stays in the list, but leads nowhere. */
function Step({ step: { key, done }, communityId }: StepProps) {
  const { firstSteps: words } = useStrings();
  const router = useRouter();
  const { title, line } = words.steps[key];
  // The test for `community` also narrows the type: `ICONS` and `setupHref` below accept every key
  // but that one. Without it the code after this return would not compile.
  if (done || key === 'community')
    return <Row leading={<KitTile round icon="check" tone="green" />} title={title} meta={words.done} />;
  return (
    <Row
      leading={<KitTile round icon={ICONS[key]} />}
      title={title}
      meta={`${line} · ${words.minutes(SETUP_STEP_MINUTES[key])}`}
      wrap
      chevron
      onPress={() => router.push(toHref(setupHref(key, communityId)))}
    />
  );
}

const styles = StyleSheet.create({
  title: typeStyle('row'),
  meta: { ...typeStyle('meta'), marginTop: 4 },
});
