/*
 * A form that creates a live session, either at once or for a later time, and then moves on to its
 * page. The fields live in one state object, which the leave guard watches too. A press on the
 * button first checks the time against the platform's clock; then the mutation finds a course part
 * for the replay if a course was picked, and creates the session. On success the order counts:
 * fill the cache, release the guard, change the route.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { LiveSession } from '@/contract/live';
import { platformTime } from '@/core/clock/platformTime';
import { useMay } from '@/core/communities/useMay';
import { indiaFieldTime } from '@/core/format/indiaField';
import { inIndia } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { courseQuery, teamCoursesQuery } from '@/core/queries/courses';
import { groupsQuery } from '@/core/queries/groups';
import { liveListQuery, liveSessionQuery } from '@/core/queries/live';
import { manageProductsQuery } from '@/core/queries/market';
import { useMutation } from '@/core/writes/useMutation';
import { createOnce } from '@/features/selling/createOnce';
import { showPublished } from '@/features/share/published/showPublished';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ToolChips } from '@/kit/choices/ToolChips';
import { DateTimeField } from '@/kit/fields/DateTimeField';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { MoreOptions } from '@/kit/forms/MoreOptions';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { PickRow } from '@/kit/rows/PickRow';
import { useRouterHere } from '@/shell/useRouterHere';

import { createLive, endLive, partForFilm } from './liveCalls';

interface NewLiveProps {
  communityId: string;
  /** A time to begin, as the text of a date field. */
  at?: string;
  /** The group that it was begun from: only its members watch, unless the host picks others. */
  groupId?: string;
}

/**
 * Marks a picker in which nothing has been chosen, since the options need a string as their key.
 */
const NONE = '';

