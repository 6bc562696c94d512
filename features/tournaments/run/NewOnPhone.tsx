/*
 * Shows the form that plans a tournament or changes a stored one. The outer component waits until
 * a named tournament has been read, then mounts the inner form under a key, so the state inside is
 * seeded once from that record. The fields live together as text in one object; submit checks that
 * object first and only then starts the save. A save sends either the fields that differ from the
 * opened text or a whole new tournament through the create-once helper. Success releases the leave
 * guard, stores the answer in the query cache and moves to the tournament's page.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { Tournament } from '@/contract/tournaments';
import { platformTime } from '@/core/clock/platformTime';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { tournamentQuery, tournamentsKey, tournamentsQuery } from '@/core/queries/tournaments';
import { changedFields } from '@/core/writes/onTopOf';
import { createOthersFirst } from '@/core/writes/othersFirst';
import { says } from '@/core/writes/says';
import { useMutation } from '@/core/writes/useMutation';
import { useOpened } from '@/core/writes/useOpened';
import { withoutNulls } from '@/core/writes/withoutNulls';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { createOnce } from '@/features/selling/createOnce';
import { DetailsField } from '@/features/studio/details/DetailsField';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ToolChips } from '@/kit/choices/ToolChips';
import { showToast } from '@/kit/dialogs/showToast';
import { ClearAction } from '@/kit/fields/ClearAction';
import { DateTimeField } from '@/kit/fields/DateTimeField';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { MoreOptions } from '@/kit/forms/MoreOptions';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { PickRow } from '@/kit/rows/PickRow';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';
import { useRouterHere } from '@/shell/useRouterHere';

import { changeTournament, createTournament } from '../tournamentCalls';
import {
  emptyTournament,
  type FormText,
  movedStart,
  SIZES,
  openedStatus,
  textOfTournament,
  tournamentBody,
  tournamentProblem,
} from './tournamentForm';

interface NewOnPhoneProps {
  communityId: string;
  /** The tournament to change. */
  editId?: string;
  /** The tournament to change and to open for players. */
  tournamentId?: string;
}

/** Plans a tournament, or changes one. */
export function NewOnPhone({ communityId, editId, tournamentId }: NewOnPhoneProps) {
  const words = useStrings().tournaments.form;
  // When both ids are given, editId wins, and its presence also turns `opens` off further down.
  const named = editId ?? tournamentId;
  // Hooks must run on each render, so the query is set up even for a new tournament, with an empty
  // id and `enabled` false so that it does not fetch.
  const before = useOpened({ ...tournamentQuery(communityId, named ?? ''), enabled: Boolean(named) });
  // The form must not mount before the record is there: its useState initialisers run once, so a
  // record arriving later would never reach the fields. A failed read ends up here too, as there
  // is no data then either.
  if (named && !before.data)
    return (
      <ManagePage communityId={communityId} title={words.editTitle}>
        <ListState query={before} skeleton={<SkeletonList variant="row" count={4} />} />
      </ManagePage>
    );
  // The key remounts the form when the page moves to another tournament or to a new one, which
  // drops the text typed for the previous one. `opens` is true for a new tournament and for one
  // named by tournamentId alone.
  return (
    <NewTournamentPhone
      key={named ?? 'new'}
      communityId={communityId}
      before={named ? before.data : undefined}
      opens={!editId}
    />
  );
}

/**
 * The order here is the order of the chips. `as const` keeps the literal types, so each key can
 * look up its label, hint and squad size.
 */
const FORMATS = ['solo', 'duo', 'squad'] as const;

interface NewTournamentPhoneProps {
  communityId: string;
  /** The tournament to change. */
  before?: Tournament;
  /** Players can register once it is saved. */
  opens: boolean;
}

/**
 * Picks the free-text fields that are compared with the freshly read record before a change is
 * sent.
 */
const textsOf = ({ title, prize, rules, details }: FormText) => ({ title, prize, rules, details });

/**
 * Holds the typed text and saves it. Whether `before` is set decides between changing and
 * creating; `opens` only adds a status to a change, since a create sends 'open' in either case.
 */
