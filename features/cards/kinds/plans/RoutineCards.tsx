/*
 * Draws the routine and the diet plan, two stacks of the same head, steps and footer. Price and
 * action come with the types that their data extends. They differ in the middle and the foot: a
 * routine can carry a foot text, a diet plan a standing.
 */
import type { HubBodyProps } from '../../frame/hubBody';
import type { Priced } from '../../kit/actions/footData';
import { HubFooter } from '../../kit/actions/HubFooter';
import type { HubStep } from '../../kit/actions/stepsOf';
import { StepsSection } from '../../kit/actions/StepsSection';
import { type HubHeadData, HubTop } from '../../kit/text/HubTop';
import type { V8Standing } from '../../kit/v8/V8Facts';
import { V8State } from '../../kit/v8/V8State';

export interface RoutineData extends HubHeadData, Priced {
  steps: readonly HubStep[];
  /** Shows where there is no price. */
  foot?: string | null;
}

/**
 * Passes both price and foot on, and leaves the choice between them to HubFooter.
 */
export const RoutineChannel = ({ data }: HubBodyProps<RoutineData>) => (
  <>
    <HubTop head={data} />
    <StepsSection steps={data.steps} />
    <HubFooter price={data.price} left={data.foot} action={data.action} />
  </>
);

export interface DietPlanData extends HubHeadData, Priced {
  meals: readonly HubStep[];
  more?: string | null;
  /**
   * Required, because its fields are spread straight into V8State with no check for null.
   */
  state: V8Standing;
}

export const DietPlanChannel = ({ data }: HubBodyProps<DietPlanData>) => (
  <>
    <HubTop head={data} />
    <StepsSection steps={data.meals} more={data.more} />
    <V8State {...data.state} />
    <HubFooter price={data.price} action={data.action} />
  </>
);
