import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { ChatAttachTray } from '@/features/chat/attach/ChatAttachTray';
import { useAttachments } from '@/features/chat/attach/useAttachments';
import { TakePlayer } from '@/features/chat/composer/TakePlayer';
import { messageBody } from '@/features/chat/feed/messageBody';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { Button } from '@/kit/buttons/Button';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { groupNamed } from '@/shell/niche/groupNamed';

import { ComposePage } from '../ComposePage';
import { TargetRow } from '../TargetRow';
import { useSendToGroup } from '../useSendToGroup';
import { useTarget } from '../useTarget';
import { whyFilesWait } from '../whyFilesWait';
import { useSpokenWord } from './useSpokenWord';
import { EMPTY_WORD, tomorrowAt8, wordBody, wordFaults, type WordForm } from './wordForm';

const MOST_LETTERS: Record<keyof WordForm, number> = {
  word: 40,
  say: 60,
  meaning: 160,
  hindi: 160,
  example: 240,
};

/** The word of the day: pinned in its channel now, or tomorrow morning. */
export function NewWord({ communityId }: { communityId: string }) {
  const { lightKinds, newPost } = useStrings();
  const words = lightKinds.wordPost;
  const target = useTarget(communityId, (groups) => groupNamed(groups, 'word'));
  const files = useAttachments('message', communityId);
  const spoken = useSpokenWord(files);
  const [form, setForm] = useState(EMPTY_WORD);
  const [pressed, setPressed] = useState<'now' | 'tomorrow' | null>(null);
  useKeptForm(`word-post.${communityId}`, { form, files: files.done, to: target.pickedId }, (kept) => {
    setForm(kept.form);
    files.restore(kept.files);
    if (kept.to && !target.pickedId) target.pick(kept.to);
  });
  const { send, isSending, error } = useSendToGroup({ communityId, target, form: [form, files.done] });
  const faults = wordFaults(form);

  function post(when: 'now' | 'tomorrow') {
    setPressed(when);
    if (Object.values(faults).includes(true)) return;
    send(
      messageBody({
        body: wordBody(form),
        attachments: files.done,
        silent: false,
        commentsEnabled: true,
        pinAfterSending: true,
        ...(when === 'tomorrow' && { scheduledAt: tomorrowAt8().toISOString() }),
      }),
    );
  }
  const button = (when: 'now' | 'tomorrow') => ({
    title: words[when],
    loading: isSending && pressed === when,
    disabled: isSending && pressed !== when,
    whyNot: spoken.isRecording ? words.stopFirst : whyFilesWait(files, newPost),
    onPress: () => post(when),
  });
  const field = (name: keyof WordForm, fault?: string | false) => (
    <FormRow label={words.labels[name]} optional={fault === undefined} error={pressed && fault}>
      <FieldInput
        value={form[name]}
        onChangeText={(text) => setForm({ ...form, [name]: text })}
        placeholder={words.placeholders[name]}
        maxLength={MOST_LETTERS[name]}
      />
    </FormRow>
  );
  const take = files.locals[files.done.find(({ kind }) => kind === 'audio')?.assetId ?? ''];
  const addPhoto = () => void files.pickPhotos(1);

  return (
    <ComposePage
      communityId={communityId}
      error={error}
      title={words.title}
      purpose={words.purpose}
      second={button('tomorrow')}
      send={button('now')}
    >
      <TargetRow target={target} />
      <FormCard>
        {field('word', faults.word && words.needWord)}
        {field('say')}
        {field('meaning', faults.meaning && words.needMeaning)}
        {field('hindi', faults.hindi && words.needHindi)}
        {field('example')}
        {take ? <TakePlayer uri={take.uri} /> : null}
        <ChatAttachTray large files={files} onAdd={addPhoto} />
        <View style={styles.adders}>
          {spoken.isThere ? null : (
            <Button
              variant="mini"
              miniTone={spoken.isRecording ? 'p' : 'soft'}
              full={false}
              kitIcon={spoken.isRecording ? 'pause' : 'mic'}
              title={spoken.isRecording ? words.stop : words.record}
              onPress={spoken.toggle}
            />
          )}
          <Button
            variant="mini"
            miniTone="soft"
            full={false}
            kitIcon="image"
            title={words.photo}
            onPress={addPhoto}
          />
        </View>
      </FormCard>
    </ComposePage>
  );
}

const styles = StyleSheet.create({ adders: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
