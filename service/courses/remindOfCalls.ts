import { everySecond } from '../frame/everySecond';
import { keptFor } from '../frame/keptFor';
import { asWritten } from '../frame/words';
import { begins } from '../frame/timeWords';
import { isDue, ringsAhead } from '../people/beforeStart';
import { notify } from '../people/notifications';
import { quietFor } from '../people/quietHours';
import { beginsOn, learnerAccess } from './courseView';
import type { Student } from './StoredCourse';
import { weeklyCallsOf } from './weeklyCall';

/** The calls of which they have heard. */
const toldOf = keptFor((_student: Student) => new Set<string>());

everySecond((world) => {
  for (const community of world.communities)
    for (const { course, at } of weeklyCallsOf(community, 2))
      for (const [personId, student] of course.students) {
        const { level, expiresAt } = learnerAccess(course, personId);
        if (level !== 'full' || (expiresAt && expiresAt <= at) || toldOf(student).has(at)) continue;
        if (at < beginsOn(course, student)) continue;
        const ahead = ringsAhead({ meetingUrl: course.liveCall!.url });
        if (!isDue(at, student.enrolledAt, quietFor(world, community, personId), ahead)) continue;
        toldOf(student).add(at);
        notify(world, personId, {
          type: 'course.reminder',
          title: asWritten(course.title),
          body: begins(at),
          communityId: community.id,
          link: `/courses/${course.id}`,
          until: at,
        });
      }
});
