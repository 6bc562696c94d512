/*
 * Gathers the server calls for report orders and report types, and the cache steps that go with
 * them. The calls hand their request to answerOf and leave errors to the caller. They don't touch
 * the query cache themselves: after a write that returns an order, the caller passes it to
 * showReportOrder.
 */
import type { QueryClient } from '@tanstack/react-query';

import type { NewReportType, ReportOrder, ReportType } from '@/contract/consults';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { reportOrderQuery, reportOrdersKey, reportTypesQuery } from '@/core/queries/consults';

/**
 * Fills the two placeholders in ORDER; calls that need a body spread this and add theirs.
 */
const at = (communityId: string, orderId: string) => ({ params: { path: { communityId, orderId } } });

const ORDER = '/v1/communities/{communityId}/report-orders/{orderId}';

/**
 * With null, undefined or '' as the answer id the body is an empty object, so the field is left
 * out and not sent as null.
 */
export const orderReport = (communityId: string, typeId: string, intakeAnswerId?: string | null) =>
  answerOf(
    api.POST('/v1/communities/{communityId}/report-types/{typeId}/orders', {
      params: { path: { communityId, typeId } },
      body: intakeAnswerId ? { intakeAnswerId } : {},
    }),
  );

export const sendReportDetails = (communityId: string, orderId: string, intakeAnswerId: string) =>
  answerOf(api.POST(`${ORDER}/details`, { ...at(communityId, orderId), body: { intakeAnswerId } }));

export const askForChange = (communityId: string, orderId: string, note: string) =>
  answerOf(api.POST(`${ORDER}/changes`, { ...at(communityId, orderId), body: { note: note.trim() } }));

/**
 * A note of nothing but spaces is sent as null, while "  good " is sent as "good".
 */
export const rateReport = (communityId: string, orderId: string, stars: number, note: string) =>
  answerOf(
    api.POST(`${ORDER}/rate`, { ...at(communityId, orderId), body: { stars, note: note.trim() || null } }),
  );

/**
 * A draft without any visible character is sent as null. Otherwise the text goes out untrimmed, so
 * spaces and line breaks at its ends survive a save in the middle of typing.
 */
export const saveReportDraft = (communityId: string, orderId: string, answer: string) =>
  answerOf(
    api.PUT(`${ORDER}/draft`, {
      ...at(communityId, orderId),
      body: { answer: /\S/.test(answer) ? answer : null },
    }),
  );

/**
 * A delivery is either written text, with optional tags, or the id of an uploaded file.
 */
export const deliverReport = (
  communityId: string,
  orderId: string,
  body: { feedback: string; tags?: string[] } | { uploadId: string },
) => answerOf(api.POST(`${ORDER}/deliver`, { ...at(communityId, orderId), body }));

export const createReportType = (communityId: string, body: NewReportType) =>
  answerOf(
    api.POST('/v1/communities/{communityId}/report-types', { params: { path: { communityId } }, body }),
  );

/**
 * Only the fields that are given go into the body; archived can be set here but not when a type is
 * created.
 */
export const changeReportType = (
  communityId: string,
  typeId: string,
  body: Partial<NewReportType> & { archived?: boolean },
) =>
  answerOf(
    api.PATCH('/v1/communities/{communityId}/report-types/{typeId}', {
      params: { path: { communityId, typeId } },
      body,
    }),
  );

/** What a write answered stands at once; the lists are read again. */
export function showReportOrder(client: QueryClient, communityId: string, order: ReportOrder) {
  // This must be the key that the order's page reads, so that it redraws without another request.
  // The invalidation is not awaited, so callers go on at once.
  client.setQueryData(reportOrderQuery(communityId, order.id).queryKey, order);
  void client.invalidateQueries({ queryKey: reportOrdersKey(communityId) });
}

/**
 * Bypasses whatever the cache holds, however fresh, and rejects if the read fails.
 */
export const readReportTypes = (client: QueryClient, communityId: string): Promise<ReportType[]> =>
  client.fetchQuery({ ...reportTypesQuery(communityId), staleTime: 0 });
