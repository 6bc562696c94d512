/*
 * Lets a member pick one photo, tap it to place tags, describe each tagged piece and post the
 * result as a look. The tags live in one list, and selected is the index that ties TagPhoto, which
 * marks and adds tags, to TagEditor, which changes the fields of that one. The photo comes from
 * the attachments hook, and NoPhoto stands in its place until an upload is done. whyNot holds the
 * post button back until the form is complete, then send turns the drafts into the payload.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { LookPayload } from '@/contract/structuredPosts';
import { useStrings } from '@/core/locale/useStrings';
import { bookingTypesQuery } from '@/core/queries/bookings';
import { type Attachments, useAttachments } from '@/features/chat/attach/useAttachments';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { PickChips } from '@/kit/forms/PickChips';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { isWebLink } from '@/kit/richText/webLinks';
import { EmptyState } from '@/kit/states/EmptyState';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { gap } from '@/kit/theme/sizes';

import { PostGroupField } from '../posts/PostGroupField';
import { usePostAndShow } from '../posts/usePostAndShow';
import { usePostGroup } from '../posts/usePostGroup';
import { type LookTagDraft, lookTagOf, MOST_TAGS, newTag } from './lookDraft';
import type { Point } from './photoFrame';
import { TagEditor } from './TagEditor';
import { TagPhoto } from './TagPhoto';

/**
 * The chip for no booking type needs a key of its own; send leaves the field out when this one is
 * chosen.
 */
const NONE = 'none';

