import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { CreatorCompliance } from '@/contract/creator';
import { useStrings } from '@/core/locale/useStrings';
import { complianceQuery } from '@/core/queries/me';
import { ManagePage } from '@/features/studio/ManagePage';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { LoadFailed } from '@/shell/LoadFailed';
import { toHref } from '@/shell/toHref';

import { GstNumber } from './GstNumber';

/** What a creator's business has to tell: the GST number, and the rules for its topic. */
export function Compliance() {
  useAccountTheme();
  const words = useStrings().growth.compliance;
  const { data, error, refetch } = useQuery(complianceQuery());
  const isOther = data?.isFinanceCreator === false;
  return (
    <ManagePage subtitle={isOther ? words.subtitleOther : words.subtitle}>
      {data ? (
        <Form initial={data} />
      ) : error ? (
        <LoadFailed error={error} onRetry={() => void refetch()} />
      ) : (
        <SkeletonList variant="row" count={4} />
      )}
    </ManagePage>
  );
}

function Form({ initial: { isFinanceCreator } }: { initial: CreatorCompliance }) {
  const router = useRouter();
  const words = useStrings().growth.compliance;
  return (
    <Stack>
      <SectionLabel first text={words.gst} />
      <GstNumber />
      {isFinanceCreator ? (
        <>
          <SectionLabel text={words.finance} sub={words.financeBody} />
          <Card kind="list">
            <Row
              chevron
              leading={<KitTile icon="certificate" tone="violet" />}
              title={words.registration}
              meta={words.registrationLine}
              onPress={() => router.push(toHref('/verification'))}
            />
          </Card>
        </>
      ) : null}
      <SectionLabel text={words.labels} sub={words.labelsBody} />
      <Card kind="list">
        <Row
          chevron
          leading={<KitTile icon="briefcase" tone="orange" />}
          title={words.labelsLine}
          onPress={() => router.push('/(app)/growth/brand-deals')}
        />
      </Card>
    </Stack>
  );
}
