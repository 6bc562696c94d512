/*
 * Edits the offer of one plan in a sheet and writes it to the platform. The draft comes from
 * useOfferDraft, is changed by OfferFields and goes through saveOfferBody into writeSaveOffer when
 * the footer button is pressed. Until there is a draft, the sheet shows the state of the query and
 * has no button.
 */
import { useQueryClient } from '@tanstack/react-query';

import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Sheet } from '@/kit/sheet/Sheet';
import { ListState } from '@/kit/states/ListState';

import { OfferFields } from './OfferFields';
import type { PlanGroup } from './planFigures';
import { type OfferDraft, saveOfferBody, saveOfferQuery, writeSaveOffer } from './saveOffer';
import { useOfferDraft } from './useOfferDraft';

interface SaveOfferEditorProps {
  plan: PlanGroup;
  onClose: () => void;
}

/** Decides what members of a plan see before they cancel it. It stays open until the platform has taken the offer. */
export function SaveOfferEditor({ plan, onClose }: SaveOfferEditorProps) {
  const { communityId, productId, name } = plan;
  const client = useQueryClient();
  const { offerRow, offer: words } = useStrings().plans;
  const { query, draft, touched, setDraft } = useOfferDraft(communityId, productId);
  // Closing the sheet by hand goes through this guard, which is told whether the draft was
  // touched. The close after a save calls onClose directly.
  const guard = useLeaveGuard(touched);
  const save = useMutation({
    mutationFn: (typed: OfferDraft) => writeSaveOffer(communityId, productId, saveOfferBody(typed)),
    onSuccess(saved) {
      // Puts the platform's answer under the key of saveOfferQuery, so whoever reads that query
      // gets the saved offer and not the old one.
      client.setQueryData(saveOfferQuery(communityId, productId).queryKey, saved);
      showToast(words.saved, { tone: 'done' });
      onClose();
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  return (
    <Sheet
      open
      tall
      onClose={() => guard.leave(onClose)}
      title={offerRow}
      subtitle={name}
      footer={
        draft ? (
          <Button title={words.save} loading={save.isPending} onPress={() => save.mutate(draft)} />
        ) : null
      }
    >
      {draft ? <OfferFields draft={draft} onChange={setDraft} /> : <ListState bare query={query} />}
    </Sheet>
  );
}