/** A photo, and a numbered tag on each thing that is worn in it. */
export function LookCompose({ communityId, groupId }: { communityId: string; groupId?: string }) {
  const words = useStrings().lookForm;
  const choice = usePostGroup(communityId, groupId);
  const sending = usePostAndShow(communityId, choice);
  const files = useAttachments('message', communityId);
  // Archived booking types are not offered. While the query has no data the list is empty and the
  // whole row is hidden.
  const calls =
    useQuery(bookingTypesQuery(communityId)).data?.types.filter(({ archived }) => !archived) ?? [];
  // The order counts: a piece's number in the editor and in the messages of whyNot is its index
  // plus one.
  const [tags, setTags] = useState<readonly LookTagDraft[]>([]);
  const [selected, setSelected] = useState(0);
  const [title, setTitle] = useState('');
  const [series, setSeries] = useState('');
  const [call, setCall] = useState(NONE);
  const [photo] = files.done;
  // Undefined while there are no tags, and then no editor is shown.
  const tag = tags[selected];
  const guard = useLeaveGuard({ tags, title, series, call, photo });
  // Its links are copied in other apps.
  const typed = { tags, title, series, call, photos: files.done, wanted: choice.wanted ?? null };
  // Each field of typed is put back here by its own setter, so a new field has to be added in both
  // places. The selected index is not kept.
  useKeptForm(`look.${groupId ?? communityId}`, typed, (kept) => {
    setTags(kept.tags);
    setTitle(kept.title);
    setSeries(kept.series);
    setCall(kept.call);
    files.restore(kept.photos);
    choice.pick(kept.wanted);
  });

  function addTag(point: Point) {
    if (tags.length >= MOST_TAGS) return;
    setTags([...tags, newTag(point)]);
    // Here tags is still the list before the addition, so its length is the new tag's index: with
    // three tags the fourth gets index 3, and its editor opens at once.
    setSelected(tags.length);
  }
  function removeTag() {
    // Compares by identity, so two tags with the same words are not removed together.
    setTags(tags.filter((each) => each !== tag));
    // Moves to the tag before: removing index 2 of three selects 1. Removing index 0 stays at 0,
    // where the next tag has moved up.
    setSelected(Math.max(0, selected - 1));
  }
  function changePhoto() {
    // The finished photo has to go first, for the form uses the first one in files.done. The tags
    // are not touched and show again on the new photo.
    files.reset();
    void files.pickPhotos(1);
  }
  // Gives one reason at a time, in the order photo, names, links, title, and last whatever the
  // sending hook objects to.
  function whyNot() {
    const unnamed = tags.findIndex(({ product }) => !product.trim());
    // A link may be left empty; just one that has been typed and is not a web link counts.
    const astray = tags.findIndex(({ url }) => url.trim() && !isWebLink(url));
    if (!photo) return words.needsPhoto;
    if (unnamed >= 0) return words.needsName(unnamed + 1);
    if (astray >= 0) return words.badLink(astray + 1);
    return title.trim() ? sending.whyNot : words.needsTitle;
  }
  function send() {
    if (!photo) return;
    const { assetId, width, height } = photo;
    // The title and series are trimmed, and a series of blanks is left out altogether, as is the
    // booking type when none is chosen.
    const post: LookPayload = {
      type: 'look',
      title: title.trim(),
      imageAssetId: assetId,
      tags: tags.map(lookTagOf),
      ...(call !== NONE && { stylistBookingTypeId: call }),
      ...(series.trim() && { series: series.trim() }),
    };
    // The attachment has the same assetId as imageAssetId: LookCard finds the photo's width and
    // height by that match.
    sending.post(
      { post, attachments: [{ kind: 'image', assetId, width, height }] },
      words.posted,
      guard.release,
    );
  }

  return (
    <ManagePage
      title={words.title}
      purpose={words.purpose}
      communityId={communityId}
      footer={
        <ActionBar>
          <Button title={words.post} loading={sending.busy} whyNot={whyNot()} onPress={send} />
        </ActionBar>
      }
    >
      <View style={styles.blocks}>
        {photo ? (
          <FormCard style={styles.blocks}>
            <Text tone="meta" style={typeStyle('micro')}>
              {words.tapToTag}
            </Text>
            <TagPhoto {...{ photo, tags, selected }} onSelect={setSelected} onAdd={addTag} />
            <View style={styles.under}>
              <Button
                variant="mini"
                full={false}
                kitIcon="image"
                title={words.changePhoto}
                onPress={changePhoto}
              />
              <Text variant="m">{words.countOfMax(tags.length, MOST_TAGS)}</Text>
            </View>
          </FormCard>
        ) : (
          <NoPhoto files={files} />
        )}
        {photo && tag ? (
          <TagEditor
            key={selected}
            {...{ communityId, tag }}
            number={selected + 1}
            onChange={(fields) =>
              setTags((all) => all.map((each, at) => (at === selected ? { ...each, ...fields } : each)))
            }
            onRemove={removeTag}
          />
        ) : null}
        <FormCard>
          <FormRow label={words.lookTitle}>
            <FieldInput
              maxLength={120}
              placeholder={words.lookTitlePh}
              value={title}
              onChangeText={setTitle}
            />
          </FormRow>
          <FormRow optional label={words.series}>
            <FieldInput maxLength={40} placeholder={words.seriesPh} value={series} onChangeText={setSeries} />
          </FormRow>
          {calls.length ? (
            <FormRow label={words.stylist}>
              <PickChips
                options={[
                  { key: NONE, label: words.none },
                  ...calls.map((type) => ({ key: type.id, label: type.title })),
                ]}
                value={call}
                onChange={setCall}
              />
            </FormRow>
          ) : null}
        </FormCard>
        <PostGroupField choice={choice} />
      </View>
    </ManagePage>
  );
}

/** The photo is to be picked, on its way, or did not get through. */
function NoPhoto({ files }: { files: Attachments }) {
  const { lookForm: words, forms } = useStrings();
  const [upload] = files.pending;
  const pick = () => {
    // A failed upload would otherwise stay first in pending and be shown again in place of the new
    // choice.
    if (upload) files.dismiss(upload.key);
    void files.pickPhotos(1);
  };
  // Has to come before the checks below: once nothing is busy, an upload that is still pending is
  // taken for a failed one. Without a percentage yet, it shows 0.
  if (files.busy) return <EmptyState kitIcon="upload" title={words.uploading(upload?.pct ?? 0)} />;
  if (!upload)
    return <EmptyState kitIcon="image" title={words.noPhoto} action={words.addPhoto} onAction={pick} />;
  return (
    <EmptyState
      kitIcon="alert"
      tone="danger"
      title={words.uploadFailed}
      action={forms.tryAgain}
      onAction={() => void files.retry(upload.key)}
      secondary={words.changePhoto}
      onSecondary={pick}
    />
  );
}

const styles = StyleSheet.create({
  blocks: { gap: gap.block },
  under: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
