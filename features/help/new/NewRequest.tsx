import { useQueryClient } from '@tanstack/react-query';
import { useNavigation, useRouter } from 'expo-router';
import { useState } from 'react';

import type { TicketCategory } from '@/contract/help';
import { useErrorText } from '@/core/api/useErrorText';
import { appendItem } from '@/core/cache/listEdits';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { ticketsQuery } from '@/core/queries/me';
import { useMutation } from '@/core/writes/useMutation';
import { AttachmentStrip } from '@/features/chat/attach/AttachmentStrip';
import { useAttachments } from '@/features/chat/attach/useAttachments';
import { whyFilesWait } from '@/features/niche/compose/whyFilesWait';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { PurchasePage } from '@/features/purchases/PurchasePage';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { TextField } from '@/kit/fields/TextField';
import { PickChips } from '@/kit/forms/PickChips';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Text } from '@/kit/text/Text';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { toHref } from '@/shell/toHref';

import { categoriesFor } from './categories';
import { createTicketSender, listedTicket, type NewRequest as Filled, PLATFORM } from './createTicket';
import { OrderField } from './OrderField';
import { TargetField } from './TargetField';
import { useSellerLeft } from './useSellerLeft';

const HELP = toHref('/(app)/help');

interface NewRequestProps {
  /** What the page that leads here knows already. */
  target?: string;
  category?: string;
  subject?: string;
  orderId?: string;
}

/** Asks the platform, or the creator of a community, for help. */
export function NewRequest({
  target: asked = PLATFORM,
  category: askedAbout,
  subject = '',
  orderId = '',
}: NewRequestProps) {
  const client = useQueryClient();
  const router = useRouter();
  const navigation = useNavigation();
  const explain = useErrorText();
  const { formsEvents, help, newPost } = useStrings();
  useAccountTheme();
  const { all, query } = useMyCommunities();
  const runsOne = all.some(({ role }) => role === 'creator');
  // Nobody answers their own call for help.
  const mine = all.filter(({ role }) => role !== 'creator');
  const [form, setForm] = useState({
    target: asked,
    category: askedAbout ?? '',
    subject,
    body: '',
    orderId,
  });
  const set = (changes: Partial<typeof form>) => setForm((now) => ({ ...now, ...changes }));
  const seller = useSellerLeft(form.target === PLATFORM ? asked : form.target);
  const communities = seller.left ? [...mine, seller.left] : mine;
  const files = useAttachments('support');
  const guard = useLeaveGuard([form, files.done, files.pending.length]);
  const about = [asked, askedAbout, subject, orderId].join('.');
  useKeptForm(`help.${about}`, { form, files: files.done }, (kept) => {
    setForm(kept.form);
    files.restore(kept.files);
  });
  const [createTicket] = useState(() => createTicketSender(client));
  const [isMissing, setMissing] = useState(false);

  const target = communities.some(({ id }) => id === form.target) ? form.target : PLATFORM;
  const categories: readonly TicketCategory[] =
    target === seller.left?.id
      ? ['order']
      : categoriesFor(target, runsOne, target === asked ? askedAbout : undefined);
  const category = categories.find((key) => key === form.category);
  const words = { subject: form.subject.trim(), body: form.body.trim() };

  const sending = useMutation({
    mutationFn: (filled: Filled) => createTicket(filled),
    onSuccess({ id }, filled) {
      appendItem(client, ticketsQuery().queryKey, listedTicket(id, filled, runsOne), { at: 'start' });
      guard.release();
      // Who left during a slow send stays where they are.
      if (navigation.isFocused()) router.replace(toHref(`/(app)/help/${id}`));
      else showToast(help.sent, { icon: 'check' });
    },
  });

  function send() {
    const isWhole = category && words.subject && words.body;
    setMissing(!isWhole);
    if (!isWhole) return;
    const attachments = files.done.map(({ assetId }) => assetId);
    sending.mutate({ target, category, ...words, attachments, orderId: form.orderId || null });
  }

  const error = isMissing ? formsEvents.supportMissing : sending.error && explain(sending.error);
  return (
    <PurchasePage
      title={formsEvents.supportTitle}
      subtitle={formsEvents.supportSection}
      purpose={formsEvents.supportPurpose}
      fallback={HELP}
      bar={
        <>
          {error ? (
            <Text role="alert" variant="caption" tone="danger" style={{ textAlign: 'center' }}>
              {error}
            </Text>
          ) : null}
          <Button
            send
            title={formsEvents.send}
            loading={sending.isPending}
            disabled={form.target !== PLATFORM && (query.isPending || seller.isLoading)}
            whyNot={whyFilesWait(files, newPost)}
            onPress={send}
          />
        </>
      }
    >
      <FormCard>
        <TargetField
          value={target}
          communities={communities}
          onPick={(picked) => set(picked === target ? {} : { target: picked, orderId: '' })}
        />
        <FormRow label={help.about} error={isMissing && !category ? help.pickAbout : null}>
          <PickChips<TicketCategory>
            options={categories.map((key) => ({ key, label: help.categories[key] }))}
            value={category}
            onChange={(picked) => set({ category: picked })}
          />
        </FormRow>
        {category === 'order' && target !== PLATFORM ? (
          <OrderField
            communityId={target}
            value={form.orderId || null}
            onPick={(picked, soldBy) => set({ orderId: picked ?? '', target: soldBy })}
          />
        ) : null}
        <TextField
          label={help.subject}
          placeholder={help.subjectHint}
          value={form.subject}
          maxLength={200}
          error={isMissing && !words.subject}
          onChangeText={(typed) => set({ subject: typed })}
        />
        <TextField
          multiline
          label={help.body}
          placeholder={help.bodyHint}
          value={form.body}
          error={isMissing && !words.body}
          onChangeText={(typed) => set({ body: typed })}
        />
        <AttachmentStrip
          done={files.done}
          pending={files.pending}
          onRemove={files.remove}
          onDismiss={files.dismiss}
        />
        <Button
          variant="mini"
          miniTone="soft"
          kitIcon="image"
          title={formsEvents.addScreenshot}
          onPress={() => void files.pickMedia()}
        />
      </FormCard>
    </PurchasePage>
  );
}
