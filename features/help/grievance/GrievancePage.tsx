import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { SupportTicket } from '@/contract/help';
import { useDay } from '@/core/clock/useTimely';
import { dayCount } from '@/core/format/dayCount';
import { shortDate } from '@/core/format/shortDate';
import { GRIEVANCE_OFFICER } from '@/core/grievanceOfficer';
import { useStrings } from '@/core/locale/useStrings';
import { ticketsQuery } from '@/core/queries/me';
import { Screen } from '@/kit/page/Screen';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';
import { useWriteToOfficer } from '@/shell/useWriteToOfficer';

import { newRequestHref } from '../helpWays';
import { isDoneRequest } from '../requestRules';
import {
  MeSet18Block5 as FileAComplaint,
  MeSet18Block6 as HelpIsFaster,
  MeSet18Card as GrievanceOfficer,
  MeSet18Header as GrievanceHeader,
  type MeSet18Item as GrievanceItem,
  MeSet18Purpose as WhatItIsFor,
  MeSet18Section1 as YourGrievances,
} from './MeSet18';

/** The rules of 2021 leave this long for a decision. */
const DECIDED_DAYS = 15;
const DAY = 86_400_000;

/** Complaints go to the platform, about something wrong or a decision of moderators. */
const isGrievance = ({ communityId, category }: SupportTicket) =>
  !communityId && (category === 'report' || category === 'moderation');

/** Who hears formal complaints, and what became of mine. */
export function GrievancePage() {
  const router = useRouter();
  const { help } = useStrings();
  const words = help.grievance;
  const write = useWriteToOfficer();
  const today = useDay();
  useAccountTheme();
  const mine = useQuery(ticketsQuery()).data?.filter(isGrievance) ?? [];

  const page = {
    subPart: help.formal,
    onBack: () => goBack(router, toHref('/(app)/help')),
    purposePart: '2021',
    m: GRIEVANCE_OFFICER,
    onEmail: () => void write(),
    steps: [
      { title: words.filed, meta: words.filedMeta },
      { title: words.received, meta: words.receivedMeta },
      { title: words.decided, meta: words.decidedMeta },
    ],
    yourGrievancesTitle: words.yours(mine.length),
    yourGrievances: mine.map(({ id, subject, status, createdAt }): GrievanceItem => {
      const due = new Date(createdAt).getTime() + DECIDED_DAYS * DAY;
      const by = dayCount(due, today) < 0 ? help.overdue : words.due(shortDate(due));
      return {
        key: id,
        text: subject,
        meta: isDoneRequest(status) ? help.status.resolved : shortDate(createdAt),
        lead: { k: 'tile', icon: 'flag', tone: 'gold' },
        ends: isDoneRequest(status) ? [] : [{ k: 'tag-gold', text: by }],
      };
    }),
    onOpen: ({ key = '' }: GrievanceItem) => router.push(toHref(`/(app)/help/${key}`)),
    onFileAGrievance: () =>
      router.push(newRequestHref({ target: 'platform', category: 'report', subject: words.subject })),
    mPart: '48',
  };
  return (
    <Screen bar={<GrievanceHeader {...page} />} style={{ paddingTop: 12 }}>
      <WhatItIsFor {...page} />
      <GrievanceOfficer {...page} />
      {mine.length ? <YourGrievances {...page} /> : null}
      <FileAComplaint {...page} />
      <HelpIsFaster {...page} />
    </Screen>
  );
}
