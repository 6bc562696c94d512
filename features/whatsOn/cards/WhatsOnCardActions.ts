import type { WhatsOnCard } from '@/contract/whatsOn';

export interface WhatsOnCardActions {
  onOpen: (card: WhatsOnCard) => void;
  /** A finger went down on it: its page can be fetched ahead. */
  onPressIn: (card: WhatsOnCard) => void;
  onRemind?: (card: WhatsOnCard) => void;
  onCta: (card: WhatsOnCard) => void;
  /** The key of the card whose button was pressed, until something comes of it. */
  busy?: string;
}

export interface CardProps {
  card: WhatsOnCard;
  actions: WhatsOnCardActions;
}
