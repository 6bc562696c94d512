/*
 * Collects the frame of a new program, creates it unpublished and moves on to its page. The typed
 * fields feed a leave guard and a kept draft, and on submit they are turned into one body that
 * serves three ends: creating the program, recognizing one that an earlier attempt already made,
 * and changing that one to what is typed now. There are no partial saves: the form has one request
 * to get through, and the page is replaced once it succeeds.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { ProgramKind } from '@/contract/programs';
import { toPaise } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { invalidatePrograms, programListQuery } from '@/core/queries/programReads';
import { says } from '@/core/writes/says';
import { useMutation } from '@/core/writes/useMutation';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { createOnce } from '@/features/selling/createOnce';
import { isUnverifiedError, useAskToVerify } from '@/features/selling/sellGate';
import { DetailsField } from '@/features/studio/details/DetailsField';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ToolChips } from '@/kit/choices/ToolChips';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { defaultCheckinMetrics, programKindsFor } from '@/shell/niche/nicheDefaults';
import { useCurrentNiche } from '@/shell/niche/useNicheExample';
import { toHref } from '@/shell/toHref';
import { useRouterHere } from '@/shell/useRouterHere';

import { useProgramKindLabel } from '../frame/wording';
import { changeProgram, createProgram } from './programCalls';
import { SellCard } from './SellCard';

const LENGTHS = [7, 14, 21, 28, 42, 56, 84];
/**
 * In the order shown, also in the plan form. Each number is an index into weekdayShort and is sent
 * as checkinWeekday. 0 is a real day, so no check-in is told by null and a plain truth test would
 * lose it.
 */
export const WEEKDAYS = [1, 2, 3, 4, 5, 6, 0];

interface NewProgramProps {
  communityId: string;
  communityName: string;
  /** What the address asks for. */
  startKind?: string;
}

