/*
 * Lays out a cohort card: a band, the head, the steps, the seats, how it works, the people who
 * vouch for it, its state, and the price with its button. The data comes prepared by the caller;
 * the one text read here is the label over the ways. Seats and proof drop out when they are null,
 * while the other blocks are handed their data as it is.
 */
import { useStrings } from '@/core/locale/useStrings';

import type { CompactBodyProps } from '../../frame/compactPair';
import type { HubCardAction } from '../../frame/hubBody';
import type { Priced, Seats } from '../../kit/actions/footData';
import type { HubStep } from '../../kit/actions/stepsOf';
import { StepsSection } from '../../kit/actions/StepsSection';
import { HubBand } from '../../kit/pictures/HubBand';
import { type HubPerson, HubProof } from '../../kit/pictures/HubPeople';
import { HubSection } from '../../kit/text/HubSection';
import { type HubHeadData, HubTop } from '../../kit/text/HubTop';
import { V8Action } from '../../kit/v8/V8Action';
import type { V8Standing, V8Way } from '../../kit/v8/V8Facts';
import { V8State } from '../../kit/v8/V8State';
import { V8Ways } from '../../kit/v8/V8Ways';
import { SeatsBar } from './SeatsBar';

export interface CohortData extends HubHeadData, Priced {
  starts?: string | null;
  steps: readonly HubStep[];
  more?: string | null;
  seats?: Seats | null;
  how: readonly V8Way[];
  proof?: { people: readonly HubPerson[]; text: string } | null;
  state: V8Standing;
  note?: string | null;
  action: HubCardAction;
}

/**
 * The check on seats stands outside HubSection although SeatsBar makes the same one: without it a
 * cohort with no seats would still render the section, with nothing inside.
 */
export function CohortBody({ data, compact }: CompactBodyProps<CohortData>) {
  const { howItWorks } = useStrings().offers.hubV8CT;
  return (
    <>
      <HubBand height={64} icon="users" chip={data.starts} />
      <HubTop head={data} />
      <StepsSection steps={data.steps} more={data.more} />
      {data.seats ? (
        <HubSection>
          <SeatsBar seats={data.seats} />
        </HubSection>
      ) : null}
      <V8Ways label={howItWorks} rows={data.how} />
      {data.proof ? <HubProof {...data.proof} /> : null}
      <V8State {...data.state} />
      <V8Action compact={compact} price={data.price} note={data.note} action={data.action} />
    </>
  );
}
