import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { takesWork } from '@/core/format/taskRules';
import { NoteRow, usePageWords } from './pieces';
import { TaskFrame } from './TaskFrame';
import { type SendPageProps, TaskSendPhone } from './TaskSendPhone';
import { Tries } from './Tries';
import { MOST_PAGES, useAnswerPages } from './useAnswerPages';
import { useSubmit, useWorkNote } from './useSendWork';

/** A written answer: a photo of each page. */
export function ExamAnswerPhone({ onSent, ...page }: SendPageProps) {
  const { communityId, task } = page;
  const { c } = useTheme();
  const {
    common,
    tasks,
    nicheB: { task: words },
  } = useStrings();
  const { creatorFirst } = usePageWords(communityId);
  const answer = useAnswerPages(task);
  const [note, setNote] = useWorkNote(task);
  const [isPlain, setPlain] = useState(false);
  const submit = useSubmit(communityId, task);
  const frame = { ...page, tries: <Tries communityId={communityId} task={task} /> };
  if (isPlain) return <TaskSendPhone {...page} onSent={onSent} />;
  if (!takesWork(task)) return <TaskFrame {...frame} />;
  const { pages, uploads } = answer;
  const send = () =>
    uploads &&
    submit.mutate(
      { ...uploads, ...(note.trim() && { body: note.trim() }) },
      {
        onError: (error) => showToast(error, { tone: 'failed' }),
        onSuccess: onSent,
      },
    );
  return (
    <TaskFrame
      {...frame}
      bar={
        <Button
          send
          title={words.sendTo(creatorFirst)}
          loading={submit.isPending || answer.uploading}
          whyNot={pages.length === 0 ? tasks.pickFirst : answer.problem}
          onPress={send}
        />
      }
    >
      <Card style={styles.card}>
        {pages.length > 0 ? (
          <View style={styles.pages}>
            {pages.map(({ key, photo, assetId, failed }, at) => (
              <View key={key} style={[styles.page, { backgroundColor: c.inset }]}>
                <Img uri={photo.uri} w={84} h={108} style={StyleSheet.absoluteFill} />
                {failed ? <KitIcon name="alert" size={28} color={c.danger} /> : null}
                {assetId || failed ? null : <ActivityIndicator color={c.primary} />}
                <Text style={[typeStyle('micro'), styles.word]}>{words.page(at + 1)}</Text>
                <Press
                  role="button"
                  aria-label={`${words.remove} ${words.page(at + 1)}`}
                  hitSlop={8}
                  onPress={() => answer.remove(key)}
                  style={styles.remove}
                >
                  <KitIcon name="x" size={14} color="#FFFFFF" />
                </Press>
              </View>
            ))}
          </View>
        ) : (
          <Text style={[typeStyle('body'), { color: c.ink2 }]}>{words.pagesHelp}</Text>
        )}
        {pages.length < MOST_PAGES ? (
          <ButtonRow>
            <Button
              variant="secondary"
              kitIcon="camera"
              title={pages.length > 0 ? words.addPage : words.fromCamera}
              onPress={() => void answer.shoot()}
            />
            <Button
              variant="secondary"
              kitIcon="image"
              title={words.photoMeta}
              onPress={() => void answer.choose()}
            />
          </ButtonRow>
        ) : null}
      </Card>
      {answer.problem ? <Note kitIcon="alert" tone="red" text={answer.problem} /> : null}
      {answer.problem ? (
        <Button variant="secondary" kitIcon="refresh" title={common.retry} onPress={answer.again} />
      ) : null}
      <FormCard>
        <NoteRow note={note} setNote={setNote} />
      </FormCard>
      {task.accepts.length > 1 && pages.length === 0 ? (
        <Button variant="quiet" title={words.otherWay} onPress={() => setPlain(true)} />
      ) : null}
    </TaskFrame>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14 },
  pages: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  page: {
    width: 84,
    height: 108,
    borderRadius: 12,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  word: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingVertical: 4,
    textAlign: 'center',
    color: '#FFFFFF',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  remove: {
    position: 'absolute',
    top: 4,
    right: 4,
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
});
