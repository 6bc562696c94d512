/*
 * Lays out the page on which a structured post is written, for each of the kinds. useCompose holds
 * the form, group choice, files, drafts and submit, and this page only hands them to the parts
 * that show or change them. Photo posts get a shorter page, without the draft button and the paid
 * partnership switch.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useChatMe } from '@/features/posts/writing/useChatMe';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Note } from '@/kit/cards/Note';
import { FormCard } from '@/kit/fields/FormCard';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { DraftsList } from '@/kit/forms/DraftsList';
import { goBack } from '@/shell/goBack';

import { PostGroupField } from '../PostGroupField';
import { KindFields } from './KindFields';
import { type ComposeTarget, useCompose } from './useCompose';

export function StructuredCompose(target: ComposeTarget) {
  const { communityId, kind, forMessageId } = target;
  const router = useRouter();
  const { compose, forms, growth } = useStrings();
  const { isStaff, communityName } = useChatMe(communityId);
  // Gets the whole target, while the page itself needs just three of its fields.
  const writing = useCompose(target);
  const { form, change, choice, files, drafts, busy, errorText } = writing;
  const isPhoto = kind === 'photo';
  // The group field is left out only when the post answers a message and its group is known. If
  // the group is missing, the field shows even then, so that one can be chosen.
  const { group } = choice;
  // Made once because both footers use it: alone for a photo, beside the draft button for the
  // rest.
  const postButton = (
    <Button send title={compose.post} loading={busy} whyNot={writing.whyNot} onPress={writing.submit} />
  );
  // The subtitle drops a missing name before joining, so no stray dot is left. Saving a draft
  // needs a change and waits while a post is being sent, and its spinner gives way to that of the
  // post button. The note that photos wait is for members who are not staff.
  return (
    <ManagePage
      title={compose.titles[kind]}
      subtitle={[group?.name, communityName].filter(Boolean).join(' · ')}
      onBack={() => goBack(router)}
      footer={
        <ActionBar>
          {isPhoto ? (
            postButton
          ) : (
            <ButtonRow>
              <Button
                variant="secondary"
                title={forms.saveDraft}
                disabled={!writing.changed || busy}
                loading={drafts.saving && !busy}
                onPress={writing.saveDraft}
              />
              {postButton}
            </ButtonRow>
          )}
        </ActionBar>
      }
    >
      <DraftsList
        drafts={drafts.drafts}
        openId={drafts.draftId}
        onOpen={writing.openDraft}
        onDelete={drafts.askToRemove}
      />
      <View style={{ gap: 12 }}>
        {forMessageId && group ? null : <PostGroupField choice={choice} />}
        <KindFields {...{ kind, form, change, files }} />
        {isPhoto ? null : (
          <FormCard>
            <SwitchFormRow
              label={growth.post.paidPartnership}
              hint={growth.brand.labelHint}
              on={form.paid}
              onToggle={(paid) => change({ paid })}
            />
          </FormCard>
        )}
        {isPhoto && !isStaff ? <Note tone="meta" kitIcon="clock" text={compose.photoWaits} /> : null}
        {errorText ? <Note tone="red" kitIcon="alert" text={errorText} /> : null}
      </View>
    </ManagePage>
  );
}
