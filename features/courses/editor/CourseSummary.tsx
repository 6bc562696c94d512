/*
 * Draws the card at the top of the course workspace, with cover, title, lesson count, price,
 * standing and students. Pressing the main area calls onPress, while sharing is a separate target
 * beside it. The tag goes by the derived standing, but the draft line and the share test go by the
 * course's own status, so the two must not be swapped carelessly.
 */
import { StyleSheet, View } from 'react-native';

import type { Course } from '@/contract/courses';
import { standingOf } from '@/core/format/courseStanding';
import { useStrings } from '@/core/locale/useStrings';
import { isShareable } from '@/features/share/isShareable';
import { RowShare } from '@/features/share/RowShare';
import { useShareItem } from '@/features/share/useShareItem';
import { KitTile } from '@/kit/cards/KitTile';
import { Tag } from '@/kit/marks/Tag';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { radius, space } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { usePriceWords } from './useHeldPrice';

/**
 * Shared by the picture, its fallback tile and the thumbnail style, so a course without a cover
 * keeps the same layout.
 */
const THUMB = 72;

interface CourseSummaryProps {
  communityId: string;
  course: Course;
  onPress: () => void;
}

/** A course as its team sees it: what is in it, what it costs and where it stands. */
export function CourseSummary({ communityId, course, onPress }: CourseSummaryProps) {
  const { c } = useTheme();
  const { authoring, courseEditor, courses } = useStrings();
  // A draft with nobody enrolled gets the draft line. A draft that already has 5 students shows
  // that count instead, as does a course in any other status.
  const { id, title, status, coverAssetId, lessonCount, enrolled } = course;
  // Where the strings have no label for a standing, the tag shows the raw value. Mint is kept for
  // published; every other standing gets the line tone.
  const standing = standingOf(course);
  // An empty price is filtered out before joining, so the lesson count stands alone without a
  // trailing dot. With both, the line reads like "6 lessons · $20".
  const price = usePriceWords(course);
  // The share button needs two things: a share function from this hook and a status that
  // isShareable accepts for courses.
  const share = useShareItem(communityId);
  const meta = [typeStyle('meta'), { color: c.meta }];
  return (
    <View style={[styles.card, { backgroundColor: c.sheet }]}>
      <Press role="button" feel="row" onPress={onPress} style={styles.row}>
        <Img
          uri={publicAssetUrl(coverAssetId)}
          w={THUMB}
          h={THUMB}
          style={styles.thumb}
          fallback={<KitTile icon="book" art="violet" size={THUMB} />}
        />
        <View style={styles.words}>
          <Text numberOfLines={2} style={[typeStyle('row'), { color: c.ink }]}>
            {title}
          </Text>
          <Text style={meta}>{[courses.lessons(lessonCount), price].filter(Boolean).join(' · ')}</Text>
          <View style={styles.status}>
            <Tag
              label={authoring.status[standing] ?? standing}
              tone={standing === 'published' ? 'mint' : 'line'}
            />
            <Text numberOfLines={1} style={[meta, styles.shrink]}>
              {status === 'draft' && !enrolled
                ? courseEditor.list.draftLine
                : courseEditor.students(enrolled)}
            </Text>
          </View>
        </View>
      </Press>
      {share && isShareable('course', status) ? (
        <View style={styles.right}>
          <RowShare label={title} onPress={() => void share({ slug: 'course', id, title })} />
        </View>
      ) : null}
    </View>
  );
}

/**
 * minWidth 0 lets the text column become narrower than its content, so a long title is cut after
 * two lines instead of pushing the row wider. shrink does the same for the student line next to
 * the tag.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', borderRadius: radius.lg },
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[3],
    padding: space[3],
    borderRadius: radius.lg,
  },
  thumb: { width: THUMB, height: THUMB, borderRadius: radius.inner },
  words: { flex: 1, minWidth: 0, gap: 2 },
  status: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 4 },
  shrink: { flexShrink: 1 },
  right: { paddingRight: space[3] },
});
