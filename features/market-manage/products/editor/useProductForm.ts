import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { IncludedGroupPick } from '@/contract/includedGroups';
import type { ManagedProduct } from '@/contract/market';
import { useStrings } from '@/core/locale/useStrings';
import { myCredentialsQuery } from '@/core/queries/credentials';
import { useAttachments } from '@/features/chat/attach/useAttachments';
import { startOf } from '@/features/market/nicheShop';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { useAskToVerify, useHoldsPrice } from '@/features/selling/sellGate';
import { showPublished } from '@/features/share/published/showPublished';
import { reportSaveFailure, showDraftSaved } from '@/features/studio/saveNotes';
import { useMine } from '@/core/communities/useMine';
import { onTopOf } from '@/core/writes/onTopOf';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';
import { useFieldSetter } from '@/kit/forms/useFieldSetter';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';

import { leaveMarketForm } from '../leaveMarketForm';
import { usePhotos } from '../photos/usePhotos';
import { showSavedProduct } from '../productCalls';
import { createProductSaver } from './createProductSaver';
import {
  fieldsOf,
  type Prices,
  problemsOf,
  type ProductFields,
  type ProductStatus,
  textsOf,
} from './productFields';

export function useProductForm(
  communityId: string,
  product: ManagedProduct | null,
  held: Prices | null,
  category?: string,
) {
  const router = useRouter();
  const client = useQueryClient();
  const { forms, productForm: words } = useStrings();
  const askToVerify = useAskToVerify(communityId);
  const community = useMine(communityId);
  const [fields, setFields] = useState(() => ({
    ...fieldsOf(product, held),
    ...(!product && startOf(community?.niche, category)),
  }));
  const set = useFieldSetter(setFields);
  const [exists, setExists] = useState(false);
  const [saver] = useState(() => createProductSaver(communityId, product, () => setExists(true)));
  const [picks, setPicks] = useState<IncludedGroupPick[]>([]);
  const [asked, setAsked] = useState<ProductStatus | null>(null);
  const photos = usePhotos(communityId, product?.imageKeys ?? []);
  const file = useAttachments('product_file', communityId);
  const isDraft = !product || product.status === 'draft';
  // How something new begins counts as typed: it comes back so wherever the form is opened next.
  const [opened, setOpened] = useState(() => ({ fields: fieldsOf(product, held), photos: photos.keys }));
  const typed = { fields, picks, photos: photos.keys, file: file.done, opened };
  useKeptForm(exists ? undefined : `product.${product?.id ?? communityId}`, typed, (kept) => {
    setOpened(kept.opened);
    // Of what is on sale, only words come back: its pieces and its price may have changed since.
    if (!isDraft) {
      const written = { ...kept.opened.fields, ...textsOf(kept.fields) };
      return setFields(onTopOf(fields, { opened: kept.opened.fields, typed: written }));
    }
    const began = onTopOf(opened, {
      opened: kept.opened,
      typed: { fields: kept.fields, photos: kept.photos },
    });
    setFields(began.fields);
    setPicks(kept.picks);
    photos.restore(began.photos);
    file.restore(kept.file);
  });
  const holdsPrice = useHoldsPrice(communityId, product?.status);
  const licence = useQuery({ ...myCredentialsQuery(), enabled: fields.foodOn }).data?.credentials.find(
    ({ type, status }) => type === 'fssai' && (status === 'verified' || status === 'pending'),
  )?.number;
  const uploaded = { imageKeys: photos.keys, fileAssetId: file.done.at(-1)?.assetId };
  const uploads = [...photos.uploads, ...file.pending];
  const write = useMutation({ mutationFn: saver, networkMode: 'always' });

  function whyNot(status: ProductStatus) {
    const [problem] = Object.values(problemsOf(fields, status));
    if (problem) return words.problems[problem];
    if (photos.busy || file.busy) return words.waitForUploads;
    return uploads.length > 0 ? words.uploadFailed : null;
  }

  /** Says by itself why, when it fails. */
  async function save(status: ProductStatus) {
    setAsked(status);
    const reason = whyNot(status);
    if (reason) {
      showToast(reason, { icon: 'alert', tone: 'failed' });
      throw new Error(reason);
    }
    const form = { ...fields, ...uploaded, fssaiNumber: fields.fssaiNumber ?? licence ?? null };
    const saved = await write
      .mutateAsync({ form, status, holdsPrice, picks, over: opened.fields })
      .catch((error: unknown) => {
        reportSaveFailure(error, forms);
        throw error;
      });
    showSavedProduct(client, communityId, saved.product);
    return saved;
  }

  const guard = useLeaveGuard([fields, uploaded, picks, uploads.length], {
    onSaveDraft: isDraft ? () => save('draft') : undefined,
  });

  // What sells while the page is open is no longer left to sell.
  const stock = String(product?.stock ?? '');
  if (!isDraft && stock !== opened.fields.stock && fields.stock === opened.fields.stock) {
    setOpened({ ...opened, fields: { ...opened.fields, stock } });
    setFields({ ...fields, stock });
    if (!guard.dirty) guard.rebase();
  }

  async function finish(status: ProductStatus) {
    if (write.isPending) return;
    const saved = await save(status).catch(() => null);
    if (!saved) return;
    guard.release();
    leaveMarketForm(router, communityId);
    if (status === 'draft') showDraftSaved(forms, undefined, saved.held);
    else if (status === 'archived') showToast(words.archived, { icon: 'check' });
    else if (saved.product.status === 'draft') askToVerify({ saved: true, priceKept: saved.held });
    else if (product?.status === 'active') showToast(words.saved, { icon: 'check', tone: 'done' });
    else {
      const { id, visibility } = saved.product;
      showPublished({ slug: 'product', id, membersOnly: visibility === 'paid_members' });
    }
  }

  const finishing = useMutation({ mutationFn: finish });

  const problems = asked ? problemsOf(fields, asked) : {};
  return {
    communityId,
    community,
    product,
    fields,
    set,
    errorOf: (field: keyof ProductFields) => problems[field] && words.problems[problems[field]],
    photos,
    file,
    licence,
    picks,
    setPicks,
    holdsPrice,
    kindIsOpen: !product && !exists,
    saving: write.isPending ? asked : null,
    finish: (status: ProductStatus) => finishing.mutate(status),
  };
}

export type ProductEditing = ReturnType<typeof useProductForm>;
