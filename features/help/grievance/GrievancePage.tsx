import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { SupportTicket } from '@/contract/help';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { ticketsQuery } from '@/core/queries/me';
import { copyText } from '@/device/links/clipboard';
import { openMail } from '@/device/links/openMail';
import { showToast } from '@/kit/dialogs/showToast';
import { Screen } from '@/kit/page/Screen';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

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

/** Whoever runs the platform names its officer here. */
const OFFICER = 'grievance@zelmora.app';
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
  useAccountTheme();
  const mine = useQuery(ticketsQuery()).data?.filter(isGrievance) ?? [];

  async function onEmail() {
    if (await openMail(`mailto:${OFFICER}`)) return;
    await copyText(OFFICER);
    showToast(words.noMail);
  }
  const page = {
    subPart: help.formal,
    onBack: () => goBack(router, toHref('/(app)/help')),
    purposePart: '2021',
    m: OFFICER,
    onEmail: () => void onEmail(),
    steps: [
      { title: words.filed, meta: words.filedMeta },
      { title: words.received, meta: words.receivedMeta },
      { title: words.decided, meta: words.decidedMeta },
    ],
    yourGrievancesTitle: words.yours(mine.length),
    yourGrievances: mine.map(({ id, subject, status, createdAt }): GrievanceItem => {
      const due = shortDate(new Date(createdAt).getTime() + DECIDED_DAYS * DAY);
      return {
        key: id,
        text: subject,
        meta: isDoneRequest(status) ? help.status.resolved : shortDate(createdAt),
        lead: { k: 'tile', icon: 'flag', tone: 'gold' },
        ends: isDoneRequest(status) ? [] : [{ k: 'tag-gold', text: words.due(due) }],
      };
    }),
    onOpen: ({ key = '' }: GrievanceItem) => router.push(toHref(`/(app)/help/${key}`)),
    onFileAGrievance: () => router.push(newRequestHref({ target: 'platform', category: 'report' })),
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
