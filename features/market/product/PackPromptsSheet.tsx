/*
 * Reads the prompts of one pack when its sheet is opened and lists them as cards, with the loading
 * and failed states in their place until there are some.
 */
import { useQuery } from '@tanstack/react-query';

import { useStrings } from '@/core/locale/useStrings';
import { packPromptsQuery } from '@/core/queries/market';
import { List } from '@/kit/list/List';
import { Sheet } from '@/kit/sheet/Sheet';
import { ListState } from '@/kit/states/ListState';

import { PromptCard } from './PromptCard';

interface PackPromptsSheetProps {
  communityId: string;
  productId: string;
  name: string;
  open: boolean;
  onClose: () => void;
}

/** The prompts of a pack, for whoever has bought it. */
export function PackPromptsSheet({ communityId, productId, name, open, onClose }: PackPromptsSheetProps) {
  const { community, nicheB } = useStrings();
  // A closed sheet does not start the read, so it can be mounted on a page at no cost in requests.
  const query = useQuery({ ...packPromptsQuery(communityId, productId), enabled: open });
  const prompts = query.data?.prompts ?? [];
  // The position is copied into each row because it serves as the key and numbers the untitled
  // prompts: the first one, at 0, is called prompt 1. A pack that loads empty shows no message,
  // since empty is null.
  return (
    <Sheet
      open={open}
      canvas
      fill
      wide="panel"
      title={name}
      subtitle={prompts.length > 0 ? community.downloads.prompts(prompts.length) : undefined}
      onClose={onClose}
    >
      {prompts.length > 0 ? (
        <List
          rows={prompts.map((prompt, at) => ({ ...prompt, at }))}
          keyOf={({ at }) => String(at)}
          draw={({ title, text, at }) => (
            <PromptCard title={title ?? nicheB.packTop.prompt(at + 1)} text={text} />
          )}
          rowStyle={{ paddingBottom: 12 }}
        />
      ) : (
        <ListState query={query} empty={null} />
      )}
    </Sheet>
  );
}
