/*
 * Stacks three optional parts in a fixed order: the ways, the proof and the reader's standing.
 * V8Ways draws nothing for an empty list, so the default of how leaves no lonely label behind.
 */
import { useStrings } from '@/core/locale/useStrings';

import { HubProof } from '../pictures/HubPeople';
import type { V8Standing, V8Way } from './V8Facts';
import { V8State } from './V8State';
import { V8Ways } from './V8Ways';

interface V8ExtrasProps {
  how?: readonly V8Way[];
  proof?: string | null;
  names?: readonly string[];
  state?: V8Standing | null;
}

/** How it works, who else is in, and where the reader stands. */
export function V8Extras({ how = [], proof, names, state }: V8ExtrasProps) {
  const { offers } = useStrings();
  return (
    <>
      <V8Ways label={offers.hubV8CT.howItWorks} rows={how} />
      {proof ? <HubProof names={names} text={proof} /> : null}
      {state ? <V8State {...state} /> : null}
    </>
  );
}
