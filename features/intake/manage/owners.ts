/*
 * Works out which things in a community can have questions, who may set them and how to open the
 * builder for one. Rights are kept by owner type and turned into a test that serves both forms and
 * owners. The owners are gathered from five queries, brought into one shape and filtered by that
 * test, and those with a form are then taken away to leave the ones without. Opening the builder
 * passes the owner on as route parameters.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { IntakeOwner as OwnerRef, IntakeOwnerType } from '@/contract/intake';
import type { Right } from '@/core/communities/mayIn';
import { useMay } from '@/core/communities/useMay';
import { bookingSetupQuery } from '@/core/queries/bookings';
import { reportTypesQuery } from '@/core/queries/consults';
import { manageEventsQuery } from '@/core/queries/events';
import { manageProductsQuery } from '@/core/queries/market';
import { programsQuery } from '@/core/queries/programs';

/** A thing that can have questions. */
export interface IntakeOwner {
  /**
   * Type and id together name an owner; the id alone isn't taken to be unique across types.
   */
  ownerType: IntakeOwnerType;
  id: string;
  name: string;
  /** It is always asked before, or on joining. */
  fixedWhen?: boolean;
}

/** Whoever may change a thing may change what it asks: one of the rights is enough. */
const RIGHTS_FOR = {
  product: ['products.manage'],
  event: ['products.manage'],
  booking_type: ['products.manage', 'consult.manage'],
  consult: ['consult.manage'],
  report_type: ['consult.manage'],
  program: ['programs.manage'],
  group: ['members.manage'],
  batch: ['courses.manage'],
} satisfies Record<IntakeOwnerType, Right[]>;

/**
 * Being a hook, this is called once at the top of a component, and the test it returns can then be
 * used freely inside filters. A booking type passes with either of its two rights, while a product
 * needs the one it has.
 */
export function useMayAsk(communityId: string) {
  const may = useMay(communityId);
  return ({ ownerType }: Pick<OwnerRef, 'ownerType'>) => RIGHTS_FOR[ownerType].some((right) => may(right));
}

/** Nobody writes a report, or begins a program, without the answers; a group asks whoever wants to join. */
const isAlwaysFirst = (ownerType: IntakeOwnerType) =>
  ownerType === 'report_type' || ownerType === 'program' || ownerType === 'group';

export function useOpenBuilder(communityId: string) {
  const router = useRouter();
  // The default applies only when fixedWhen is undefined; an explicit false stays false. Route
  // parameters are text, so true is sent as 1 and false by leaving the parameter out.
  return ({ ownerType, id, name, fixedWhen = isAlwaysFirst(ownerType) }: IntakeOwner) =>
    router.push({
      pathname: '/community/[id]/intake/builder',
      params: {
        id: communityId,
        ownerType,
        ownerId: id,
        ownerName: name,
        ...(fixedWhen && { fixedWhen: '1' }),
      },
    });
}

/** All that a community sells or runs. What is free asks before. */
export function useIntakeOwners(communityId: string): IntakeOwner[] {
  const mayAsk = useMayAsk(communityId);
  // Only the product query waits for the right to manage products. The other four run for
  // everyone, and their results are cut by rights at the end.
  const sells = mayAsk({ ownerType: 'product' });
  const products = useQuery({ ...manageProductsQuery(communityId), enabled: sells }).data?.products ?? [];
  const calls = useQuery(bookingSetupQuery(communityId)).data?.types ?? [];
  const reports = useQuery(reportTypesQuery(communityId)).data ?? [];
  const programs = useQuery(programsQuery(communityId)).data ?? [];
  const events = useQuery(manageEventsQuery(communityId)).data ?? [];
  // A price of exactly 0 fixes the timing, while a missing or null price doesn't count as free. A
  // call at 0 gives true and one at 50000 gives false, but a program gives true at any price
  // because of its type.
  const named = (
    ownerType: IntakeOwnerType,
    list: readonly { id: string; title: string; pricePaise?: number | null }[],
  ): IntakeOwner[] =>
    list.map(({ id, title, pricePaise }) => ({
      ownerType,
      id,
      name: title,
      fixedWhen: pricePaise === 0 || isAlwaysFirst(ownerType),
    }));
  // The order here is the order on screen: products, calls, reports, programs, events. A query
  // without data yet adds nothing, so the list can grow while loading. Archived things and events
  // that are over or called off are left out. Groups, consults and batches are never listed, even
  // though they have rights above.
  return [
    ...named(
      'product',
      products
        .filter(({ status }) => status !== 'archived')
        .map(({ id, name, pricePaise }) => ({ id, title: name, pricePaise })),
    ),
    ...named(
      'booking_type',
      calls.filter(({ archived }) => !archived),
    ),
    ...named(
      'report_type',
      reports.filter(({ archivedAt }) => !archivedAt),
    ),
    ...named('program', programs),
    ...named(
      'event',
      events.filter(({ status }) => status !== 'cancelled' && status !== 'completed'),
    ),
  ].filter(mayAsk);
}

/** Those that have no questions yet. */
export function useNoFormOwners(communityId: string, forms: readonly OwnerRef[]) {
  const open = useOpenBuilder(communityId);
  const all = useIntakeOwners(communityId);
  // Type and id are joined so that a form for product 7 doesn't also hide event 7. The forms have
  // to be loaded first: with an empty list each owner counts as having none.
  const taken = new Set(forms.map(({ ownerType, ownerId }) => `${ownerType}:${ownerId}`));
  return { owners: all.filter(({ ownerType, id }) => !taken.has(`${ownerType}:${id}`)), open };
}
