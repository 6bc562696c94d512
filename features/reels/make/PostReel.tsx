/*
 * Gathers the words, cover, audience, time and a pinned product or course for a film, and saves it
 * as a posted reel, a scheduled one or a draft. Typed values live in one state object; text is
 * derived from it and feeds the form, the checks and the request body. Both footer buttons and the
 * leave guard end in the same save mutation, which goes through once with ways to create a reel,
 * recognise it and change it. After success the page leaves for the reels list, unless the guard
 * asked for the save.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Reel } from '@/contract/reels';
import { platformTime } from '@/core/clock/platformTime';
import { useStrings } from '@/core/locale/useStrings';
import { teamCoursesQuery } from '@/core/queries/courses';
import { groupsQuery } from '@/core/queries/groups';
import { manageProductsQuery } from '@/core/queries/market';
import { creatorReelsQuery } from '@/core/queries/reels';
import { says } from '@/core/writes/says';
import { useMutation } from '@/core/writes/useMutation';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { createOnce } from '@/features/selling/createOnce';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure, showDraftSaved } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { ToolChips } from '@/kit/choices/ToolChips';
import { fieldToDate } from '@/kit/dates/fieldDate';
import { showToast } from '@/kit/dialogs/showToast';
import { DateTimeField } from '@/kit/fields/DateTimeField';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { MoreOptions } from '@/kit/forms/MoreOptions';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { Img } from '@/kit/pictures/Img';
import { PickRow } from '@/kit/rows/PickRow';
import { AssetVideo } from '@/media/show/AssetVideo';
import { useAvatarPicker } from '@/media/uploads/useAvatarPicker';
import { useRouterHere } from '@/shell/useRouterHere';

import { changeTo, reelBody, reelCta, type ReelText } from './reelBody';
import { aiCaptions, changeReel, postReel, showReel } from './reelCalls';
import { useUnposted } from './unposted';

interface PostReelProps {
  communityId: string;
  /** The film. */
  assetId: string;
  /** The community's AI can write captions. */
  autoCc: boolean;
  /** A time to post it, as the text of a date field. */
  at?: string;
}

const AUDIENCES = ['everyone', 'members', 'group'] as const;

