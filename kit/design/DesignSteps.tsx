import { stepsOf } from './designProps';
import { Card } from '../cards/Card';
import { SectionLabel } from '../page/SectionLabel';
import { type StepItem, StepLine } from '../rows/StepLine';

export interface StepsRecord {
  steps?: readonly StepItem[];
  onStep?: (at: number) => void;
}

interface DesignStepsProps extends StepsRecord {
  title?: string;
  /** The gap that the container puts around it. */
  parentGap?: number;
}

/** A card of steps, under a heading when it has one. */
export const DesignSteps = ({ title, steps = [], onStep, parentGap }: DesignStepsProps) => (
  <>
    {title ? <SectionLabel parentGap={parentGap} text={title} /> : null}
    <Card>
      <StepLine steps={stepsOf(steps, onStep)} flushEnd />
    </Card>
  </>
);
