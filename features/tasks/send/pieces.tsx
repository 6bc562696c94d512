import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { dayGap } from '@/contract/agreed/indiaDates';
import type { Task, WorkMedium } from '@/contract/tasks';
import { useDay } from '@/core/clock/useTimely';
import { clockFull } from '@/core/format/clockFull';
import { weekday } from '@/core/format/dates/dayWords';
import { inIndia } from '@/core/format/inIndia';
import { useAhead } from '@/core/launch/useAhead';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { useBatchPeople } from '@/features/batches/useBatchPeople';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Tag } from '@/kit/marks/Tag';
import { Stack } from '@/kit/page/Stack';
import { Img } from '@/kit/pictures/Img';
import { Row } from '@/kit/rows/Row';
import { lateSheet } from '@/kit/sheet/lateSheet';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import type { TileTone } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';
import { toHref } from '@/shell/toHref';

import { stageOf } from '@/core/format/taskRules';
import { isGithubRepo, normaliseLink } from './links';
import { LONGEST_FILM_S, type SendWork } from './useSendWork';

/** Who a task page speaks of, and what it is called. */
export function usePageWords(communityId: string) {
  const people = useBatchPeople(communityId);
  const {
    tasks,
    nicheB: { task: words },
  } = useStrings();
  const title = people.community?.niche === 'sports' ? words.titleSports : tasks.title;
  return { ...people, title, sub: words.sub(title, people.name) };
}

/** Until when work is due. */
export function DueLine({ task: { dueAt } }: { task: Task }) {
  const { c } = useTheme();
  const locale = useLocale();
  const strings = useStrings();
  const words = strings.nicheB.task;
  const now = useDay();
  if (!dueAt) return null;
  const gap = dayGap(dueAt, now);
  const day = gap === 0 ? words.todayWord : weekday(dueAt, { locale, india: true });
  const clock = clockFull(dueAt).replace(':00', '');
  return (
    <View style={styles.due}>
      <Tag tone="gold" label={inIndia(words.dueTag(day, clock), strings)} />
      {gap > 0 ? <Text style={[typeStyle('meta'), { color: c.meta }]}>{words.daysLeft(gap)}</Text> : null}
    </View>
  );
}

/** What the member sent last. */
export function LastTry({ communityId, task }: { communityId: string; task: Task }) {
  const router = useRouter();
  const words = useStrings().tasks;
  const { mine } = task;
  if (!mine) return null;
  const stage = stageOf(task);
  const isBack = stage === 'returned' || stage === 'resubmit';
  const open = () => router.push(toHref(`/community/${communityId}/submissions/${mine.submissionId}`));
  return (
    <Card kind="list">
      <Row
        title={words.yourTry(mine.attempt)}
        meta={words.status[stage]}
        right={<Button variant="mini" title={isBack ? words.seeFeedback : words.open} onPress={open} />}
        onPress={open}
      />
    </Card>
  );
}

const ROWS = {
  video: ['video', 'violet'],
  image: ['image', 'blue'],
  file: ['file', 'orange'],
  audio: ['mic', 'green'],
} as const satisfies Record<Exclude<WorkMedium, 'link'>, readonly [KitIconName, TileTone]>;

/** One way to add work for each medium that the task takes, the link and a note. */
export function WorkFields({ task, work }: { task: Task; work: SendWork }) {
  const {
    tasks,
    nicheB: { task: words },
  } = useStrings();
  const { picked, uploading, pct, isLinkWrong } = work;
  const ways = {
    video: {
      title: words.video,
      meta: words.videoMeta,
      action: words.record,
      run: work.record,
    },
    image: { title: words.photo, meta: words.photoMeta, action: words.add, run: () => work.library() },
    file: { title: words.file, meta: words.fileMeta, action: words.add, run: work.pickFile },
    audio: { title: words.voice, meta: words.voiceMeta, action: words.add, run: work.pickFile },
  };
  const media = (['video', 'image', 'file', 'audio'] as const).filter((each) => task.accepts.includes(each));
  return (
    <Stack>
      {media.length > 0 ? (
        <Card kind="list" divided>
          {media.map((medium) => {
            const { title, meta, action, run } = ways[medium];
            const [icon, tone] = ROWS[medium];
            const isMine = picked?.medium === medium;
            return (
              <Row
                key={medium}
                wrap
                leading={<KitTile icon={icon} tone={tone} />}
                title={title}
                meta={!isMine ? meta : uploading ? tasks.uploading(pct ?? 0) : picked.name}
                right={
                  <Button
                    variant="mini"
                    title={isMine ? words.remove : action}
                    onPress={() => (isMine ? work.clear() : void run())}
                  />
                }
              />
            );
          })}
        </Card>
      ) : null}
      {work.photoUri ? (
        <Img
          uri={work.photoUri}
          accessibilityLabel={picked?.name}
          contentFit="contain"
          h={280}
          style={styles.photo}
        />
      ) : null}
      {task.accepts.includes('video') && !picked ? (
        <Button
          variant="quiet"
          kitIcon="video"
          title={words.pickVideo}
          onPress={() => void work.library('video')}
        />
      ) : null}
      {task.accepts.includes('video') ? <Filming work={work} /> : null}
      <FormCard>
        {task.accepts.includes('link') ? (
          <FormRow
            label={tasks.link}
            error={isLinkWrong && tasks.linkWrong}
            hint={isGithubRepo(normaliseLink(work.link)) && words.codeLink}
          >
            <RowInput
              aria-label={tasks.link}
              placeholder="drive.google.com/…"
              value={work.link}
              onChangeText={work.setLink}
              autoCapitalize="none"
              keyboardType="url"
              maxLength={500}
            />
          </FormRow>
        ) : null}
        <NoteRow note={work.note} setNote={work.setNote} />
      </FormCard>
    </Stack>
  );
}

const loadCamera = async () => (await import('@/media/camera/FilmSheet')).FilmSheet;
const FilmSheet = lateSheet(loadCamera, () => true);

/** The camera, while it is open. */
export function Filming({ work }: { work: SendWork }) {
  const words = useStrings().nicheB.task;
  useAhead(loadCamera);
  if (!work.isFilming) return null;
  return (
    <FilmSheet
      title={words.film}
      maxSeconds={LONGEST_FILM_S}
      onFilm={(film) => void work.take(film)}
      onClose={work.closeCamera}
    />
  );
}

/** For a file that did not arrive. */
export function UploadAgain({ work: { unsent, take } }: { work: SendWork }) {
  const { retry } = useStrings().common;
  return unsent ? (
    <Button variant="secondary" kitIcon="refresh" title={retry} onPress={() => void take(unsent)} />
  ) : null;
}

/** What a member writes with their work. */
export function NoteRow({ note, setNote }: Pick<SendWork, 'note' | 'setNote'>) {
  const { noteField } = useStrings().tasks;
  return (
    <FormRow optional label={noteField}>
      <RowInput multiline aria-label={noteField} value={note} onChangeText={setNote} maxLength={2000} />
    </FormRow>
  );
}

const styles = StyleSheet.create({
  photo: { width: '100%', height: 280, borderRadius: 14 },
  due: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: 10 },
});
