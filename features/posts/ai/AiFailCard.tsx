/*
 * Shows a red card for a failed AI request, with a retry button and, where the caller can offer
 * them, a way to saved replies. It holds no state: the caller decides what a retry does.
 */
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';

import { AiStateCard } from './AiStateCard';

interface AiFailCardProps {
  title?: string;
  body?: string;
  onRetry: () => void;
  onSaved?: () => void;
}

/**
 * The default wording steps in for an undefined title or body; an empty string is kept as given.
 */
export function AiFailCard({ title, body, onRetry, onSaved }: AiFailCardProps) {
  const { failedTitle, failedBody, tryAgain, savedReplies } = useStrings().aiA0.states;
  const mini = { variant: 'mini', full: false } as const;
  return (
    <AiStateCard icon="alert" tone="red" title={title ?? failedTitle} body={body ?? failedBody}>
      <Button {...mini} miniTone="p" kitIcon="refresh" title={tryAgain} onPress={onRetry} />
      {onSaved ? <Button {...mini} kitIcon="bookmark" title={savedReplies} onPress={onSaved} /> : null}
    </AiStateCard>
  );
}
