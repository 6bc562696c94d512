/*
 * Picks the inputs that belong to the kind of post being written. Four kinds have a component of
 * their own, while a fix and a photo are short enough to be drawn here. All of them edit the same
 * form through the same change, so a kind decides what is shown, not where it is kept.
 */
import { useStrings } from '@/core/locale/useStrings';
import type { Attachments } from '@/features/chat/attach/useAttachments';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';

import { ActivityFields } from './ActivityFields';
import { type ComposeKind, type FieldsProps, textField } from './composeForm';
import { ItineraryFields } from './ItineraryFields';
import { PhotosRow } from './PhotosRow';
import { RecipeFields } from './RecipeFields';
import { ReviewFields } from './ReviewFields';

/**
 * kind and files are taken out first, so that props holds just the form and change that textField
 * and the field components need.
 */
export function KindFields({
  kind,
  files,
  ...props
}: FieldsProps & { kind: ComposeKind; files: Attachments }) {
  const { compose, nicheB } = useStrings();
  const { p25 } = nicheB;
  switch (kind) {
    // The photos go in as a finished element, which lets RecipeFields place them without handling
    // the attachments.
    case 'recipe':
      return (
        <RecipeFields {...props} photos={<PhotosRow files={files} onAdd={() => void files.pickMedia()} />} />
      );
    case 'itinerary':
      return <ItineraryFields {...props} />;
    case 'activity':
      return <ActivityFields {...props} />;
    case 'review':
      return <ReviewFields {...props} />;
    // A fix borrows two shared texts: its prompt is in steps and its reason in caption, where
    // payloadOf reads them.
    case 'fix':
      return (
        <FormCard>
          <FormRow label={p25.fixPrompt}>
            <FieldInput
              {...textField(props, 'steps')}
              multiline
              grow
              maxLength={2000}
              placeholder={p25.fixPromptPh}
            />
          </FormRow>
          <FormRow label={p25.whyItWorks} hint={p25.whyHint}>
            <FieldInput {...textField(props, 'caption')} multiline grow maxLength={500} />
          </FormRow>
        </FormCard>
      );
    default:
      return (
        <FormCard>
          <PhotosRow files={files} onAdd={() => void files.pickAll({ photos: true })} />
          <FormRow optional label={compose.caption}>
            <FieldInput
              {...textField(props, 'caption')}
              multiline
              grow
              maxLength={500}
              placeholder={compose.captionPh}
            />
          </FormRow>
        </FormCard>
      );
  }
}
