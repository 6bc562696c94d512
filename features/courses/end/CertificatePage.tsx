/*
 * Shows the certificate of one course, with ways to save it as a PDF, share the news and correct
 * the name printed on it. The course query drives everything: the certificate code in its answer
 * decides between the certificate, a waiting page and an empty state that leads back to the
 * course. A correction is sent under that code, and the answered name is written into the cached
 * course, from which the page takes the name it prints. Saving goes through the shared download
 * hook.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Course } from '@/contract/courses';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer } from '@/core/cache/listEdits';
import { dotted } from '@/core/format/dotted';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { courseKey, courseQuery } from '@/core/queries/courses';
import { useAuth } from '@/core/session/useAuth';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { ButtonStack } from '@/kit/buttons/ButtonStack';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { showToast } from '@/kit/dialogs/showToast';
import { NameSheet } from '@/kit/forms/NameSheet';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { EmptyState } from '@/kit/states/EmptyState';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';

import { courseHref } from '../courseHref';
import { CoursePageFrame } from '../frame/CoursePageFrame';
import { CourseWaits } from '../frame/CourseWaits';
import { useCourseHome } from '../useCourseHome';
import { useCertificateDownload } from './useCertificateDownload';

interface CertificatePageProps {
  courseId: string;
  communityId: string;
  onBack: () => void;
}

export function CertificatePage({ courseId, communityId, onBack }: CertificatePageProps) {
  const router = useRouter();
  const { courses, courseEnd, nicheB } = useStrings();
  const words = courseEnd.certificate;
  // The name, the sheet, the buttons and the empty state all take their wording from this one
  // group, so the Certificate below reads the same group for itself.
  const read = useQuery(courseQuery(courseId));
  const download = useCertificateDownload();
  const course = read.data;
  // Falls back to an empty string without a session, which keeps the name a string for the
  // certificate and the name sheet.
  const accountName = useAuth((auth) => auth.session?.account.displayName) ?? '';
  // A name stored with the course wins over the account's. Only null or undefined falls through,
  // so an empty certificateName would be printed as it is.
  const name = course?.certificateName ?? accountName;
  const client = useQueryClient();
  // The sheet is mounted only while this is true, and only once there is a code, because saving
  // needs one.
  const [isNaming, setNaming] = useState(false);
  // Takes the code out of the variables for the path and sends the rest as the body. A call with {
  // code, name: wanted } therefore patches the certificate at that code with just { name }.
  const rename = useMutation({
    mutationFn: ({ code: which, ...body }: { code: string; name: string }) =>
      answerOf(api.PATCH('/v1/me/certificates/{code}', { params: { path: { code: which } }, body })),
    // The name in the answer, not the typed one, goes into the cached course, so the page shows
    // what the server holds. The sheet closes only here: after a failure it stays open under the
    // toast, ready for another try.
    onSuccess({ name: certificateName }) {
      editAnswer(client, courseKey(courseId), (now) => ({ ...now, certificateName }));
      setNaming(false);
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  // Called before the early return below, as hooks must run in the same order on each render, so
  // it is handed an undefined course until the read has data.
  const home = useCourseHome(course, communityId);
  // A code is enough to show the certificate, even while a refetch runs or after it failed.
  // Without one, the page waits as long as the read is fetching or has failed, and only a settled
  // answer leads to the empty state. A cached course with no code thus shows the waiting page
  // first, then the certificate if the fresh answer brings a code.
  const code = course?.certificateCode;
  const title = courses.certificatePane;
  // A saved course may be older than its certificate.
  if (!course || (!code && (read.isFetching || read.isError)))
    return <CourseWaits title={title} read={read} onBack={onBack} />;

  // Shares only a message made from the course title, not the code or the PDF. The press handler
  // drops the promise, so the catch here is what turns a failure into a toast.
  const share = () =>
    shareOrCopy({ message: words.news(course.title) }).catch((error: Error) => showToast(error));
  // The empty state tells a course that gives certificates from one that does not, and adds a body
  // only for the first. Its button replaces this route instead of pushing, so going back from the
  // course does not land on the empty page again.
  return (
    <CoursePageFrame
      header={<SubTop title={title} subtitle={home?.name} onBack={onBack} maxWidth={ONE_COLUMN_MAX} />}
    >
      {code ? (
        <>
          <Certificate course={course} name={name} />
          <ButtonStack>
            <Button
              kitIcon="download"
              title={words.save}
              loading={download.isPending}
              onPress={() => download.mutate(code)}
            />
            <Button
              variant="secondary"
              kitIcon="shareArrow"
              title={words.share}
              onPress={() => void share()}
            />
            <Button variant="quiet" title={words.correct} onPress={() => setNaming(true)} />
          </ButtonStack>
          {isNaming ? (
            <NameSheet
              title={words.correct}
              label={words.name}
              name={name}
              saveLabel={words.saveShort}
              whyEmpty={words.needsName}
              busy={rename.isPending}
              onSave={(wanted) => rename.mutate({ code, name: wanted })}
              onClose={() => setNaming(false)}
            />
          ) : null}
        </>
      ) : (
        <EmptyState
          kitIcon="certificate"
          title={course.certificateEnabled ? words.notYet : words.never}
          body={course.certificateEnabled ? courses.certNoneBody(course.title) : null}
          action={nicheB.courses.openCourse}
          onAction={() => router.replace(courseHref(communityId, courseId))}
        />
      )}
    </CoursePageFrame>
  );
}

/**
 * The name comes in beside the course because it may be the account's, which the course does not
 * carry.
 */
function Certificate({ course, name }: { course: Course; name: string }) {
  const { c } = useTheme();
  const words = useStrings().courseEnd.certificate;
  // The teacher and the date may be missing: the teacher's line is then left out, and the date is
  // formatted only when there is one. The code stands in selectable text so that it can be copied.
  const { title, teacher, certifiedAt, certificateCode } = course;
  return (
    <Card>
      <View style={[styles.sheet, { borderColor: c.gold.ink }]}>
        <KitTile round icon="certificate" art="gold" size={64} />
        <Text weight="bold" style={[styles.line, { color: c.gold.ink }]}>
          {words.of}
        </Text>
        <View style={styles.middle}>
          <Text weight="extrabold" style={[styles.line, styles.name]}>
            {name}
          </Text>
          <Text variant="m" style={styles.line}>
            {words.hasFinished}
          </Text>
          <Text variant="t17" style={styles.line}>
            {title}
          </Text>
        </View>
        <View>
          {teacher ? (
            <Text variant="m" style={styles.line}>
              {words.taughtBy(teacher.name)}
            </Text>
          ) : null}
          <Text selectable variant="m" style={styles.line}>
            {dotted(certifiedAt && shortDate(certifiedAt), certificateCode)}
          </Text>
        </View>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  sheet: {
    alignItems: 'center',
    gap: 12,
    paddingVertical: 28,
    paddingHorizontal: 18,
    borderWidth: 1,
    borderRadius: 12,
  },
  middle: { gap: 6, marginVertical: 10 },
  line: { textAlign: 'center' },
  name: { fontSize: 26, lineHeight: 36 },
});
