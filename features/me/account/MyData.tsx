/*
 * Lets a person fetch a copy of their data and save it again later. One mutation drives the page:
 * its pending flag and its result set the three steps, and the result also fills the row of the
 * ready copy. Saving again uses the copy held in that result, without another request, so it lasts
 * only as long as the page does.
 */
import { useRouter } from 'expo-router';

import { dateParts } from '@/core/format/dates/dayWords';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';
import { Blocks } from '@/kit/page/Blocks';
import { Screen } from '@/kit/page/Screen';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import { exportData, saveCopy } from './exportData';
import {
  MeSet22Block6 as GetNewCopy,
  MeSet22Card as WhatIsInIt,
  MeSet22Card2 as CopySteps,
  MeSet22Card3 as ReadyCopy,
  MeSet22Header as MyDataHeader,
  MeSet22Purpose as MyDataPurpose,
} from './MeSet22';

/**
 * The const assertion keeps the literal types that the row's lead is checked against.
 */
const tile = (icon: 'user' | 'chat' | 'receipt' | 'file', tone: 'blue' | 'green' | 'gold' | 'violet') =>
  ({ k: 'tile', icon, tone }) as const;

const dayOf = (now: Date) => dateParts(now, { day: 'numeric', month: 'short' });

/** Gives the person a copy of what the platform holds of them. */
export function MyData() {
  useAccountTheme();
  const router = useRouter();
  const { myData: words } = useStrings().me;
  // Shared by the export and by saving again, so both failures show the same kind of toast.
  const fail = (error: Error) => showToast(error, { tone: 'failed' });
  const {
    mutate,
    isPending,
    data: copy,
  } = useMutation({
    // exportData also saves the file before it returns, so a failed save fails the mutation and no
    // ready copy appears.
    mutationFn: () => exportData(dayOf),
    onError: fail,
  });
  // Positions before now are done, the one at now is current, later ones are next. At rest now is
  // 0, giving now, next, next; while pending it is 1, giving done, now, next; with a copy it is 3,
  // past the last position 2, so all three are done.
  const state = (at: number) => {
    const now = copy ? 3 : isPending ? 1 : 0;
    return at < now ? 'done' : at === now ? 'now' : 'next';
  };
  return (
    <Screen
      style={{ paddingTop: 10 }}
      bar={<MyDataHeader subPart={words.part} onBack={() => goBack(router, toHref('/(app)/privacy'))} />}
    >
      <MyDataPurpose />
      <Blocks>
        <WhatIsInIt
          rows1={[
            { text: words.profile, meta: words.profileMeta, lead: tile('user', 'blue') },
            { text: words.posts, meta: words.postsMeta, lead: tile('chat', 'violet') },
            { text: words.bills, meta: words.billsMeta, lead: tile('receipt', 'green') },
          ]}
        />
        <CopySteps
          steps={[words.ask, words.prepared, words.yours].map((title, at) => ({ title, state: state(at) }))}
        />
        <ReadyCopy
          rows2={
            copy
              ? [
                  {
                    text: words.copyOf(copy.at),
                    meta: copy.size,
                    lead: tile('file', 'gold'),
                    action: { label: words.saveAgain, primary: true },
                  },
                ]
              : []
          }
          onAction={() => copy && void saveCopy(copy).catch(fail)}
        />
        <GetNewCopy
          onPrepareANewCopy={() => mutate()}
          buttons={{ onPrepareANewCopy: { loading: isPending } }}
        />
      </Blocks>
    </Screen>
  );
}
