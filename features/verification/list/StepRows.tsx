/*
 * Lists the verification steps as rows that open their forms, and builds the address of each form.
 * The caller supplies which steps are filled, the line under each title and, if there are any, the
 * steps that were refused. Icon, colour and tag of a row all follow from these, so the list keeps
 * no state.
 */
import { useRouter } from 'expo-router';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Tag } from '@/kit/marks/Tag';
import { Row } from '@/kit/rows/Row';
import { toHref } from '@/shell/toHref';

import { STEP_ORDER, type VerifyStep } from '../stepsDone';

/**
 * The Record type makes a new VerifyStep fail to compile until it has an icon here.
 */
const STEP_ICONS: Record<VerifyStep, KitIconName> = {
  identity: 'user',
  selfie: 'camera',
  bank: 'wallet',
  social: 'link',
};

/**
 * The step name is the last part of the route: 'bank' gives "/(app)/verification/bank". SendBar
 * and StepPane use this as well, so a renamed route is changed here.
 */
export const stepHref = (step: VerifyStep) => toHref(`/(app)/verification/${step}`);

interface StepRowsProps {
  filled: Record<VerifyStep, boolean>;
  metaOf: (step: VerifyStep) => string;
  /** What the platform did not accept. */
  failed?: readonly VerifyStep[];
}

/** The four steps; each opens its form. */
export function StepRows({ filled, metaOf, failed = [] }: StepRowsProps) {
  const router = useRouter();
  const { manageTab, verification } = useStrings();
  return (
    <Card kind="list">
      {STEP_ORDER.map((step) => {
        // A refused step is red until it is filled again; from then on it counts as filled and
        // turns green.
        const isWrong = failed.includes(step) && !filled[step];
        const tone = filled[step] ? 'green' : isWrong ? 'red' : undefined;
        return (
          <Row
            key={step}
            wrap
            leading={<KitTile icon={filled[step] ? 'check' : STEP_ICONS[step]} tone={tone} size={40} />}
            title={manageTab.verify.short[step]}
            meta={metaOf(step)}
            right={filled[step] ? <Tag tone="mint" label={verification.todo.filled} /> : null}
            chevron
            onPress={() => router.push(stepHref(step))}
          />
        );
      })}
    </Card>
  );
}
