/*
 * Shows a gold card with the month's usage as a sentence and a bar, and leads on to the
 * community's AI page or to saved replies. The figures come from the caller; nothing is fetched
 * here.
 */
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { toHref } from '@/shell/toHref';

import { AiStateCard } from './AiStateCard';
import { usedShare } from './usedShare';

interface AiLimitCardProps {
  used: number;
  allowance: number;
  /** A time, or nothing when the server did not say. */
  resetsAt: string;
  onSaved?: () => void;
  communityId: string;
}

/** This month's AI credits are used up. */
export function AiLimitCard({ used, allowance, resetsAt, onSaved, communityId }: AiLimitCardProps) {
  const router = useRouter();
  const { limitTitle, limitBody, savedReplies, seeUsage } = useStrings().aiA0.states;
  // One sentence serves as both the heading and the bar's spoken label, so a screen reader hears
  // the same figures.
  const title = limitTitle(used, allowance);
  // Without the const assertion the variant would widen to string and lose its literal type.
  const mini = { variant: 'mini', full: false } as const;
  return (
    <AiStateCard
      icon="timer"
      tone="gold"
      title={title}
      body={limitBody(resetsAt)}
      figure={<ProgressBar value={usedShare(used, allowance)} accessibilityLabel={title} />}
    >
      {onSaved ? (
        <Button {...mini} miniTone="p" kitIcon="bookmark" title={savedReplies} onPress={onSaved} />
      ) : null}
      <Button
        {...mini}
        title={seeUsage}
        onPress={() => router.push(toHref(`/community/${communityId}/ai`))}
      />
    </AiStateCard>
  );
}
