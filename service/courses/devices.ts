import type { CourseDevices } from '@/contract/courses';
import { nextId } from '../frame/ids';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { isOver } from '../frame/signedIn';
import type { Session } from '../world/Session';
import type { World } from '../world/World';
import { courseBy } from './courseBy';
import type { StoredCourse, Student } from './StoredCourse';

/** Signing out of the app frees a device's place, and so does a phone that nobody uses any more. */
const signedIn = (world: World, student: Student | undefined) =>
  (student?.devices ?? []).filter(({ sessionId }) => {
    const session = sessionId && world.sessions.get(sessionId);
    return !session || !isOver(session);
  });

/** Gives the device that asks a place among the student's, or refuses it. */
export function placeDevice(world: World, course: StoredCourse, student: Student, session: Session) {
  const devices = signedIn(world, student);
  const lastSeenAt = new Date().toISOString();
  const place = devices.findIndex(({ sessionId }) => sessionId === session.id);
  // When the limit is lowered, those that came last lose their place.
  if ((place < 0 ? devices.length : place) >= course.deviceLimit)
    refuse(403, 'course.device_limit', 'This course plays on too many devices. Sign one out first.');
  const { platform = 'web', model } = session.device ?? {};
  if (place < 0) devices.push({ id: nextId(), sessionId: session.id, platform, model, lastSeenAt });
  else devices[place]!.lastSeenAt = lastSeenAt;
  student.devices = devices;
}

const devicesView = (world: World, course: StoredCourse, session: Session): CourseDevices => ({
  limit: course.deviceLimit,
  devices: signedIn(world, course.students.get(session.personId)).map(({ sessionId, ...device }) => ({
    ...device,
    current: sessionId === session.id,
  })),
});

on('GET /v1/courses/{courseId}/devices', ({ world, me, session, path }) =>
  devicesView(world, courseBy(world, me, path.courseId).course, session),
);

on('DELETE /v1/courses/{courseId}/devices/{deviceId}', ({ world, me, session, path }) => {
  const { course } = courseBy(world, me, path.courseId);
  const student = course.students.get(me.id);
  if (!student?.devices.some(({ id }) => id === path.deviceId))
    return refuse(404, 'device.not_found', 'This is no longer there');
  student.devices = student.devices.filter(({ id }) => id !== path.deviceId);
  return devicesView(world, course, session);
});
