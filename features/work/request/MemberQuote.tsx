import { useRouter } from 'expo-router';

import type { WorkRequest } from '@/contract/workRequests';
import { useStrings } from '@/core/locale/useStrings';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Stack } from '@/kit/page/Stack';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import { EarlierQuotes } from '../thread/EarlierQuotes';
import { QuoteCard } from '../thread/QuoteCard';
import { requestTitleOf } from '../thread/workStatus';
import { MainBar } from './MemberRequest';
import { PageToastHost } from './PageToastHost';
import { SheetError } from './SheetError';
import { useMemberSheets } from './useMemberSheets';
import { useWorkStep } from './useWorkStep';

interface MemberQuoteProps {
  communityId: string;
  r: WorkRequest;
}

/** The current price on a page of its own, to pay or to read again. */
export const MemberQuote = (props: MemberQuoteProps) => (
  <PageToastHost>
    <Page {...props} />
  </PageToastHost>
);

function Page({ communityId, r }: MemberQuoteProps) {
  const router = useRouter();
  const strings = useStrings();
  const { memberPage } = strings.work;
  const step = useWorkStep(communityId, r.id);
  const props = { communityId, request: r, step };
  const sheets = useMemberSheets(props);
  return (
    <>
      <ActionScreen
        top={
          <SubTop
            title={r.paidPaise > 0 ? memberPage.agreed : memberPage.quoteTitle}
            subtitle={requestTitleOf(strings, r)}
            onBack={() => goBack(router, toHref(`/community/${communityId}/work/${r.id}`))}
          />
        }
        bar={r.can.approve ? <MainBar {...props} sheets={sheets} /> : null}
      >
        <Stack style={{ paddingTop: 12 }}>
          {r.quote ? <QuoteCard q={r.quote} /> : null}
          {sheets.pageError ? <SheetError error={sheets.pageError} /> : null}
          <EarlierQuotes r={r} />
        </Stack>
      </ActionScreen>
      {sheets.sheets}
    </>
  );
}
