/*
 * Collects everything about a new course in one form and saves it as a draft or on the way to the
 * editor. The cards write partial changes through `set`, and both buttons run the same mutation,
 * told apart by its `toList` flag. The saver is shared by all saves of this screen: the first
 * creates the course and later ones change it. A kept copy of the form is tied to the community
 * until the course exists, and the leave guard can save a draft too.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { useHoldsPrice } from '@/features/selling/sellGate';
import { ManagePage } from '@/features/studio/ManagePage';
import { WriteWithAiNote } from '@/features/studio/details/WriteWithAi';
import { reportSaveFailure, showDraftSaved } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { FormCard } from '@/kit/fields/FormCard';
import { SwitchRow } from '@/kit/forms/SwitchRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { toHref } from '@/shell/toHref';

import { courseHref } from '../courseHref';
import { showSavedCourse } from '../editor/useCourseEditor';
import { PicksRow, ProtectionRows, TextRows } from '../settings/courseFields';
import { useCommunityChoices } from '../settings/useCommunityChoices';
import { AccessCard } from './AccessCard';
import { CoverRow } from './CoverRow';
import { createCourseSaver, type NewCourseSaveResult } from './createCourseSaver';
import { blankCourseForm, type NewCourseForm } from './newCourseForm';

export function NewCourseView({ communityId }: { communityId: string }) {
  const router = useRouter();
  const client = useQueryClient();
  const { authoring, courseForm: words, forms } = useStrings();
  const [form, setForm] = useState(() => blankCourseForm(communityId));
  // Merges into the newest state, not the form of one render, so a cover upload that ends late
  // doesn't overwrite what was typed meanwhile.
  const set = (change: Partial<NewCourseForm>) => setForm((now) => ({ ...now, ...change }));
  const [uploading, setUploading] = useState(false);
  // The lazy initialiser keeps one saver for the life of the screen. It remembers the course id in
  // its closure, so building it anew on a render would make the next save try to create again.
  const [saveCourse] = useState(() => createCourseSaver(communityId));
  const holdsPrice = useHoldsPrice(communityId);
  const communities = useCommunityChoices(communityId);
  const [isMade, setMade] = useState(false);
  // After the first successful save the key becomes undefined, as the course itself now holds the
  // content. On restoring, `uri` is rebuilt from the asset id instead of reusing the kept address
  // of the picked file.
  useKeptForm(isMade ? undefined : `course.${communityId}`, form, (kept) =>
    set({ ...kept, uri: publicAssetUrl(kept.coverAssetId) }),
  );
  const save = useMutation({
    mutationFn: (toList: boolean) => saveCourse(form, holdsPrice, toList),
    // Runs for each successful save, including the one started by the leave guard, which doesn't
    // go through `goOn`.
    onSuccess({ course }) {
      setMade(true);
      showSavedCourse(client, communityId, course);
    },
    onError: (error) => reportSaveFailure(error, forms),
  });

  // Either the reason why nothing can be saved, or false. A running upload comes before a missing
  // title.
  const cannotSave = uploading ? words.coverUploading : !form.title.trim() && forms.needName;
  // These gaps stop only the Next button; a draft may have them. The price check is in paise, so
  // 50 is refused and 100, one rupee, passes.
  const unfinished =
    (form.access === 'paid' && form.pricePaise < 100 && words.needPrice) ||
    (form.access === 'included' && form.planProductIds.length === 0 && words.needPlan) ||
    (form.expiry === 'date' && !form.expiryDate && words.needLastDay);
  const guard = useLeaveGuard(form, {
    onSaveDraft: cannotSave || save.isPending ? undefined : () => save.mutateAsync(false),
  });

  // A draft save stays on the screen and makes the saved form the guard's new baseline. `form` is
  // the one from the render where the button was pressed, so later typing is not part of it. Going
  // on releases the guard before the route is replaced, so that the guard doesn't stand in the
  // way.
  function goOn({ course, toList, held }: NewCourseSaveResult) {
    const openList = () => router.replace(toHref(`/community/${communityId}/courses/manage`));
    showDraftSaved(forms, toList ? undefined : openList, held);
    if (!toList) return guard.rebase(form);
    guard.release();
    router.replace(courseHref(communityId, course.id, '/edit'));
  }
  // `save.variables` holds the flag of the running save, so only the pressed button shows loading,
  // while a press on either one is ignored until it ends.
  const saving = (toList: boolean) => ({
    loading: save.isPending && save.variables === toList,
    onPress: () => save.isPending || save.mutate(toList, { onSuccess: goOn }),
  });
  const bar = (
    <ActionBar>
      <ButtonRow>
        <Button variant="secondary" title={forms.saveDraft} whyNot={cannotSave} {...saving(false)} />
        <Button title={words.next} whyNot={cannotSave || unfinished} {...saving(true)} />
      </ButtonRow>
    </ActionBar>
  );
  return (
    <ManagePage title={words.newTitle} communityId={communityId} purpose={words.newPurpose} footer={bar}>
      <Stack>
        <FormCard>
          <TextRows communityId={communityId} form={form} set={set} />
          <CoverRow uri={form.uri} busy={uploading} onBusy={setUploading} onUploaded={set} />
        </FormCard>
        <WriteWithAiNote />
        <AccessCard communityId={communityId} form={form} set={set} holdsPrice={holdsPrice} />
        <FormCard>
          <SwitchRow
            title={words.certificate}
            meta={words.certificateLine}
            on={form.certificateEnabled}
            onChange={(certificateEnabled) => set({ certificateEnabled })}
          />
          {communities.length > 1 ? (
            <PicksRow
              label={authoring.communities}
              options={communities}
              value={form.communityIds}
              onChange={(communityIds) => set({ communityIds })}
            />
          ) : null}
        </FormCard>
        <ProtectionRows
          form={{ ...form, pdf: form.allowPdfDownload }}
          set={({ pdf, ...change }) => set({ ...change, allowPdfDownload: pdf ?? form.allowPdfDownload })}
        />
      </Stack>
    </ManagePage>
  );
}
