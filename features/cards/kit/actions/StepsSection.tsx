import { HubSection } from '../text/HubSection';
import { HubSteps } from './HubSteps';
import { type HubStep, stepsOf } from './stepsOf';

/** A card's steps with the one that is due marked; nothing without any. */
export function StepsSection({ steps, more }: { steps: readonly HubStep[]; more?: string | null }) {
  if (!steps.length) return null;
  return (
    <HubSection>
      <HubSteps {...stepsOf(steps)} more={more} />
    </HubSection>
  );
}
