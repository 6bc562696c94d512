/*
 * Draws a daily quiz and a mock test from one shape of data. The quiz uses only the head, the
 * count of takers and the action; the mock test adds its size, subjects, way of working and
 * standing.
 */
import { useStrings } from '@/core/locale/useStrings';

import type { HubBodyProps } from '../../frame/hubBody';
import type { Acted } from '../../kit/actions/footData';
import { HubFooter } from '../../kit/actions/HubFooter';
import { type HubFactRow, HubFacts } from '../../kit/text/HubFacts';
import { type HubHeadData, HubTop } from '../../kit/text/HubTop';
import { V7Stats } from '../../kit/v7/V7Stats';
import type { V8Standing, V8Way } from '../../kit/v8/V8Facts';
import { V8State } from '../../kit/v8/V8State';
import { V8Ways } from '../../kit/v8/V8Ways';

export interface TestCardData extends HubHeadData, Acted {
  /** The test's size. Like the subjects, it is empty for a daily quiz. */
  stats: readonly HubFactRow[];
  /**
   * Required like `stats`, so a quiz passes an empty list.
   */
  subjects: readonly HubFactRow[];
  /**
   * When missing, the mock test hands on an empty list in its place.
   */
  how?: readonly V8Way[];
  state?: V8Standing | null;
  /** How many have taken it. */
  taken?: string | null;
}

export const DailyQuizChannel = ({ data }: HubBodyProps<TestCardData>) => (
  <>
    <HubTop head={data} />
    <HubFooter left={data.taken} action={data.action} />
  </>
);

/**
 * The standing's fields are spread as props, so `V8State` is drawn only when there is one.
 */
export function MockTestChannel({ data }: HubBodyProps<TestCardData>) {
  const { howItWorks } = useStrings().offers.hubV8D3;
  return (
    <>
      <HubTop head={data} gap={10}>
        <V7Stats stats={data.stats} />
      </HubTop>
      <HubFacts rows={data.subjects} />
      <V8Ways label={howItWorks} rows={data.how ?? []} />
      {data.state ? <V8State {...data.state} /> : null}
      <HubFooter left={data.taken} action={data.action} />
    </>
  );
}
