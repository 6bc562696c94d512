/*
 * Tells a creator that the verification is through and offers two ways on. The main action
 * switches to the studio tab, while the second pushes the form for a new credential, so that going
 * back from there returns to this page.
 */
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { EmptyState } from '@/kit/states/EmptyState';
import { goToTab } from '@/shell/goToTab';
import { toHref } from '@/shell/toHref';

import { useCreatorCommunity } from '../useCreatorCommunity';
import { Page } from './Page';

export function VerifiedView() {
  const router = useRouter();
  const words = useStrings().verification.verified;
  return (
    <Page communityId={useCreatorCommunity()?.id}>
      <EmptyState
        kitIcon="check"
        tone="success"
        title={words.title}
        body={words.body}
        action={words.back}
        onAction={() => goToTab('/(app)/(tabs)/studio')}
        secondary={words.credential}
        onSecondary={() => router.push(toHref('/credentials/new'))}
      />
    </Page>
  );
}
