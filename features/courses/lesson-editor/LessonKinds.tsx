/*
 * Offers the lesson kinds as a wrapping group of radio choices, in the order of LESSON_KIND_ORDER.
 * It keeps no state: the caller's value marks the chosen one.
 */
import { View } from 'react-native';

import type { LessonKind } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';

import { KindChoice } from '../editor/KindChoice';
import { LESSON_ICON } from '../lessonIcon';
import { LESSON_KIND_ORDER } from './lessonDraft';

export function LessonKinds({
  value,
  onChange,
}: {
  value: LessonKind;
  /**
   * Called only for a kind other than the present one, so pressing the chosen kind again does not
   * set it anew.
   */
  onChange: (kind: LessonKind) => void;
}) {
  const { courses, lessonEditor } = useStrings();
  return (
    <View
      role="radiogroup"
      aria-label={lessonEditor.kind}
      style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}
    >
      {LESSON_KIND_ORDER.map((kind) => (
        <KindChoice
          key={kind}
          icon={LESSON_ICON[kind]}
          label={courses.kinds[kind]}
          on={kind === value}
          onPress={() => kind !== value && onChange(kind)}
        />
      ))}
    </View>
  );
}
