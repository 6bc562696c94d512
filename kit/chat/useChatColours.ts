import { keepNewest } from '../icons/keepNewest';
import { useTheme } from '../theme/useTheme';

import { type ChatColours, chatColoursFor } from './chatColours';

/** Every row of a chat asks for the same few sets: each is searched for once. */
const sets = keepNewest(24, (key: string): ChatColours => {
  const [colour = '', mode, sheet] = key.split('|');
  return chatColoursFor(colour, mode === 'dark', sheet);
});

export function useChatColours(): ChatColours {
  const { c, mode, community } = useTheme();
  return sets(`${community}|${mode}|${c.sheet}`);
}
