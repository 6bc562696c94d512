import type { ComponentType } from 'react';

import type { KitIconName } from '@/kit/icons/kitIcons';

/** The one thing that a card's button does. */
export interface HubCardAction {
  title: string;
  icon?: KitIconName;
  onPress: () => void;
  disabled?: boolean;
}

export interface HubBodyProps<Data> {
  data: Data;
  onOpen: () => void;
}

/** The two views of one kind. The frame draws `channel` in both variants: the kit's pieces adapt by themselves. */
export interface HubBodyEntry<Data> {
  chat: ComponentType<HubBodyProps<Data>>;
  channel: ComponentType<HubBodyProps<Data>>;
}

export const hubPair = <Data>(
  channel: ComponentType<HubBodyProps<Data>>,
  chat = channel,
): HubBodyEntry<Data> => ({ chat, channel });
