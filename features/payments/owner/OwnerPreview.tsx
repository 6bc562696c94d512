import { useLocalSearchParams, useRouter } from 'expo-router';
import type { ReactNode } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { PreviewScopeContext } from '@/kit/contexts';
import { goBack } from '@/shell/goBack';

import { useIsOwner } from './useIsOwner';

interface OwnerPreviewProps {
  communityId?: string | null;
  /** The page has uses for its owner, too: it is a preview only when opened with `preview=1`. */
  asked?: boolean;
  children?: ReactNode;
}

/** Shows a page that asks for money to its own creator as members see it, with its `send` buttons held back. */
export function OwnerPreview({ communityId, asked = false, children }: OwnerPreviewProps) {
  const router = useRouter();
  const { owner } = useStrings().buy;
  const { preview } = useLocalSearchParams<{ preview?: string }>();
  const isPreview = useIsOwner(communityId) && (!asked || preview === '1');
  const scope = isPreview ? { label: owner.bar, exit: () => goBack(router) } : null;
  return <PreviewScopeContext value={scope}>{children}</PreviewScopeContext>;
}
