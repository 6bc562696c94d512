/*
 * Stacks a program card from shared blocks, top to bottom: cover, head, weeks, how it works, proof
 * and standing, then the action. It keeps no state and works nothing out, so whoever builds
 * ProgramData decides the wording and the order of the rows.
 */
import { useStrings } from '@/core/locale/useStrings';

import type { CompactBodyProps } from '../../frame/compactPair';
import type { HubCardAction } from '../../frame/hubBody';
import type { Priced } from '../../kit/actions/footData';
import type { HubStep } from '../../kit/actions/stepsOf';
import { StepsSection } from '../../kit/actions/StepsSection';
import { HubMedia } from '../../kit/pictures/HubMedia';
import { HubMediaChip } from '../../kit/pictures/HubMediaChip';
import { type HubHeadData, HubTop } from '../../kit/text/HubTop';
import { V8Action } from '../../kit/v8/V8Action';
import { V8Extras } from '../../kit/v8/V8Extras';
import type { V8Standing, V8Way } from '../../kit/v8/V8Facts';
import { V8Ways } from '../../kit/v8/V8Ways';

export interface ProgramData extends HubHeadData, Priced {
  coverUri?: string | null;
  chip?: string | null;
  /**
   * Drawn by the same StepsSection as a routine's steps and a diet plan's meals, so the weeks must
   * be in HubStep form.
   */
  weeks: readonly HubStep[];
  more?: string | null;
  how: readonly V8Way[];
  proof?: string | null;
  proofNames?: readonly string[];
  /**
   * Optional here and handed on to V8Extras, whereas a diet plan must have one.
   */
  state?: V8Standing | null;
  action: HubCardAction;
}

/**
 * Only V8Action is told whether the card is compact. HubMedia is given both heights as a pair, so
 * a new block that differs by size needs compact passed to it as well.
 */
export function ProgramBody({ data, compact }: CompactBodyProps<ProgramData>) {
  const { howItWorks } = useStrings().offers.hubV8D1;
  return (
    <>
      <HubMedia uri={data.coverUri} height={[130, 92]} icon="dumbbell">
        {data.chip ? <HubMediaChip text={data.chip} tone="fade" /> : null}
      </HubMedia>
      <HubTop head={data} />
      <StepsSection steps={data.weeks} more={data.more} />
      <V8Ways label={howItWorks} rows={data.how} />
      <V8Extras proof={data.proof} names={data.proofNames} state={data.state} />
      <V8Action compact={compact} price={data.price} action={data.action} />
    </>
  );
}