/** Starts a live session now, or plans one. */
export function NewLive({ communityId, at, groupId = NONE }: NewLiveProps) {
  const router = useRouterHere();
  const client = useQueryClient();
  const strings = useStrings();
  const { reels, formsEvents, forms } = strings;
  const scheduleFor = inIndia(formsEvents.scheduleFor, strings);
  const words = reels.session;
  // Kept in state so that the date field gets the same lower bound on each render. It only limits
  // the picker; whether a time has passed is decided on submit.
  const [today] = useState(() => new Date());
  // The props only give the first values. If at or groupId changes while the form is open, the
  // fields stay as they are.
  const [text, setText] = useState({
    title: '',
    later: Boolean(at),
    start: at ?? '',
    groupId,
    tipsEnabled: true,
    notifyMembers: true,
    pinnedProductId: NONE,
    courseId: NONE,
    moduleId: NONE,
  });
  // Merges into the latest state, so two changes in the same tick do not undo each other.
  const set = (change: Partial<typeof text>) => setText((now) => ({ ...now, ...change }));
  const guard = useLeaveGuard(text);
  // Made once per mounted form, so a second press after a failure goes through the same function
  // as the first. With staleTime 0 the list is read from the server even if it is cached, and so
  // can include a session made a moment ago.
  const [once] = useState(() =>
    createOnce<LiveSession>(async () => client.fetchQuery({ ...liveListQuery(communityId), staleTime: 0 })),
  );

  // Archived groups cannot be picked. While the groups load, the picker offers everyone alone.
  const groups = (useQuery(groupsQuery(communityId)).data ?? []).filter(({ archivedAt }) => !archivedAt);
  const { products = [] } = useQuery(manageProductsQuery(communityId)).data ?? {};
  const mayAddParts = useMay(communityId)('courses.manage');
  // An empty course needs a part for the film first: whoever may not make one would not go live.
  const courses = (useQuery(teamCoursesQuery(communityId)).data ?? []).filter(
    ({ lessonCount }) => mayAddParts || lessonCount > 0,
  );
  // Waits for a course to be picked, as there is no id to ask for before that.
  const course = useQuery({ ...courseQuery(text.courseId), enabled: text.courseId !== NONE }).data;
  const modules = course?.modules ?? [];
  // Until a module is picked, the picker shows the first one while text.moduleId stays at NONE.
  // Picking another course also sets it back to NONE, because a module id from the old course
  // would mean nothing in the new one.
  const module = modules.find(({ id }) => id === text.moduleId) ?? modules[0];

  const title = text.title.trim();
  // Null when going live now, even if a date was picked earlier. The picked date stays in
  // text.start, so switching back to later brings it back.
  const start = text.later ? indiaFieldTime(text.start) : null;
  // Going live now is always ready. A planned start must lie strictly ahead: 10:00 passes at 9:59
  // but not at 10:00 itself. The clock is a parameter because time goes on while the form is open.
  const isReady = (now: number) => !text.later || (start !== null && Date.parse(start) > now);

  const save = useMutation({
    async mutationFn() {
      // Pickers without a choice are sent as null. The course part is awaited while the body is
      // built, so if that fails, no session is created and the error reaches onError. scheduledAt
      // is left out altogether for a session that starts now, rather than sent as null.
      const body = {
        title,
        groupId: text.groupId || null,
        pinnedProductId: text.pinnedProductId || null,
        tipsEnabled: text.tipsEnabled,
        notifyMembers: text.notifyMembers,
        saveToModuleId: text.courseId ? await partForFilm(communityId, text.courseId, text.moduleId) : null,
        ...(start && { scheduledAt: start }),
      };
      return once({
        create: () => createLive(communityId, body),
        // Recognises this form's session in the list by its host and its trimmed title, the same
        // text that was sent. If the body's title were built differently, this comparison would
        // have to follow.
        isIt: (session) => session.title === title && session.viewer.host,
        sent: body,
        takeBack: endLive,
      });
    },
    onSuccess(session) {
      // Stored before the route changes, so the session's page can draw it without waiting for a
      // request.
      client.setQueryData(liveSessionQuery(session.id).queryKey, session);
      void client.invalidateQueries({ queryKey: liveListQuery(communityId).queryKey });
      // The fields still hold what was typed, so the guard has to be released before the route
      // changes, or it could hold the host back on the form.
      guard.release();
      // Replaces the form in the history, so going back does not lead to a filled form whose
      // session already exists.
      router.replace({
        pathname: '/(app)/community/[id]/live/[sessionId]',
        params: { id: communityId, sessionId: session.id },
      });
      // Only a planned session is announced as published; one that starts now just opens its page.
      if (session.status === 'scheduled')
        showPublished({ slug: 'live', id: session.id, groupId: session.groupId });
    },
    onError: (error) => reportSaveFailure(error, forms),
  });

  // A missing name is named before a missing time. A time that is present but already past does
  // not block the button: submit finds that out.
  const whyNot = !title ? words.needName : text.later && !start ? words.needTime : null;
  const [isLate, setLate] = useState(false);
  function submit() {
    // The clock is read at the press, not while rendering, so a form left open past its planned
    // start is still caught. setLate runs in both cases, which clears the error of an earlier
    // press.
    const ready = isReady(platformTime());
    setLate(!ready);
    if (ready) save.mutate();
  }
  const switchRow = (label: string, value: boolean, hint: string, onChange: (on: boolean) => void) => (
    <SwitchFormRow label={label} hint={hint} on={value} onToggle={onChange} />
  );
  return (
    <ManagePage
      communityId={communityId}
      title={words.newTitle}
      section={formsEvents.liveSection}
      purpose={formsEvents.livePurpose}
      footer={
        <ActionBar>
          <Button
            send
            kitIcon={text.later ? 'cal' : 'video'}
            title={text.later ? words.schedule : words.goLive}
            whyNot={whyNot}
            loading={save.isPending}
            onPress={submit}
          />
        </ActionBar>
      }
    >
      <Stack>
        <FormCard>
          <FormRow label={words.name}>
            <RowInput
              aria-label={words.name}
              placeholder={words.namePh}
              value={text.title}
              onChangeText={(typed) => set({ title: typed })}
              maxLength={120}
            />
          </FormRow>
          <FormRow label={words.when}>
            <ToolChips
              variant="radio"
              options={[
                { key: 'now', label: words.now },
                { key: 'later', label: words.later },
              ]}
              isOn={(key) => (key === 'later') === text.later}
              onPick={(key) => set({ later: key === 'later' })}
            />
          </FormRow>
          {text.later ? (
            <FormRow label={scheduleFor} error={isLate ? words.needTime : null}>
              <DateTimeField
                bare
                label={scheduleFor}
                value={text.start}
                onChange={(picked) => {
                  // The error belonged to the old time. The new one is judged at the next press.
                  setLate(false);
                  set({ start: picked });
                }}
                minimumDate={today}
              />
            </FormRow>
          ) : null}
        </FormCard>
        <FormCard>
          <PickRow
            label={words.who}
            value={text.groupId}
            hint={text.groupId ? formsEvents.whoGroup : formsEvents.whoAll}
            options={[
              { key: NONE, label: words.everyone },
              ...groups.map(({ id, name }) => ({ key: id, label: name })),
            ]}
            onPick={(picked) => set({ groupId: picked })}
          />
          {switchRow(
            words.tips,
            text.tipsEnabled,
            text.tipsEnabled ? formsEvents.tipsHint : words.noTips,
            (tipsEnabled) => set({ tipsEnabled }),
          )}
          {switchRow(
            formsEvents.tellMembers,
            text.notifyMembers,
            text.notifyMembers ? formsEvents.tellMembersHint : formsEvents.tellMembersOff,
            (notifyMembers) => set({ notifyMembers }),
          )}
        </FormCard>
        {products.length || courses.length ? (
          <FormCard>
            <MoreOptions title={forms.moreOptions}>
              {products.length ? (
                <PickRow
                  label={words.product}
                  value={text.pinnedProductId}
                  options={[
                    { key: NONE, label: words.noProduct },
                    ...products
                      .filter(({ status }) => status === 'active')
                      .map(({ id, name }) => ({ key: id, label: name })),
                  ]}
                  onPick={(pinnedProductId) => set({ pinnedProductId })}
                />
              ) : null}
              {courses.length ? (
                <PickRow
                  label={words.saveTo}
                  value={text.courseId}
                  options={[
                    { key: NONE, label: words.noCourse },
                    ...courses.map(({ id, title: label }) => ({ key: id, label })),
                  ]}
                  onPick={(courseId) => set({ courseId, moduleId: NONE })}
                />
              ) : null}
              {modules.length ? (
                <PickRow
                  label={words.module}
                  value={module?.id}
                  options={modules.map(({ id, title: label }) => ({ key: id, label }))}
                  onPick={(moduleId) => set({ moduleId })}
                />
              ) : null}
            </MoreOptions>
          </FormCard>
        ) : null}
      </Stack>
    </ManagePage>
  );
}
