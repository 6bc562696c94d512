import type { WhatsOnCard } from '@/contract/whatsOn';

export interface WhatsOnCardActions {
  onOpen: (card: WhatsOnCard) => void;
  /** A finger went down on it: its page can be fetched ahead. */
  onPressIn: (card: WhatsOnCard) => void;
  onRemind?: (card: WhatsOnCard) => void;
  onCta: (card: WhatsOnCard) => void;
}

export interface CardProps {
  card: WhatsOnCard;
  actions: WhatsOnCardActions;
}
