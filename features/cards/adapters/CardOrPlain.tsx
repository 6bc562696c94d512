import { HubLinkCardView } from '../frame/HubCard';
import type { PostBodyProps } from '../PostBody';
import type { Adapted } from './cardOfRead';

interface CardOrPlainProps extends Pick<PostBodyProps, 'place' | 'plain' | 'words'> {
  card: Adapted;
}

/** A post's words and its card; the words alone while that is read, and the plain post when there is none. */
export function CardOrPlain({ card, place, plain, words }: CardOrPlainProps) {
  if (card === null) return plain;
  return (
    <>
      {words}
      {card ? <HubLinkCardView card={card} variant={place} /> : null}
    </>
  );
}
