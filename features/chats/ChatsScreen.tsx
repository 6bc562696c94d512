import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { ArchivedChat } from '@/contract/directMessage';
import { useTabRead } from '@/core/api/useScreenRead';
import { lazyPart } from '@/core/boot/lazyPart';
import { useSteady } from '@/core/boot/useSteady';
import { useDay } from '@/core/clock/useTimely';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { keepInboxRow } from '@/core/realtime/inbox';
import { useScreenFocused } from '@/core/realtime/useScreenFocused';
import { useHoldAppHue } from '@/shell/communities/shellHue';
import { toHref } from '@/shell/toHref';
import { ListAndPage } from '@/shell/wide/ListAndPage';
import { useTwoColumns } from '@/shell/wide/wideWindow';

import { ArchivedChats } from './archive/ArchivedChats';
import { ChatActions } from './archive/ChatActions';
import { useArchive } from './archive/useArchive';
import type { ChatsChoice } from './list/chatEntries';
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
  const client = useQueryClient();
  const router = useWarmRouter();
  const paned = useTwoColumns();
  const now = useDay();
  const { choiceOf, openKey, choose } = useChatsChoice();
  const chats = useChats(choiceOf());
  const opened = openKey ? chats.find(openKey) : undefined;
  const choice = choiceOf(opened);
  const archive = useArchive();
  const [held, setHeld] = useState<ArchivedChat | null>(null);

  const onOpen = useSteady((key: string, href: string) => {
    const row = chats.find(key)?.row;
    if (row?.kind === 'member') keepInboxRow(client, row.thread);
    if (paned) choose(choice, key);
    else router.push(toHref(href));
  });
  // A tablet that is turned, or a window that is dragged, may have no room beside the list any more.
  const inSight = useScreenFocused();
  const goOn = useEffectEvent(() => {
    if (inSight && opened) router.push(toHref(opened.href));
  });
  const wasPaned = useRef(paned);
  useEffect(() => {
    if (wasPaned.current && !paned) goOn();
    wasPaned.current = paned;
  }, [paned]);
  const onChoose = useSteady((next: ChatsChoice) =>
    choose(next, next.view === 'groups' && next.communityId !== choice.communityId ? undefined : openKey),
  );
  const rows = { now, paned, opened: paned ? openKey : undefined, onOpen, onAct: setHeld };
  const list = archivedView ? (
    <ArchivedChats {...rows} chats={chats} onUnarchive={(key) => archive({ key, on: false })} />
  ) : (
    <ChatsScreenBody {...rows} {...{ chats, choice, onChoose }} />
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
