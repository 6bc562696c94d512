import { useRouter } from 'expo-router';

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
  MeSet22Block6,
  MeSet22Card,
  MeSet22Card2,
  MeSet22Card3,
  MeSet22Header,
  MeSet22Purpose,
} from './MeSet22';

const tile = (icon: 'user' | 'chat' | 'receipt' | 'file', tone: 'blue' | 'green' | 'gold' | 'violet') =>
  ({ k: 'tile', icon, tone }) as const;

const dayOf = (now: Date) => now.toLocaleDateString('en-GB', { day: 'numeric', month: 'short' });

/** Gives the person a copy of what the platform holds of them. */
export function MyData() {
  useAccountTheme();
  const router = useRouter();
  const { myData: words } = useStrings().me;
  const fail = (error: Error) => showToast(error, { tone: 'failed' });
  const {
    mutate,
    isPending,
    data: copy,
  } = useMutation({
    mutationFn: () => exportData(dayOf),
    onError: fail,
  });
  const state = (at: number) => {
    const now = copy ? 3 : isPending ? 1 : 0;
    return at < now ? 'done' : at === now ? 'now' : 'next';
  };
  return (
    <Screen
      style={{ paddingTop: 10 }}
      bar={<MeSet22Header subPart={words.part} onBack={() => goBack(router, toHref('/(app)/privacy'))} />}
    >
      <MeSet22Purpose />
      <Blocks>
        <MeSet22Card
          rows1={[
            { text: words.profile, meta: words.profileMeta, lead: tile('user', 'blue') },
            { text: words.posts, meta: words.postsMeta, lead: tile('chat', 'violet') },
            { text: words.bills, meta: words.billsMeta, lead: tile('receipt', 'green') },
          ]}
        />
        <MeSet22Card2
          steps={[words.ask, words.prepared, words.yours].map((title, at) => ({ title, state: state(at) }))}
        />
        <MeSet22Card3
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
        <MeSet22Block6
          onPrepareANewCopy={() => mutate()}
          buttons={{ onPrepareANewCopy: { loading: isPending } }}
        />
      </Blocks>
    </Screen>
  );
}
