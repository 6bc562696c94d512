/*
 * Shows the reader's plan under day headings, with a summary on top. One query feeds everything:
 * its groups are flattened and sorted anew into days by planDays, and both the booked count and
 * the lists are read from that result. While the total is missing or 0, ListState takes the
 * summary's place and gets the query together with the empty state to show.
 */
import { useQuery } from '@tanstack/react-query';
import { Fragment } from 'react';

import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { planQuery } from '@/core/queries/whatsOn';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { SubPage } from '@/shell/SubPage';

import { FINDER_HREF, itemHref } from '../itemHref';
import { useWords } from '../words/useWords';
import { groupLabel } from '../words/whenWords';
import { PlanCards, PlanSummary } from './PlanCards';
import { planDays } from './planDays';

/** What I have booked and what I want to be reminded of, day by day. */
export function PlanPage() {
  useAccountTheme();
  const { words } = useWords();
  const router = useWarmRouter();
  const plan = useQuery(planQuery());
  // Until data arrives there are no groups, hence no days and no headings. The spread turns the
  // Map into pairs of key and items, in the order in which the days first turn up among the items.
  const days = [...planDays(plan.data?.groups ?? [], words.asOf)];
  // Reminders, waitlisted, unpaid and done items stay out of this count, though the total beside
  // it comes from the platform.
  const booked = days.flatMap(([, items]) => items).filter(({ status }) => status === 'booked').length;
  return (
    <SubPage title={words.planTitle} fallback={FINDER_HREF}>
      {plan.data?.total ? (
        <PlanSummary
          left={words.planTotal(plan.data.total)}
          right={booked ? words.planBooked(booked) : null}
        />
      ) : (
        <ListState
          query={plan}
          empty={
            <EmptyState
              kitIcon="cal"
              title={words.planEmpty}
              action={words.seeWhatsOn}
              onAction={() => router.navigate(FINDER_HREF)}
            />
          }
        />
      )}
      {days.map(([key, items]) => (
        <Fragment key={key}>
          <SectionLabel text={groupLabel(words, key) ?? ''} />
          <PlanCards items={items.map((item) => ({ ...item, href: itemHref(item) }))} />
        </Fragment>
      ))}
    </SubPage>
  );
}