/** The last step to a reel: its words, whom it is for, and when it goes out. */
export function PostReel({ communityId, assetId, autoCc, at }: PostReelProps) {
  const router = useRouterHere();
  const client = useQueryClient();
  const strings = useStrings();
  const { reelPost: words, forms, newPost } = strings;
  // Taken once on mount, so the date field's minimum does not shift from render to render.
  const [today] = useState(() => new Date());
  // Passing at starts the form on 'later' with that time filled in; without it the form starts on
  // 'now' with an empty date.
  const [typed, setTyped] = useState<ReelText & { captions: boolean; later: boolean; start: string }>({
    caption: '',
    audience: 'everyone',
    groupId: '',
    productId: '',
    courseId: '',
    tell: true,
    paid: false,
    captions: autoCc,
    later: Boolean(at),
    start: at ?? '',
  });
  // Merges into the latest state rather than the one from this render, so two changes in quick
  // succession both survive.
  const set = (change: Partial<typeof typed>) => setTyped((now) => ({ ...now, ...change }));
  // The key carries the asset id, so words typed for one film are kept apart from those for
  // another.
  useKeptForm(`reel-words.${assetId}`, typed, setTyped);
  useUnposted(communityId, assetId);
  const cover = useAvatarPicker(null, { aspect: [9, 16], purpose: 'cover', name: 'reel.jpg' });
  // Kept in state so that one instance serves the saves of this page. Its reader sets staleTime to
  // 0, which makes fetchQuery fetch again instead of handing back a cached list that could lack a
  // reel just created.
  const [once] = useState(() =>
    createOnce<Reel>(
      async () => (await client.fetchQuery({ ...creatorReelsQuery(communityId), staleTime: 0 })).reels,
    ),
  );

  const groups = (useQuery(groupsQuery(communityId)).data ?? []).filter(({ archivedAt }) => !archivedAt);
  // What is for one group alone goes to no other by default.
  const only = groups.length === 1 ? groups[0]!.id : '';
  // The lone group is filled in here and not in typed. With one group g1 and nothing picked,
  // groupId is 'g1'; with two groups it stays '' until one is picked.
  const text = { ...typed, groupId: typed.groupId || only };
  // Either falsy or the text that explains the missing group, so the same value blocks the
  // buttons, serves as the picker's hint and withholds the draft offer.
  const noGroup = text.audience === 'group' && !text.groupId && newPost.pickGroup;
  const products = (useQuery(manageProductsQuery(communityId)).data?.products ?? []).filter(
    ({ status }) => status === 'active',
  );
  const courses = (useQuery(teamCoursesQuery(communityId)).data ?? []).filter(
    ({ status }) => status === 'published',
  );
  // A date chosen before switching back to 'now' stays in the form but is left out here, so it
  // cannot schedule the reel.
  const start = text.later ? fieldToDate(text.start, 'datetime') : null;
  const [isLate, setLate] = useState(false);

  const save = useMutation({
    mutationFn: ({ isDraft }: { isDraft: boolean; stays?: true }) => {
      const cta = reelCta(text, { products, courses }, strings);
      const body = reelBody(text, { assetId, coverAssetId: cover.key, cta, isDraft, start });
      return once({
        create: () => postReel(communityId, body),
        // The null caption is spread first, so it counts just for a reel without a caption key of
        // its own. Caption and cta are compared, not the other fields of the body.
        isIt: (reel) => says({ caption: null, ...reel }, { caption: body.caption, cta: body.cta }),
        change: (reel) => changeReel(reel, changeTo(body)),
      });
    },
    onSuccess(reel, { stays }) {
      showReel(client, reel);
      if (!stays) {
        // Release has to come before dismissTo, because the guard is set to unsaved from the start
        // and this leave is intended. The guard is declared further down, which works because this
        // callback runs after the render has finished.
        guard.release();
        router.dismissTo({ pathname: '/(app)/community/[id]/reels', params: { id: communityId } });
      }
      if (reel.status === 'draft') showDraftSaved(forms);
      else
        showToast(reel.status === 'scheduled' ? words.planned : words.posted, {
          icon: 'check',
          tone: 'done',
        });
      // Runs for drafts as well, once the reel is saved, and nothing waits for it. A failure gives
      // a notice and leaves the saved reel as it is.
      if (text.captions)
        aiCaptions(reel, 'bold_pop').then(
          (next) => showReel(client, next),
          () => showToast(words.noCaptions, { icon: 'info' }),
        );
    },
    onError: (error) => reportSaveFailure(error, forms),
  });
  // unsaved holds even before a word is typed. With stays set the save does not navigate, which
  // leaves the way out to the guard, and mutateAsync returns a promise for it.
  const guard = useLeaveGuard([typed, cover.key], {
    unsaved: true,
    // A cover that is still on its way would be missing, and what is being posted is no draft.
    onSaveDraft:
      noGroup || cover.busy || save.isPending
        ? undefined
        : () => save.mutateAsync({ isDraft: true, stays: true }),
  });
  function submit(isDraft: boolean) {
    // The clock is read at the press, since a time that was ahead when picked may have passed.
    // With a start of 12:00, a press at 12:00 sharp is late and one at 11:59 goes through. Drafts
    // skip the test, so they can keep a time that is over.
    const late = !isDraft && start !== null && start.getTime() <= platformTime();
    setLate(late);
    if (!late) save.mutate({ isDraft });
  }
  // Both buttons are disabled during a save or while the cover is busy, but the spinner shows on
  // the one whose isDraft was sent, as told by the mutation's variables.
  const button = (isDraft: boolean) => ({
    loading: save.isPending && save.variables.isDraft === isDraft,
    disabled: save.isPending || cover.busy,
    onPress: () => submit(isDraft),
  });
  const switchRow = (label: string, hint: string, value: boolean, onChange: (on: boolean) => void) => (
    <SwitchFormRow label={label} hint={hint} on={value} onToggle={onChange} />
  );
  const none = { key: '', label: words.none };
  // Product and course exclude each other: picking one clears the other. The none option has the
  // key '', the same as the initial value, so picking it undoes a choice. Posting for later needs
  // a readable time, whereas a draft can be saved without one.
  return (
    <ManagePage
      communityId={communityId}
      title={words.title}
      purpose={words.purpose}
      footer={
        <ActionBar>
          <ButtonRow>
            <Button variant="secondary" title={forms.saveDraft} whyNot={noGroup} {...button(true)} />
            <Button
              send
              title={text.later ? words.schedule : words.post}
              whyNot={noGroup || (text.later && !start && words.needTime)}
              {...button(false)}
            />
          </ButtonRow>
        </ActionBar>
      }
    >
      <Stack>
        <View style={styles.film}>
          <AssetVideo assetId={assetId} width={9} height={16} fit={{ maxWidth: 180, maxHeight: 320 }} />
        </View>
        <FormCard>
          <FormRow label={words.caption}>
            <RowInput
              multiline
              aria-label={words.caption}
              placeholder={words.captionPh}
              value={text.caption}
              onChangeText={(caption) => set({ caption })}
              maxLength={2000}
            />
          </FormRow>
          <FormRow
            optional
            label={words.cover}
            error={cover.error}
            trailing={
              <View style={styles.cover}>
                {cover.localUri ? <Img uri={cover.localUri} h={56} style={styles.thumb} /> : null}
                <Button
                  variant="mini"
                  title={cover.localUri ? words.removeCover : words.addCover}
                  loading={cover.busy}
                  onPress={() => (cover.localUri ? cover.clear() : void cover.pick())}
                />
              </View>
            }
          />
          {autoCc
            ? switchRow(words.autoCc, words.autoCcHint, text.captions, (captions) => set({ captions }))
            : null}
        </FormCard>
        <FormCard>
          <FormRow label={words.audience} hint={words.audienceHint[text.audience]}>
            <ToolChips
              variant="radio"
              options={AUDIENCES.map((key) => ({ key, label: words.audiences[key] }))}
              isOn={(key) => key === text.audience}
              onPick={(audience) => set({ audience })}
            />
          </FormRow>
          {text.audience === 'group' ? (
            <PickRow
              label={words.group}
              value={text.groupId}
              hint={noGroup || undefined}
              options={groups.map(({ id, name }) => ({ key: id, label: name }))}
              onPick={(groupId) => set({ groupId })}
            />
          ) : null}
          <FormRow label={words.when} error={isLate ? words.needTime : null}>
            <ToolChips
              variant="radio"
              options={(['now', 'later'] as const).map((key) => ({ key, label: words[key] }))}
              isOn={(key) => (key === 'later') === text.later}
              onPick={(key) => set({ later: key === 'later' })}
            />
            {text.later ? (
              <DateTimeField
                bare
                label={words.when}
                value={text.start}
                onChange={(picked) => {
                  // A new time clears the late error, which would otherwise stay until the next
                  // submit.
                  setLate(false);
                  set({ start: picked });
                }}
                minimumDate={today}
              />
            ) : null}
          </FormRow>
          {switchRow(words.tell, words.tellHint, text.tell, (tell) => set({ tell }))}
        </FormCard>
        <FormCard>
          <MoreOptions title={forms.moreOptions}>
            {products.length ? (
              <PickRow
                label={words.pin}
                value={text.productId}
                options={[none, ...products.map(({ id, name }) => ({ key: id, label: name }))]}
                onPick={(productId) => set({ productId, courseId: '' })}
              />
            ) : null}
            {courses.length ? (
              <PickRow
                label={words.course}
                value={text.courseId}
                options={[none, ...courses.map(({ id, title }) => ({ key: id, label: title }))]}
                onPick={(courseId) => set({ courseId, productId: '' })}
              />
            ) : null}
            {switchRow(words.paid, words.paidHint, text.paid, (paid) => set({ paid }))}
          </MoreOptions>
        </FormCard>
      </Stack>
    </ManagePage>
  );
}

const styles = StyleSheet.create({
  film: { alignItems: 'center' },
  cover: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  thumb: { width: 32, height: 56, borderRadius: 6 },
});
