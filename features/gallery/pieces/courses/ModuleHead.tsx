/*
 * Draws the heading row of one course module in the editor: numbered title, release rule if there
 * is one, lesson count and two icon buttons. One state value names the open overlay, so the menu
 * and the release sheet can't both show. Deletion runs from the menu through a confirming alert to
 * the course write hook.
 */
import { useState } from 'react';
import { View } from 'react-native';

import type { Course, CourseModuleInfo } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { showAlert } from '@/device/alert';
import { ruleLine } from '@/features/courses/drip';
import { SectionSheet } from '@/features/courses/editor/SectionSheet';
import { useCourseWrite } from '@/features/courses/editor/useCourseWrite';
import { MoreMenu } from '@/kit/buttons/MoreMenu';
import type { SheetListItem } from '@/kit/sheet/SheetList';
import { Text } from '@/kit/text/Text';

import { IconButton } from './IconButton';

interface ModuleHeadProps {
  communityId: string;
  course: Course;
  module: CourseModuleInfo;
  /** The first items of its menu. */
  moves: SheetListItem[];
}

export function ModuleHead({ communityId, course, module, moves }: ModuleHeadProps) {
  const { id, title, drip, lessons } = module;
  const strings = useStrings();
  const { authoring, common, courseEditor, courses } = strings;
  const { write } = useCourseWrite(communityId, course.id);
  // Null means that neither overlay is open; opening one replaces the other.
  const [shown, setShown] = useState<'menu' | 'drip' | null>(null);
  const close = () => setShown(null);
  const rule = ruleLine(drip, strings, true);
  // The write happens in the destructive button's handler, so choosing the menu item changes
  // nothing by itself. The lesson count tells the author how much is at stake.
  const askToDelete = () =>
    showAlert(courseEditor.deleteTitle(title), courseEditor.module.deleteBody(lessons.length), [
      { text: common.cancel, style: 'cancel' },
      {
        text: courseEditor.delete,
        style: 'destructive',
        onPress: () => write((calls) => calls.deleteModule(id)),
      },
    ]);
  // The number comes from indexOf, which compares by identity, so `module` must be the very object
  // held in `course.modules`: the third one gives 2 + 1 = 3. The menu stays mounted and follows
  // `open`, while the sheet mounts on demand and so starts with fresh state each time.
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8, padding: 14 }}>
      <View style={{ flex: 1, minWidth: 0 }}>
        <Text role="heading" variant="t17" numberOfLines={2}>
          {courses.moduleLabel(course.modules.indexOf(module) + 1, title)}
        </Text>
        {rule ? <Text variant="m">{rule}</Text> : null}
      </View>
      <Text variant="m">{courses.lessons(lessons.length)}</Text>
      <IconButton icon="clock" label={authoring.dripMenu} active={!!drip} onPress={() => setShown('drip')} />
      <IconButton icon="more-horizontal" label={authoring.moduleMenu} onPress={() => setShown('menu')} />
      <MoreMenu
        open={shown === 'menu'}
        onClose={close}
        title={title}
        items={[
          ...moves,
          {
            key: 'delete',
            icon: 'trash',
            label: courseEditor.module.delete,
            danger: true,
            onPress: askToDelete,
          },
        ]}
      />
      {shown === 'drip' ? (
        <SectionSheet communityId={communityId} course={course} module={module} onClose={close} />
      ) : null}
    </View>
  );
}