function NewTournamentPhone({ communityId, before: read, opens }: NewTournamentPhoneProps) {
  // What the fields were filled with: the record is read again while they are open.
  const [before] = useState(read);
  const router = useRouterHere();
  const client = useQueryClient();
  const { tournaments, forms, formsEvents, formsLayout } = useStrings();
  const words = tournaments.form;
  // Archived groups cannot be picked. Until the groups are read the list is empty, and the picker
  // offers just the choice of no group.
  const groups = (useQuery(groupsQuery(communityId)).data ?? []).filter(({ archivedAt }) => !archivedAt);
  // Stays as it was at mount. It fills the fields, is the base for working out what changed, and
  // tells whether the start has been moved.
  const [opened] = useState(() => (before ? textOfTournament(before) : emptyTournament));
  const [text, setText] = useState(opened);
  // A game that is not among the listed ones is shown as the "other" chip with a field for its
  // name. An empty game does not count as other.
  const [isOther, setOther] = useState(opened.game !== '' && !words.games.includes(opened.game));
  const guard = useLeaveGuard(text);
  // Kept in state so that each press of the button meets the same instance, and with it whatever
  // it remembers of an earlier attempt. The zero staleTime makes its look at the list a real
  // request instead of an answer from the cache.
  const [once] = useState(() =>
    createOnce(async () => client.fetchQuery({ ...tournamentsQuery(communityId), staleTime: 0 })),
  );
  // The next one, typed over the last, has no place for others.
  const [squadsBefore] = useState(() =>
    before && Date.parse(before.startsAt) <= platformTime() ? before.squadsRegistered : 0,
  );
  // Merges into the latest text, not the text of this render, so two changes made before the next
  // render both survive.
  const set = (change: Partial<FormText>) => setText((now) => ({ ...now, ...change }));
  // Only a new tournament keeps its text, under a key for its community; a change passes no key.
  useKeptForm(before ? undefined : `tournament.${communityId}`, text, (kept) => {
    set(kept);
    // isOther was worked out from the opened text, so restored text needs it worked out again.
    // Without this a kept game outside the list would come back with no chip on and no field for
    // its name.
    setOther(kept.game !== '' && !words.games.includes(kept.game));
  });
  // One instance for the life of the form, so a second attempt to save goes through the same one
  // as the first.
  const [othersFirst] = useState(() => createOthersFirst());
  const save = useMutation({
    async mutationFn() {
      const body = tournamentBody(text, words.firstPlace, before);
      if (before) {
        // `before` is frozen at mount, so the record is read anew here, past the cache, to see
        // what others have saved meanwhile.
        const now = await client.fetchQuery({ ...tournamentQuery(communityId, before.id), staleTime: 0 });
        // Has to come before the change is sent: a throw here ends the save with nothing written
        // and lands in onError.
        othersFirst(textsOf(textOfTournament(now)), { opened: textsOf(opened), typed: textsOf(text) });
        // The opened text goes through the same conversion as the typed text, so changedFields
        // compares two bodies of one shape and not field text with stored values.
        const shown = tournamentBody(opened, words.firstPlace, before);
        const path = { communityId, tournamentId: before.id };
        const change = changedFields({ opened: shown, typed: body });
        // The status is spread in last, so it wins over a status among the changed fields. Without
        // `opens` none is added.
        return changeTournament(path, opens ? { ...change, status: openedStatus(before) } : change);
      }
      return once({
        // The fields after the spread override it: details goes in as the body has it, whatever
        // withoutNulls did, and the squad size turns from text into a number, "4" into 4.
        create: () =>
          createTournament(communityId, {
            ...withoutNulls(body),
            details: body.details,
            format: text.format,
            squadSize: Number(text.squadSize),
            entryFeePaise: 0,
            status: 'open',
          }),
        // Format and squad size are added from the text just as in create, so a tournament that
        // was made is compared with what was asked for.
        isIt: (made) => says(made, { ...body, format: text.format, squadSize: Number(text.squadSize) }),
        change: ({ id }) => changeTournament({ communityId, tournamentId: id }, body),
        sent: [text.format, text.squadSize],
        // Taking back is a change of status to cancelled, not a delete.
        takeBack: ({ id }) => changeTournament({ communityId, tournamentId: id }, { status: 'cancelled' }),
      });
    },
    onSuccess(saved) {
      const { id } = saved;
      // Must come before the navigation below, or the guard could still hold the page for text
      // that is already saved.
      guard.release();
      // Puts the answer in the cache before the page opens, so a page reading this query has the
      // saved record at once. The wider refresh on the next line is not awaited.
      client.setQueryData(tournamentQuery(communityId, id).queryKey, saved);
      void client.invalidateQueries({ queryKey: tournamentsKey(communityId) });
      const page = toHref(`/community/${communityId}/tournaments/${id}`);
      // A change returns to where the reader came from, with the tournament's page handed over as
      // the target. A create replaces the form in the history, so going back does not land on the
      // filled form again.
      if (before) goBack(router, page);
      else router.replace(page);
    },
    onError: (error) => reportSaveFailure(error, forms),
  });
  // The problem is a key into the wording, shown as a toast. Nothing is sent while there is one,
  // and the typed text stays.
  function submit() {
    const problem = tournamentProblem(text, before);
    if (problem) showToast(words.problems[problem], { icon: 'info' });
    else save.mutate();
  }
  // Called as a plain function, not used as a component: a component defined in here would be a
  // new type on each render, and its input would remount and lose focus while typing. Multiline
  // fields take 2000 characters and ignore `most`; others take `most` or 120, so the game's name
  // stops at 60. `number` only changes the keyboard, the value stays text.
  const input = (
    name: keyof FormText,
    label: string,
    more: { multiline?: true; ph?: string; number?: true; most?: number; hint?: string } = {},
  ) => (
    <FormRow
      label={label}
      hint={more.hint}
      optional={['prize', 'sponsor', 'rules', 'maps', 'perspective'].includes(name)}
    >
      <RowInput
        aria-label={label}
        placeholder={more.ph}
        multiline={more.multiline}
        keyboardType={more.number && 'number-pad'}
        value={text[name]}
        onChangeText={(typed) => set({ [name]: typed })}
        maxLength={more.multiline ? 2000 : (more.most ?? 120)}
      />
    </FormRow>
  );
  // An empty string stands for a time that is not set, and the clear action writes just that. The
  // start is drawn apart from these, as it cannot be cleared and changing it goes through
  // movedStart.
  const moment = (
    name: 'joinBy' | 'revealAt' | 'registrationClosesAt' | 'resultsAt',
    label: string,
    hint?: string,
  ) => (
    <FormRow
      optional
      label={label}
      hint={hint}
      labelAction={<ClearAction value={text[name]} onClear={() => set({ [name]: '' })} />}
    >
      <DateTimeField bare label={label} value={text[name]} onChange={(at) => set({ [name]: at })} />
    </FormRow>
  );
  // Format and squad size are offered only while planning. The size has its own field for 'squad'
  // alone; picking a format resets it from SIZES, so a size typed earlier does not stay behind
  // under another format.
  return (
    <ManagePage
      communityId={communityId}
      title={before ? words.editTitle : words.newTitle}
      purpose={before ? undefined : formsEvents.tournamentSecond}
      footer={
        <ActionBar>
          <Button title={opens ? words.open : words.save} loading={save.isPending} onPress={submit} />
        </ActionBar>
      }
    >
      <Stack>
        <FormCard>
          {input('title', words.name, { ph: words.namePh })}
          <FormRow label={words.game}>
            <ToolChips
              variant="radio"
              options={[...words.games, words.otherGame].map((name) => ({ key: name, label: name }))}
              isOn={(name) => (isOther ? name === words.otherGame : name === text.game)}
              onPick={(name) => {
                // Both states move together: picking "other" empties the game so its name field
                // starts blank, and picking a listed game hides that field.
                setOther(name === words.otherGame);
                set({ game: name === words.otherGame ? '' : name });
              }}
            />
          </FormRow>
          {isOther ? input('game', words.gameName, { most: 60 }) : null}
          {before ? null : (
            <FormRow label={words.format} hint={formsEvents.modeHint[text.format]}>
              <ToolChips
                variant="radio"
                options={FORMATS.map((key) => ({ key, label: tournaments.format[key] }))}
                isOn={(key) => key === text.format}
                onPick={(format) => set({ format, squadSize: SIZES[format] })}
              />
            </FormRow>
          )}
          {!before && text.format === 'squad' ? input('squadSize', words.size, { number: true }) : null}
          {input('maxSquads', words.places, { number: true, hint: words.entryFree })}
        </FormCard>
        <FormCard>
          <FormRow
            label={words.start}
            hint={squadsBefore > 0 && text.startsAt !== opened.startsAt && words.squadsStay(squadsBefore)}
          >
            <DateTimeField
              bare
              label={words.start}
              value={text.startsAt}
              onChange={(startsAt) => set(movedStart(text, startsAt))}
            />
          </FormRow>
          {moment('joinBy', words.joinBy, text.revealAt ? undefined : words.joinByHint)}
        </FormCard>
        <FormCard>
          {input('prize', words.prize, { ph: '₹2,000' })}
          {input('rules', tournaments.rules, { multiline: true, ph: words.rulesPh })}
        </FormCard>
        <MoreOptions title={formsLayout.moreOptions}>
          {input('matches', words.matches, { number: true })}
          {input('maps', words.maps)}
          {input('sponsor', words.sponsor)}
          {input('perspective', words.perspective, { ph: words.perspectivePh })}
          {moment('revealAt', words.reveal)}
          {moment('registrationClosesAt', words.closes)}
          {moment('resultsAt', words.resultsAt)}
          <PickRow
            label={words.group}
            hint={text.groupId ? words.groupHint : undefined}
            value={text.groupId}
            options={[
              { key: '', label: words.noGroup },
              ...groups.map(({ id: key, name: label }) => ({ key, label })),
            ]}
            onPick={(groupId) => set({ groupId })}
          />
          <DetailsField
            communityId={communityId}
            kind="tournament"
            title={text.title}
            value={text.details}
            onChange={(details) => set({ details })}
          />
        </MoreOptions>
      </Stack>
    </ManagePage>
  );
}
