import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { useOwnProfile } from '@/auth/community/useOwnProfile';
import type { PublicCommunityPage } from '@/contract/join';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { inviteLink } from '@/features/share/shareCommunity';
import { Card } from '@/kit/cards/Card';
import { Row } from '@/kit/rows/Row';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';

import { Ic } from './Ic';
import { LeaveCommunityDialog } from './LeaveCommunityDialog';
import { ReportCommunitySheet } from '@/features/moderation/ReportCommunitySheet';

/** Everyone may share a community; who runs it neither reports nor leaves it. */
export function AboutActions({ page: { id, name, handle } }: { page: PublicCommunityPage }) {
  const client = useQueryClient();
  const words = useStrings().communityAbout;
  const runsIt = useOwnProfile().runs(id);
  const mine = useMyCommunities().all.find((each) => each.id === id && !runsIt);
  const [open, setOpen] = useState<'report' | 'leave' | null>(null);
  const close = () => setOpen(null);
  const share = async () =>
    shareOrCopy({
      message: `${words.shareText(name)}\n${await inviteLink(client, { id, handle })}`,
      title: name,
    });
  return (
    <>
      <Card kind="list">
        <Row leading={<Ic icon="shareArrow" />} title={words.share} onPress={share} />
        {runsIt ? null : (
          <Row
            leading={<Ic icon="flag" tone="gold" />}
            title={words.report.title}
            onPress={() => setOpen('report')}
          />
        )}
        {mine ? (
          <Row
            danger
            leading={<Ic icon="logout" tone="red" />}
            title={words.leave.row}
            onPress={() => setOpen('leave')}
          />
        ) : null}
      </Card>
      <ReportCommunitySheet communityId={id} open={open === 'report'} onClose={close} />
      {mine ? <LeaveCommunityDialog community={mine} open={open === 'leave'} onClose={close} /> : null}
    </>
  );
}
