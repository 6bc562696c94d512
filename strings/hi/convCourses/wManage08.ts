/*
 * Hindi wording for the course builder, where lessons are grouped into weeks before the price is
 * set.
 */
import type { wManage08 as en } from '../../en/convCourses/wManage08';
import type { HindiOf } from '../../HindiOf';

/**
 * place takes the week first and the lesson second, so 2 and 5 read हफ़्ता 2 · लेसन 5.
 */
export const wManage08: HindiOf<typeof en> = {
  title: 'नया कोर्स',
  place: 'हफ़्ता {0} · लेसन {1}',
  purposeGroupLessonsInto: 'लेसन को हफ़्तों में बाँटें। सदस्य इन्हें क्रम से करेंगे।',
  t17Week0: 'हफ़्ता {0}',
  t17Week02: 'हफ़्ता {0}',
  actionRename: 'नाम बदलें',
  actionAddLesson: 'लेसन जोड़ें',
  actionUploadSeveral: 'कई अपलोड करें',
  actionOpen: 'खोलें',
  labelReleaseOneWeek: 'एक बार में एक हफ़्ता खोलें',
  labelLiveCorrectionCalls: 'सुधार के लिए लाइव कॉल',
  sectionMembersWillSee: 'सदस्यों को ऐसा दिखेगा',
  noteYouCanUpload: 'आगे के हफ़्ते आप पब्लिश करने के बाद भी अपलोड कर सकते हैं।',
  actionNextPrice: 'आगे: दाम',
};
