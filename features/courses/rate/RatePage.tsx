/*
 * Draws the rating form and keeps what the viewer has changed apart from the rating that came in
 * through the props. The two are merged on each render, and the merged values fill the fields and
 * go to the caller's save. The same set of changes feeds the leave guard and the kept draft. After
 * a successful save the guard is released and the page goes back; after a failed one the changes
 * remain for another try.
 */
import { type ReactNode, useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { StarPicker } from '@/kit/choices/StarPicker';
import { showToast } from '@/kit/dialogs/showToast';
import { TextField } from '@/kit/fields/TextField';
import { SwitchRow } from '@/kit/forms/SwitchRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { Text } from '@/kit/text/Text';
import { SubTop } from '@/kit/top/SubTop';

import { PagePurpose } from '../frame/captions';
import { CoursePageFrame } from '../frame/CoursePageFrame';

interface Rating {
  stars: number;
  note?: string | null;
  showName?: boolean;
}

interface RatePageProps {
  /** Of what is rated. */
  id: string;
  title: string;
  subtitle?: string;
  purpose: string;
  teacher: string;
  /** What is rated, as a row. */
  item: ReactNode;
  myRating: Rating | null | undefined;
  canRate: boolean;
  /** Why not. */
  cannot: string;
  onBack: () => void;
  /**
   * Must reject when saving fails: a promise that resolves brings the thanks and closes the page.
   */
  onSave: (stars: number, note: string, showName: boolean) => Promise<unknown>;
}

/** Stars and a few words for a course, a programme or a workshop. */
export function RatePage(props: RatePageProps) {
  const { id, title, subtitle, purpose, teacher, item, myRating, canRate, cannot, onBack, onSave } = props;
  const words = useStrings().ratePage;
  // Only what was touched is kept here, so a fresher earlier rating still shows through.
  const [changed, setChanged] = useState<Partial<Rating>>({});
  // Builds on the state before it, so two changes in one render are both kept.
  const change = (part: Partial<Rating>) => setChanged((before) => ({ ...before, ...part }));
  // Later spreads win: an earlier rating of 4 stars with the note "Good", changed to 5 stars,
  // gives 5 and "Good". A cleared note is the empty string and still overrides "Good". With no
  // earlier rating, stars is 0, which stands for nothing picked.
  const { stars = 0, note, showName = false } = { ...myRating, ...changed };
  const guard = useLeaveGuard(changed);
  // The id in the key keeps the draft of one course apart from that of another.
  useKeptForm(`rate.${id}`, changed, setChanged);
  const save = useMutation({
    // A note that is null or only spaces is sent as an empty string.
    mutationFn: () => onSave(stars, note?.trim() ?? '', showName),
    onSuccess: () => showToast(words.thanks, { icon: 'check', tone: 'done' }),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  // Without the right to rate there is no button at all, and the body shows the reason instead of
  // the fields. With it, 0 stars gives the button a reason not to send.
  const bar = canRate && (
    <Button
      send
      title={myRating ? words.change : words.send}
      whyNot={!stars && words.starsNeeded}
      loading={save.isPending}
      onPress={() =>
        save.mutate(undefined, {
          onSuccess() {
            // Released before going back, because the changes still differ from an untouched form
            // and the guard would otherwise stand in the way.
            guard.release();
            onBack();
          },
        })
      }
    />
  );
  return (
    <CoursePageFrame
      header={<SubTop title={title} subtitle={subtitle} onBack={onBack} maxWidth={ONE_COLUMN_MAX} />}
      bar={bar}
    >
      <PagePurpose text={purpose} />
      <Card kind="list">{item}</Card>
      {canRate ? (
        <>
          <Card>
            <StarPicker value={stars} onRate={(picked) => change({ stars: picked })} />
            <Text variant="m" aria-live="polite" style={{ textAlign: 'center' }}>
              {words.verdicts[stars]}
            </Text>
            <TextField
              multiline
              label={words.note}
              placeholder={words.noteHint(teacher)}
              maxLength={1000}
              value={note ?? ''}
              onChangeText={(typed) => change({ note: typed })}
            />
          </Card>
          <Card kind="list">
            <SwitchRow
              title={words.showName}
              meta={words.showNameMeta(teacher)}
              on={showName}
              onChange={(on) => change({ showName: on })}
            />
          </Card>
        </>
      ) : (
        <Note kitIcon="lock" text={cannot} />
      )}
    </CoursePageFrame>
  );
}
