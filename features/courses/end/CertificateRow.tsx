/*
 * Offers a course's certificate as a list row that opens the certificate page when pressed and
 * saves the PDF from a small button. The row draws nothing without a certificate code; the card
 * version checks the code itself as well, since a row that returns null would otherwise leave an
 * empty card around it.
 */
import { useRouter } from 'expo-router';
import type { ComponentProps } from 'react';

import type { Course } from '@/contract/courses';
import { dotted } from '@/core/format/dotted';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';

import { courseHref } from '../courseHref';
import { useCertificateDownload } from './useCertificateDownload';

/** A certificate outlives access, new lessons and the course itself, so every page of a course offers it. */
export function CertificateRow({ course, home }: { course: Course; home: string | undefined }) {
  const router = useRouter();
  const words = useStrings().courseEnd.certificate;
  // Each row has its own mutation, so its button shows loading for its own download only. The
  // hooks stand above the early return to keep their order.
  const download = useCertificateDownload();
  const { id, certificateCode: code, certifiedAt } = course;
  if (!code) return null;
  // Without a home there is no community to build the route from, so the row cannot be pressed,
  // while the save button works from the code alone.
  return (
    <Row
      leading={<KitTile icon="certificate" tone="gold" />}
      title={words.yours}
      meta={dotted('PDF', certifiedAt && shortDate(certifiedAt))}
      right={
        <Button
          variant="mini"
          miniTone="p"
          on="card"
          title={words.saveShort}
          loading={download.isPending}
          onPress={() => download.mutate(code)}
        />
      }
      onPress={home ? () => router.push(courseHref(home, id, '/certificate')) : undefined}
    />
  );
}

/** The same on a page that has no card for it. */
export const CertificateCard = (shown: ComponentProps<typeof CertificateRow>) =>
  shown.course.certificateCode ? (
    <Card kind="list">
      <CertificateRow {...shown} />
    </Card>
  ) : null;
