/*
 * Draws the two buttons under a share card, one to save it and one to pass it on. The work and its
 * state belong to useShareCard; `busy` names the action under way and `done` the finished one.
 * While either runs, both buttons are disabled, so two runs cannot be started from here together.
 */
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';

import type { useShareCard } from './useShareCard';

interface CardButtonsProps {
  card: Pick<ReturnType<typeof useShareCard>, 'busy' | 'done' | 'run'>;
  small?: boolean;
}

/** Saves the card, or hands it on. */
export function CardButtons({ card: { busy, done, run }, small }: CardButtonsProps) {
  const { growth, manageTab } = useStrings();
  const words = growth.shareCard;
  const { myPage } = manageTab.linkPage;
  // A new run hides the tick even if `done` still says 'saved', so the button never claims success
  // while it works.
  const isSaved = done === 'saved' && !busy;
  const saveTitle = isSaved ? words.saved : myPage.download;
  return (
    <ButtonRow>
      <Button
        small={small}
        variant="secondary"
        kitIcon={isSaved ? 'check' : 'download'}
        title={busy === 'save' ? words.making : saveTitle}
        disabled={!!busy}
        onPress={() => void run('save')}
      />
      <Button
        small={small}
        kitIcon="shareArrow"
        title={busy === 'share' ? words.making : myPage.share}
        disabled={!!busy}
        onPress={() => void run('share')}
      />
    </ButtonRow>
  );
}
