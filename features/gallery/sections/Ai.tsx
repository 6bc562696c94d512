import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { ComplianceNotice } from '@/contract/compliance';
import { complianceNoticesQuery } from '@/core/queries/compliance';
import { Button } from '@/kit/buttons/Button';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';

import { AiCreditsUsedState } from '../../posts/ai/AiCreditsUsedState';
import { AiFailCard } from '../../posts/ai/AiFailCard';
import { AiLimitCard } from '../../posts/ai/AiLimitCard';
import { AiPausedBanner } from '../pieces/posts/AiPausedBanner';
import { AiProEmpty } from '../../posts/ai/AiProEmpty';
import { AiProSheet } from '../../posts/ai/AiProSheet';
import { WhatAiReadsSheet } from '../../posts/ai/WhatAiReadsSheet';
import { ChatDisclaimerAbout } from '../../posts/notices/ChatDisclaimerAbout';
import { ChatDisclaimerLine } from '../../posts/notices/ChatDisclaimerLine';
import { CourseSebiNote } from '../../posts/notices/CourseSebiNote';

const nothing = () => undefined;
const resetsAt = '2026-08-01T00:00:00.000Z';

const notice = (rule: string, more: Partial<ComplianceNotice> = {}): ComplianceNotice => ({
  rule,
  audience: 'members',
  placements: ['post', 'composer'],
  tone: 'info',
  params: {},
  ...more,
});
const sebi = 'sebi_registration_for_market_notes';
const notices = [
  notice(sebi, { params: { number: 'INH000012345' } }),
  notice('dermatologist_for_treatment'),
  notice('ad_label_on_tagged_products'),
  notice('listing_link_required'),
  notice(sebi, { audience: 'creator', tone: 'caution' }),
];

function Samples() {
  const client = useQueryClient();
  useState(() => client.setQueryData(complianceNoticesQuery('sample').queryKey, { notices }));
  const [open, setOpen] = useState<'pro' | 'reads' | null>(null);
  const close = () => setOpen(null);
  return (
    <>
      <Sample label="AI rests, fails or is used up">
        <AiPausedBanner />
        <AiFailCard onRetry={nothing} onSaved={nothing} />
        <AiLimitCard used={30} allowance={30} resetsAt={resetsAt} onSaved={nothing} communityId="sample" />
      </Sample>
      <Sample label="In place of clips">
        <AiCreditsUsedState detail={{ used: 12, allowance: 12, resetsAt }} />
      </Sample>
      <Sample label="In place of a list that comes with Pro">
        <AiProEmpty />
      </Sample>
      <Button title="Replies with Pro" onPress={() => setOpen('pro')} />
      <Button title="What AI reads" onPress={() => setOpen('reads')} />
      <AiProSheet open={open === 'pro'} onClose={close} />
      <WhatAiReadsSheet open={open === 'reads'} onClose={close} />
      <Sample label="What the rules ask a community to say">
        <ChatDisclaimerAbout communityId="sample" />
        <ChatDisclaimerLine communityId="sample" />
        <CourseSebiNote communityId="sample" niche="trading_finance" />
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'Ai', Samples };
