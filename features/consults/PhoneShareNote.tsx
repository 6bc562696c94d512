import { useQuery, useQueryClient } from '@tanstack/react-query';
import { usePathname } from 'expo-router';

import { usePhoneGate } from '@/auth/phone/usePhoneGate';
import type { ConsentSubject } from '@/contract/phoneConsent';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { ReadFailed } from '@/kit/states/ReadFailed';

import { giveConsent, phoneConsentQuery, readConsentAgain, withdrawConsent } from './phoneConsent';

/** Where a member lets the creator see their number for one thing, or stops it. */
export function PhoneShareNote({ communityId, ...subject }: ConsentSubject & { communityId: string }) {
  const { consult } = useStrings();
  const client = useQueryClient();
  const hasPhone = usePhoneGate();
  const here = usePathname();
  const { data: consent, error, refetch } = useQuery(phoneConsentQuery(communityId, subject));
  const change = useMutation({
    mutationFn: async () => {
      await (consent ? withdrawConsent(communityId, consent.id) : giveConsent(communityId, subject));
    },
    onError: (failure) => showToast(failure, { tone: 'failed' }),
    onSettled: () => readConsentAgain(client, communityId, subject),
  });
  // Not knowing is not the same as not sharing.
  if (consent === undefined) return error ? <ReadFailed tight error={error} onRetry={refetch} /> : null;
  const button = {
    variant: 'mini',
    miniTone: 'w',
    loading: change.isPending,
    onPress: () => (consent || hasPhone('general', here) ? change.mutate() : undefined),
  } as const;
  return consent ? (
    <Note
      tone="mint"
      kitIcon="phone"
      text={consult.phoneShared(consent.maskedPhone ?? '')}
      action={<Button {...button} title={consult.phoneStop} />}
    />
  ) : (
    <Note
      kitIcon="phone"
      title={consult.phoneTitle}
      text={consult.phoneBody}
      action={<Button {...button} kitIcon="phone" title={consult.phoneShare} />}
    />
  );
}
