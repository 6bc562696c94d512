/*
 * Lets an organiser set the meeting link of an event and, if it is published, choose whether
 * ticket holders are told. The typed text passes through linkUrl on each render, and the result
 * serves both the check on the button and the request. A successful save updates the cached event
 * and closes the sheet; a failed one leaves it open with the reason.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { Event } from '@/contract/event';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { saveErrorText } from '@/features/studio/saveNotes';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { Toggle } from '@/kit/choices/Toggle';
import { showToast } from '@/kit/dialogs/showToast';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { Stack } from '@/kit/page/Stack';
import { isWebLink } from '@/kit/richText/webLinks';
import { Sheet } from '@/kit/sheet/Sheet';

import { changeEvent } from '../eventCalls';
import { showSavedEvent } from '../showSavedEvent';
import { linkUrl } from './linkUrl';

export function MeetingLinkSheet({ event, onClose }: { event: Event; onClose: () => void }) {
  const client = useQueryClient();
  const { forms, notifyMe, eventTools } = useStrings();
  const words = eventTools.meeting;
  // Seeded once, at mounting. A later change to the event does not overwrite what is being typed.
  const [typed, setTyped] = useState(event.meetingUrl ?? '');
  // Telling the holders is on unless switched off, though it has an effect only for a published
  // event.
  const [tells, setTells] = useState(true);
  const isOut = event.status === 'published';
  const meetingUrl = linkUrl(typed);
  const save = useMutation({
    // Spreading false adds no key, so tellHolders is either true or left out of the patch, never
    // sent as false.
    mutationFn: () =>
      changeEvent(event.communityId, event.id, { meetingUrl, ...(tells && isOut && { tellHolders: true }) }),
    networkMode: 'always',
    // The saved event goes into the cache before the sheet closes, so the page beneath is not left
    // with the old link.
    onSuccess(saved) {
      showSavedEvent(client, saved);
      showToast(words.saved, { icon: 'check' });
      onClose();
    },
  });
  // The button's reason has three outcomes: false for a web link, one text for something typed
  // that is no link, and another for an empty field.
  return (
    <Sheet
      open
      onClose={onClose}
      title={words.meetingTitle}
      subtitle={words.meetingSub(event.title)}
      footer={
        <Button
          title={words.saveLink}
          loading={save.isPending}
          whyNot={!isWebLink(meetingUrl) && (meetingUrl.trim() ? forms.notALink : forms.meetingNeeded)}
          onPress={() => save.mutate()}
        />
      }
    >
      <Stack>
        <FormCard>
          <FormRow focus label={words.linkLabel} hint={words.linkHelp}>
            <FieldInput
              aria-label={words.linkLabel}
              placeholder={words.linkPh}
              autoCapitalize="none"
              autoCorrect={false}
              keyboardType="url"
              value={typed}
              onChangeText={setTyped}
            />
          </FormRow>
          {isOut ? (
            <FormRow
              label={notifyMe.tellHolders}
              value={notifyMe.tellHoldersSwitch}
              trailing={
                <Toggle accessibilityLabel={notifyMe.tellHolders} value={tells} onValueChange={setTells} />
              }
            />
          ) : null}
        </FormCard>
        <Note kitIcon="eye" text={words.linkNote} />
        {save.error ? <Note tone="red" kitIcon="alert" text={saveErrorText(save.error, forms)} /> : null}
      </Stack>
    </Sheet>
  );
}
