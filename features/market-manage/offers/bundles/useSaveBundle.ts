/*
 * Saves a bundle, new or changed. `change` reads the product afresh, lays the person's edit on
 * what stands there now and sends the fields that differ; a new bundle goes through `once`, which
 * is also given `change` for one that an earlier try has made. A refusal because the creator is
 * unverified can lead to a second try as a draft.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { manageProductQuery, marketKey } from '@/core/queries/market';
import { changedFields, onTopOf } from '@/core/writes/onTopOf';
import { createOthersFirst } from '@/core/writes/othersFirst';
import { says } from '@/core/writes/says';
import { useMutation } from '@/core/writes/useMutation';
import { isUnverifiedError } from '@/features/selling/sellGate';

import { changeProduct, createProduct, createProductOnce, readProduct } from '../../products/productCalls';
import { bundleBody, type BundleForm, bundleFormOf } from './bundleForm';

interface BundleSave {
  opened: BundleForm;
  typed: BundleForm;
  status: 'active' | 'draft';
}

const textsOf = ({ name, description }: BundleForm) => ({ name, description });

/** What may not be sold before the creator is verified is kept as a draft; one that is out already stays as it is. */
export function useSaveBundle(communityId: string, saved?: { id: string; status: string }) {
  const client = useQueryClient();
  // Kept in state so that a retry after a failure meets the same `once` as the first try.
  const [once] = useState(() => createProductOnce(communityId));

  const [othersFirst] = useState(() => createOthersFirst());

  function send({ status, ...edit }: BundleSave) {
    async function change({ id }: { id: string }) {
      const now = await readProduct(communityId, id);
      const stands = bundleFormOf(now);
      // What an earlier try has made is one's own.
      if (saved) othersFirst(textsOf(stands), { opened: textsOf(edit.opened), typed: textsOf(edit.typed) });
      // A status the person did not change follows the server: opened as 'active' and saved as
      // 'active', a bundle that has become a draft meanwhile stays a draft.
      const as = status === saved?.status ? now.status : status;
      const typed = { ...bundleBody(onTopOf(stands, edit)), status: as, priceWaits: false };
      // Brought to the shape of the typed bundle, product ids and months alone, so that other
      // fields of its items do not count as a change.
      const opened = { ...now, bundle: bundleBody(stands).bundle };
      return changeProduct(communityId, id, changedFields({ opened, typed }));
    }
    if (saved) return change(saved);
    const body = bundleBody(edit.typed);
    return once({
      create: () => createProduct(communityId, { ...body, status, kind: 'digital' }),
      // The texts are compared as they were sent, already trimmed.
      isIt: (made) => !!made.bundle && says(made, { name: body.name, description: body.description }),
      change,
    });
  }

  return useMutation({
    mutationFn: (edit: BundleSave) =>
      send(edit).catch((error: unknown) => {
        // A bundle that is on sale is not turned into a draft by a refused change; its error goes
        // on to the form.
        if (!isUnverifiedError(error) || saved?.status === 'active') throw error;
        return send({ ...edit, status: 'draft' });
      }),
    onSuccess(bundle) {
      client.setQueryData(manageProductQuery(communityId, bundle.id).queryKey, bundle);
      void client.invalidateQueries({ queryKey: marketKey(communityId) });
    },
  });
}
