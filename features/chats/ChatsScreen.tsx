import { useLocalSearchParams, useRouter } from 'expo-router';

import { useHoldAppHue } from '@/shell/communities/shellHue';
import { ListAndPage } from '@/shell/wide/ListAndPage';
import { useTwoColumns } from '@/shell/wide/wideWindow';

import { ChatsPage } from './ChatsPage';
import { OpenChat } from './OpenChat';
import { PickChat } from './PickChat';
import { useMyChats } from './useMyChats';

/** `open` names what stands beside the list: "g:" and the id of a group. */
const groupIdOf = (open?: string) => (open?.startsWith('g:') ? open.slice(2) : null);

/** All my groups. Wide windows show the chosen one beside them. */
export function ChatsScreen({ archivedView = false }: { archivedView?: boolean }) {
  const router = useRouter();
  const wide = useTwoColumns();
  const mine = useMyChats(archivedView);
  const openId = groupIdOf(useLocalSearchParams<{ open?: string }>().open);
  const open = mine.chats.find(({ group }) => group.id === openId);
  useHoldAppHue(true);
  if (!wide) return <ChatsPage {...mine} archivedView={archivedView} />;
  return (
    <ListAndPage
      list={
        <ChatsPage
          {...mine}
          archivedView={archivedView}
          open={openId}
          onOpen={({ group }) => router.setParams({ open: `g:${group.id}` })}
        />
      }
    >
      {open ? <OpenChat key={open.key} chat={open} /> : <PickChat />}
    </ListAndPage>
  );
}
