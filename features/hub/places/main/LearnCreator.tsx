/*
 * Lists a creator's own courses as cards with cover, number of lessons, price and standing, or a
 * quiet line when there are none. A press goes through the same nav.course as in the member's
 * list.
 */
import { View } from 'react-native';
import { planLine } from '@/core/format/coursePrice';
import { standingOf } from '@/core/format/courseStanding';

import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Tag } from '@/kit/marks/Tag';

import { CourseCover } from '../../cards/CourseCover';
import { CardWords, HubCard } from '../../cards/HubCard';
import { hubStyles } from '../../cards/hubStyles';
import { Quiet } from '../../cards/Quiet';
import { SectionHead } from '../../cards/SectionHead';
import type { HubData } from '../../HubData';
import type { HubNav } from '../../HubNav';

export function LearnCreator({ data: { ownCourses }, nav }: { data: HubData; nav: HubNav }) {
  const { hub, courses, market, authoring } = useStrings();
  return (
    <View style={hubStyles.block}>
      <SectionHead title={hub.yourCourses} />
      {ownCourses.map((course) => {
        const { id, title, coverAssetId, lessonCount, price } = course;
        // Published courses get the word for live. Any other standing is looked up among the
        // authoring words, and shows as its raw key when no word is found.
        const standing = standingOf(course);
        // A price of zero is treated like a missing one: both fall through to the plan's line,
        // then to the word for free.
        const priceWords = price?.pricePaise
          ? rupees(price.pricePaise)
          : (planLine(course, { courses }) ?? courses.free);
        return (
          <HubCard key={id} onPress={() => nav.course(id, course)}>
            <CourseCover id={id} coverAssetId={coverAssetId} size={56} />
            <CardWords title={title} line={`${courses.lessons(lessonCount)} · ${priceWords}`} />
            <View>
              {standing === 'published' ? (
                <Tag label={market.live} tone="mint" />
              ) : (
                <Tag label={authoring.status[standing] ?? standing} tone="line" />
              )}
            </View>
          </HubCard>
        );
      })}
      {ownCourses.length === 0 ? <Quiet>{hub.noCourses}</Quiet> : null}
    </View>
  );
}
