/*
 * Puts a small report button on a creator's page and opens the community report sheet from it,
 * with the category already set to impersonation and the page's handle passed along.
 */
import { useState } from 'react';

import { useOwnProfile } from '@/auth/community/useOwnProfile';
import type { CreatorPublicProfile } from '@/contract/creator';
import { useStrings } from '@/core/locale/useStrings';
import { ReportCommunitySheet } from '@/features/moderation/ReportCommunitySheet';
import { Button } from '@/kit/buttons/Button';

/** Tells the platform that somebody else stands behind this page. It goes to the page's first community. */
export function ReportCreator({ creator: { handle, communities } }: { creator: CreatorPublicProfile }) {
  const { creatorProfile: texts } = useStrings();
  const { runs } = useOwnProfile();
  const [isOpen, setOpen] = useState(false);
  const [first] = communities;
  // Without a community the report has nowhere to go. The button is also withheld when runs holds
  // for that first community; the creator's other communities are not looked at.
  if (!first || runs(first.id)) return null;
  return (
    <>
      <Button variant="ghost" small kitIcon="flag" title={texts.report} onPress={() => setOpen(true)} />
      <ReportCommunitySheet
        communityId={first.id}
        category="impersonation"
        pageHandle={handle}
        open={isOpen}
        onClose={() => setOpen(false)}
      />
    </>
  );
}
