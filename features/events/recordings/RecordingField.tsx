/*
 * Lets the team set, change or remove the link of a recording. Typing fills a draft, and the save
 * button appears only while the draft differs from the saved value. After a save the given queries
 * are read again, then the draft is dropped and the field shows the saved value once more.
 */
import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { errorText } from '@/core/api/errorText';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { isWebLink, normalizeLink } from '@/kit/richText/webLinks';

interface RecordingFieldProps {
  communityId: string;
  eventId: string;
  value?: string | null;
  /**
   * The queries that feed `value` belong in here; otherwise the field would fall back to the old
   * link after a save.
   */
  invalidate: readonly QueryKey[];
}

/** Where the team sets the link of a recording, or takes it away. */
export function RecordingField({ communityId, eventId, value, invalidate }: RecordingFieldProps) {
  const strings = useStrings();
  const { state } = strings.community.events;
  const client = useQueryClient();
  // Null means untouched, while an empty text means that the link was cleared on purpose.
  const [edit, setEdit] = useState<string | null>(null);
  const text = edit ?? value ?? '';
  const link = text.trim();
  // An empty field is valid because it removes the recording: it is sent as null.
  const valid = link === '' || isWebLink(link);
  // Spaces around the link are no change, so "abc " over a saved "abc" brings up no button.
  const changed = edit !== null && link !== (value ?? '');
  const save = useMutation({
    mutationFn: (sent: string) =>
      answerOf(
        api.PUT('/v1/communities/{communityId}/events/{eventId}/recording', {
          params: { path: { communityId, eventId } },
          body: { recordingUrl: normalizeLink(sent.trim()) || null },
        }),
      ),
    // The reading is awaited before the draft goes, or the old link would show for a moment.
    onSuccess: async (_, sent) => {
      await Promise.all(invalidate.map((queryKey) => client.invalidateQueries({ queryKey })));
      // What was typed while it saved stays.
      setEdit((typed) => (typed === sent ? null : typed));
    },
  });
  const failure = save.error && errorText(save.error, strings);
  return (
    <FormCard>
      <FormRow
        label={state.recordingLabel}
        error={failure ?? (valid ? null : state.needRecordingLink)}
        hint={save.isSuccess && !changed ? state.recordingSaved : state.recordingHint}
        trailing={
          changed ? (
            <Button
              variant="mini"
              title={state.saveRecording}
              loading={save.isPending}
              whyNot={!valid && state.needRecordingLink}
              onPress={() => save.mutate(text)}
            />
          ) : null
        }
      >
        <RowInput
          label={state.recordingLabel}
          placeholder={state.recordingPlaceholder}
          autoCapitalize="none"
          keyboardType="url"
          maxLength={500}
          value={text}
          onChangeText={setEdit}
        />
      </FormRow>
    </FormCard>
  );
}
