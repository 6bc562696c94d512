import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { BrandEnquiry, EnquiryChange } from '@/contract/brands';
import type { InboxThreadDetail } from '@/contract/directMessage';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer, patchItem } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useStrings } from '@/core/locale/useStrings';
import { brandEnquiriesQuery } from '@/core/queries/me';
import { createOthersFirst } from '@/core/writes/othersFirst';
import { reportSaveFailure } from '@/features/studio/saveNotes';

import { notesWith } from './stages';

export interface DealUpdate {
  enquiryId: string;
  change: EnquiryChange;
  /** The notes as they stood when their sheet was opened. */
  openedNotes?: string;
  /** Goes below the notes. */
  line?: string | null;
}

const notesNow = async (id: string) =>
  (await answerOf(api.GET('/v1/me/brand-enquiries'))).find((each) => each.id === id)?.notes ?? null;

/** A brand's inbox thread carries a copy of its deal. */
const threadsWith = (client: QueryClient, enquiryId: string) =>
  client
    .getQueriesData<Pick<InboxThreadDetail, 'brandEnquiry'>>({
      predicate: ({ queryKey }) => queryKey[2] === 'inbox',
    })
    .filter(([, data]) => data?.brandEnquiry?.id === enquiryId)
    .map(([key]) => key);

/** Changes a deal, in the list of deals and in the chat with the brand alike. */
export function useDealUpdate() {
  const client = useQueryClient();
  const { forms } = useStrings();
  const [othersFirst] = useState(() => createOthersFirst());
  // The saved answer that opened the page may not have what was noted on another device.
  async function updateBrandEnquiry({ enquiryId, change, openedNotes, line }: DealUpdate) {
    const body = { ...change };
    if (line) body.notes = notesWith(await notesNow(enquiryId), line);
    else if (openedNotes !== undefined)
      othersFirst(
        { notes: await notesNow(enquiryId) },
        { opened: { notes: openedNotes }, typed: { notes: change.notes } },
      );
    return answerOf(
      api.PATCH('/v1/me/brand-enquiries/{enquiryId}', { params: { path: { enquiryId } }, body }),
    );
  }
  const { queryKey } = brandEnquiriesQuery();
  return useOptimisticMutation({
    keys: ({ enquiryId }: DealUpdate) => [queryKey, ...threadsWith(client, enquiryId)],
    mutationFn: updateBrandEnquiry,
    apply(_, { enquiryId, change }) {
      const { tellBrand: _told, ...shown } = change;
      patchItem<BrandEnquiry>(client, queryKey, enquiryId, shown);
      for (const key of change.status ? threadsWith(client, enquiryId) : [])
        editAnswer<InboxThreadDetail>(client, key, (thread) => ({
          ...thread,
          brandEnquiry: thread.brandEnquiry && { ...thread.brandEnquiry, status: change.status! },
        }));
    },
    reconcile: (_, deal) => patchItem<BrandEnquiry>(client, queryKey, deal.id, deal),
    onError: (error) => reportSaveFailure(error, forms),
  });
}
