/*
 * Explains what deleting the account takes away and when, then plans the deletion after a second
 * confirmation. The server's answer on blockers gives both the days of grace and the list of what
 * stands in the way; nothing but the header and a list state shows until it is there. The days set
 * every date on the page and are sent back when the person confirms. Credits, communities and
 * earnings only shape the list of what goes. The button opens a dialog, and the dialog starts the
 * mutation.
 */
import { platformTime } from '@/core/clock/platformTime';
import { dayMonth } from '@/core/format/dates/dayWords';
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import { useErrorText } from '@/core/api/useErrorText';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { rupees } from '@/core/format/rupees';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { earningsQuery } from '@/core/queries/earnings';
import { blockersQuery, creditsQuery } from '@/core/queries/me';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { useTheme } from '@/kit/theme/useTheme';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import {
  MeSet14Action as DeleteButton,
  MeSet14Card as DeletionDays,
  MeSet14Header as DeleteHeader,
  MeSet14Purpose as DaysToUndo,
  MeSet14Section1 as WhatGoes,
} from './MeSet14';
import { planDeletion } from './planDeletion';

/**
 * Milliseconds in a day: 24 × 60 × 60 × 1000.
 */
const DAY_MS = 86_400_000;
/**
 * Leads for the list below: this one marks what is lost, the next one what is kept.
 */
const GOES = { k: 'io', icon: 'x', dir: 'out' } as const;
const STAYS = { k: 'io', icon: 'check', dir: 'in' } as const;

/** Says what deleting the account does and when, and plans it. */
export function DeleteAccount() {
  useAccountTheme();
  const { c } = useTheme();
  const router = useRouter();
  const locale = useLocale();
  const { me } = useStrings();
  const words = me.leaving;
  const explain = useErrorText();
  // Read again on each mount, because blockers may have been settled since the cached answer.
  const query = useQuery({ ...blockersQuery(), refetchOnMount: 'always' });
  // Counts as 0 until loaded, which keeps the credits row out of the list.
  const credits = useQuery(creditsQuery()).data?.balance ?? 0;
  const communities = useMyCommunities().all;
  // Creators get extra wording and notes, and only for them are the earnings read.
  const runsOne = communities.some(({ role }) => role === 'creator');
  const earnings = useQuery({ ...earningsQuery(), enabled: runsOne }).data;
  // In paise, and 0 for those who run no community or while earnings load, so the earnings row
  // shows only for a known amount above zero.
  const unverifiedPaise = earnings?.payout.waitingOnVerificationPaise ?? 0;
  const [asking, setAsking] = useState(false);
  // Set from inside planDeletion through its callback while the mutation is still running.
  const [unclear, setUnclear] = useState(false);
  // Taken once when the page opens, so the dates do not shift between renders.
  const [opened] = useState(() => platformTime());
  const plan = useMutation({
    // graceDays arrives from the dialog's press, the same number that the dates on screen were
    // worked out from.
    mutationFn: (graceDays: number) => planDeletion(graceDays, () => setUnclear(true)),
    // Closes the dialog as soon as the request starts; progress and errors then show by the button
    // on the page.
    onMutate: () => setAsking(false),
    // Clears the note on success and failure alike, so after a failure the error itself can take
    // its place.
    onSettled: () => setUnclear(false),
    // Brings the blockers up to date, so that the button and the note match what the server now
    // says.
    onError: () => void query.refetch(),
  });
  const back = () => goBack(router, '/(app)/(tabs)/me');
  const header = <DeleteHeader subPart={words.part} onBack={back} />;
  // Has to stay below the hooks, which React needs in the same order on each render.
  if (!query.data)
    return (
      <ActionScreen top={header}>
        <ListState query={query} />
      </ActionScreen>
    );

  // Any blocker gives the button its whyNot text and also puts a note with a link to the blockers
  // on the page.
  const { graceDays, blockers } = query.data;
  const goes = dayMonth(opened + graceDays * DAY_MS, { locale });
  // One day before the account goes. With 30 days of grace and the page opened on 1 March, goes is
  // 31 March and this is 30 March.
  const lastChance = dayMonth(opened + (graceDays - 1) * DAY_MS, { locale });
  // The unclear state wins over an error, and the text's colour below follows the same order:
  // muted for unclear, danger for an error.
  const problem = unclear ? words.unclear : plan.error && explain(plan.error);
  return (
    <ActionScreen
      style={{ paddingTop: 10 }}
      top={header}
      bar={
        <>
          <DeleteButton
            onDeleteMyAccount={() => setAsking(true)}
            buttons={{
              onDeleteMyAccount: {
                loading: plan.isPending,
                whyNot: blockers.length > 0 && words.blocked(blockers.length),
              },
            }}
          />
          {problem ? (
            <Text
              role="alert"
              style={[typeStyle('meta'), { color: unclear ? c.meta : c.danger, textAlign: 'center' }]}
            >
              {problem}
            </Text>
          ) : null}
        </>
      }
    >
      <DaysToUndo purposePart={String(graceDays)} />
      {blockers.length > 0 ? (
        <Note
          kitIcon="alert"
          tone="gold"
          text={words.blocked(blockers.length)}
          style={{ marginBottom: 16 }}
          action={
            <Button
              variant="mini"
              title={words.seeThem}
              onPress={() => router.push(toHref('/(app)/delete-blockers'))}
            />
          }
        />
      ) : null}
      <DeletionDays
        steps={[
          { title: words.today, meta: words.todayMeta, state: 'now' },
          { title: words.undo(graceDays), meta: words.undoMeta(lastChance), state: 'next' },
          { title: words.gone(goes), meta: words.goneMeta, state: 'next' },
        ]}
      />
      <WhatGoes
        whatGoesTitle={words.whatGoes}
        whatGoes={[
          ...(communities.length > 0
            ? [
                {
                  text: words.memberships(communities.length),
                  meta: words.inCommunities(communities.length),
                  lead: GOES,
                },
              ]
            : []),
          { text: words.posts, meta: runsOne ? words.ownPosts : undefined, lead: GOES },
          { text: words.courses, lead: GOES },
          ...(credits > 0 ? [{ text: words.credits(credits), meta: words.creditsMeta, lead: GOES }] : []),
          ...(unverifiedPaise > 0
            ? [{ text: words.earnings(rupees(unverifiedPaise)), meta: words.earningsMeta, lead: GOES }]
            : []),
          { text: words.invoices, meta: words.invoicesMeta, lead: STAYS },
        ]}
      />
      <View style={{ gap: 12, paddingTop: 16 }}>
        <Note kitIcon="info" text={words.bought} />
        {runsOne ? <Note kitIcon="info" text={words.hosts} /> : null}
      </View>
      <ModalDialog
        open={asking}
        icon="trash"
        title={words.sureTitle}
        body={words.sureBody(lastChance)}
        onClose={() => setAsking(false)}
      >
        <Button variant="danger" title={me.settings.rows.delete} onPress={() => plan.mutate(graceDays)} />
        <Button variant="quiet" title={words.keep} onPress={() => setAsking(false)} />
      </ModalDialog>
    </ActionScreen>
  );
}
