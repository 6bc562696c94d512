import { useState } from 'react';

import type { ArchivedChat } from '@/contract/directMessage';
import { useTabRead } from '@/core/api/useScreenRead';
import { lazyPart } from '@/core/boot/lazyPart';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { useNow } from '@/kit/useNow';
import { useHoldAppHue } from '@/shell/communities/shellHue';
import { toHref } from '@/shell/toHref';
import { ListAndPage } from '@/shell/wide/ListAndPage';
import { useTwoColumns } from '@/shell/wide/wideWindow';

import { ArchivedChats } from './archive/ArchivedChats';
import { ChatActions } from './archive/ChatActions';
import { useArchive } from './archive/useArchive';
import { ChatsScreenBody } from './list/ChatsScreenBody';
import { useChats } from './useChats';
import { useChatsChoice } from './useChatsChoice';

const ThreadPane = lazyPart(async () => (await import('./pane/ThreadPane')).ThreadPane);

/** All my conversations. Wide windows show the chosen one beside them. */
export function ChatsScreen({ archivedView = false }: { archivedView?: boolean }) {
  useTabRead('chats');
  useHoldAppHue(true);
  return <Conversations archivedView={archivedView} />;
}

function Conversations({ archivedView }: { archivedView: boolean }) {
  const router = useWarmRouter();
  const paned = useTwoColumns();
  const now = useNow();
  const chats = useChats();
  const { choice, openKey, opened, choose } = useChatsChoice(chats.find);
  const archive = useArchive();
  const [held, setHeld] = useState<ArchivedChat | null>(null);

  const rows = {
    now,
    paned,
    opened: paned ? openKey : undefined,
    onOpen: (key: string, href: string) => (paned ? choose(choice, key) : router.push(toHref(href))),
    onAct: setHeld,
  };
  const list = archivedView ? (
    <ArchivedChats {...rows} chats={chats} onUnarchive={(key) => archive({ key, on: false })} />
  ) : (
    <ChatsScreenBody
      {...rows}
      chats={chats}
      choice={choice}
      onChoose={(next) =>
        choose(next, next.view === 'groups' && next.communityId !== choice.communityId ? undefined : openKey)
      }
    />
  );
  return (
    <>
      {paned ? (
        <ListAndPage list={list}>
          <ThreadPane chats={chats} openKey={openKey} opened={opened} />
        </ListAndPage>
      ) : (
        list
      )}
      <ChatActions
        open={held !== null}
        isArchived={archivedView}
        onToggle={() => held && archive({ key: held, on: !archivedView })}
        onClose={() => setHeld(null)}
      />
    </>
  );
}