/** Begins a program; its days follow in the builder. */
export function NewProgram({ communityId, communityName, startKind }: NewProgramProps) {
  const router = useRouterHere();
  const client = useQueryClient();
  const niche = useCurrentNiche();
  const kindOf = useProgramKindLabel();
  const { programs, forms } = useStrings();
  const askToVerify = useAskToVerify(communityId);
  const words = programs.form;
  // startKind can be any text, so it is first narrowed to one of the three known kinds: meal stays
  // meal, and an unknown word becomes undefined.
  const kinds = programKindsFor(
    niche,
    (['workout', 'meal', 'practice'] as const).find((kind) => kind === startKind),
  );
  const [title, setTitle] = useState('');
  // The asked kind is taken only if it is among those offered, else the first of them; the list
  // must therefore not be empty. This runs once, so a later change of startKind does not move the
  // choice.
  const [kind, setKind] = useState<ProgramKind>(() => kinds.find((each) => each === startKind) ?? kinds[0]!);
  const [days, setDays] = useState(28);
  const [hasCheckins, setHasCheckins] = useState(true);
  const [weekday, setWeekday] = useState(0);
  const [sells, setSells] = useState(false);
  const [price, setPrice] = useState('');
  const [details, setDetails] = useState('');
  const [wasTried, setTried] = useState(false);
  // Lists the same values as the draft below. A new field belongs in both, or it could be lost
  // without a question or be missing from a restored form.
  const guard = useLeaveGuard([title, kind, days, hasCheckins, weekday, sells, price, details]);
  const typed = { title, kind, days, hasCheckins, weekday, sells, price, details };
  // The start kind is part of the key, so drafts begun from different addresses stay apart:
  // program.c.meal for a meal, and program.c. with an empty end when none is asked for.
  useKeptForm(['program', communityId, startKind].join('.'), typed, (kept) => {
    setTitle(kept.title);
    setKind(kept.kind);
    setDays(kept.days);
    setHasCheckins(kept.hasCheckins);
    setWeekday(kept.weekday);
    setSells(kept.sells);
    setPrice(kept.price);
    setDetails(kept.details);
  });
  // Made once for the mounted page, so a second press after a failure meets the same one. It reads
  // the list with staleTime 0, because a program created a moment ago would be missing from a
  // cached list.
  const [once] = useState(() =>
    createOnce(async () => client.fetchQuery({ ...programListQuery(communityId), staleTime: 0 })),
  );
  const pricePaise = toPaise(price);
  // A price field that is empty, zero or unreadable counts as no price, but matters only while the
  // program is to be sold.
  const noPrice = sells && !pricePaise;
  const create = useMutation({
    mutationFn() {
      // Built at the press, so a second attempt carries what the form says by then. With check-ins
      // off, the weekday goes out as null and the metrics as an empty list, though the picked
      // weekday stays in the form. Details of nothing but blanks become null. A free program has
      // no price field at all.
      const body = {
        title: title.trim(),
        kind,
        days,
        checkinWeekday: hasCheckins ? weekday : null,
        checkinMetrics: hasCheckins ? defaultCheckinMetrics(niche, kind) : [],
        publish: false,
        weekBlocks: [],
        weekPattern: [],
        mondayStart: false,
        details: details.trim() || null,
        ...(sells && pricePaise && { sellPricePaise: pricePaise }),
      };
      return once({
        create: () => createProgram(communityId, body),
        isIt: (program) => says(program, body),
        // The null comes first and is overridden by a price in the body. If a first attempt
        // created the program at 49_900 and the coach then switched selling off, the body has no
        // price, and without this null the old one would stay.
        change: ({ id }) => changeProgram({ communityId, programId: id }, { sellPricePaise: null, ...body }),
      });
    },
    // The guard is let go before the page is replaced. The lists are refreshed in the background,
    // so the coach does not wait for them.
    onSuccess({ id }) {
      guard.release();
      void invalidatePrograms(client, communityId);
      router.replace(toHref(`/community/${communityId}/programs/${id}?new=1`));
    },
    // The price travels in the same call as all the rest, so unlike the plan form this one does
    // not tell askToVerify that something was saved already.
    onError: (error) => (isUnverifiedError(error) ? askToVerify() : reportSaveFailure(error, forms)),
  });
  // The try is noted even when nothing is sent, since the errors at the name and in SellCard
  // depend on it. A missing price stops the call without a toast.
  const submit = () => {
    setTried(true);
    if (title.trim() && !noPrice) create.mutate();
  };
  return (
    <ManagePage
      communityId={communityId}
      title={words.title}
      subtitle={communityName}
      footer={
        <ActionBar>
          <Button title={words.create} loading={create.isPending} onPress={submit} />
        </ActionBar>
      }
    >
      <Stack>
        <FormCard>
          <FormRow label={words.name} error={wasTried && !title.trim() && words.nameMissing}>
            <RowInput aria-label={words.name} value={title} onChangeText={setTitle} maxLength={100} />
          </FormRow>
          {kinds.length > 1 ? (
            <FormRow label={words.kind}>
              <ToolChips
                variant="radio"
                options={kinds.map((key) => ({ key, label: kindOf(key) }))}
                isOn={(key) => key === kind}
                onPick={setKind}
              />
            </FormRow>
          ) : null}
          <FormRow label={words.length}>
            <ToolChips
              variant="radio"
              options={LENGTHS.map((length) => ({ key: String(length), label: programs.days(length) }))}
              isOn={(key) => Number(key) === days}
              onPick={(key) => setDays(Number(key))}
            />
          </FormRow>
        </FormCard>
        <FormCard>
          <SwitchFormRow
            label={words.checkins}
            value={words.checkinsMeta}
            on={hasCheckins}
            onToggle={setHasCheckins}
          />
          {hasCheckins ? (
            <FormRow label={words.weekday}>
              <ToolChips
                variant="radio"
                options={WEEKDAYS.map((day) => ({ key: String(day), label: programs.weekdayShort[day]! }))}
                isOn={(key) => Number(key) === weekday}
                onPick={(key) => setWeekday(Number(key))}
              />
            </FormRow>
          ) : null}
        </FormCard>
        <SellCard {...{ communityId, sells, price, wasTried }} onSells={setSells} onPrice={setPrice} />
        <FormCard>
          <DetailsField
            communityId={communityId}
            kind="program"
            title={title}
            value={details}
            onChange={setDetails}
          />
        </FormCard>
      </Stack>
    </ManagePage>
  );
}
