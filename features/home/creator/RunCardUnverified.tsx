import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { socialAccountsQuery, verificationQuery } from '@/core/queries/me';
import { connectedAccount, socialProofOf } from '@/features/verification/socialProof';
import { STEP_ORDER, stepsDone, type VerifyStep } from '@/features/verification/stepsDone';
import { useVerificationDraft } from '@/features/verification/useVerificationDraft';
import { Button } from '@/kit/buttons/Button';
import { Tag } from '@/kit/marks/Tag';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';
import { toHref } from '@/shell/toHref';

import { OtherWork } from '../rows/OtherWork';
import { MetaWrap } from './MetaWrap';
import { RunCardBigBody } from './RunCardBigBody';

interface UnverifiedBodyProps {
  community: MyCommunity;
  onOpen: () => void;
  sent: boolean;
  steps: readonly { key: VerifyStep; label: string; done: boolean; next: boolean }[];
  action: string;
  onAction: () => void;
}

export function UnverifiedBody({ community, onOpen, sent, steps, action, onAction }: UnverifiedBodyProps) {
  const { edge, home } = useStrings().shell;
  return (
    <RunCardBigBody
      community={community}
      onOpen={onOpen}
      metaOverride={edge.liveMembers(home.members(community.memberCount))}
    >
      <View style={styles.body}>
        <Tag tone="gold" label={edge.cantSell} style={styles.tag} />
        <Text variant="t17" role="heading">
          {sent ? edge.checkingVerify : edge.finishVerify}
        </Text>
        <MetaWrap text={edge.finishVerifyBody} />
        <View style={styles.steps}>
          {steps.map(({ key, label, done, next }) => (
            <Text
              key={key}
              numberOfLines={1}
              tone={next ? 'muted' : 'meta'}
              style={[typeStyle('meta'), next && styles.next]}
            >
              {done ? `${label} ✓` : label}
            </Text>
          ))}
        </View>
        <Button small height={44} title={action} onPress={onAction} />
        <OtherWork communityId={community.id} />
      </View>
    </RunCardBigBody>
  );
}

/** My community while I may not sell yet, and the next step towards it. */
export function RunCardUnverified({ community }: { community: MyCommunity }) {
  const { edge } = useStrings().shell;
  const router = useWarmRouter();
  const { status, submission } = useQuery(verificationQuery()).data ?? {};
  const sent = status === 'pending';
  const isReturned = status === 'rejected' || submission?.status === 'needs_resubmission';
  const accounts = useQuery(socialAccountsQuery()).data;
  const draft = useVerificationDraft((store) => store.draft);
  const complete = stepsDone(draft, socialProofOf(draft, connectedAccount(accounts)) !== null);
  const next = sent ? undefined : STEP_ORDER.find((key) => !complete[key]);
  // What was not right stands in the list alone: without it, the same slip would be sent again.
  const resumes = isReturned ? undefined : next;
  const steps = STEP_ORDER.map((key) => ({
    key,
    label: edge.checks[key],
    done: sent || complete[key],
    next: key === next,
  }));
  return (
    <InCommunityColour theme={community.theme}>
      <UnverifiedBody
        community={community}
        sent={sent}
        steps={steps}
        action={resumes ? edge.continueCheck(edge.checks[resumes]) : edge.reviewChecks}
        onOpen={() => router.push(`/(app)/community/${community.id}`)}
        onAction={() =>
          router.push(toHref(resumes ? `/(app)/verification/${resumes}` : '/(app)/verification'))
        }
      />
    </InCommunityColour>
  );
}

const styles = StyleSheet.create({
  body: { paddingHorizontal: 16, paddingBottom: 16, gap: 6 },
  tag: { alignSelf: 'flex-start', marginBottom: 2 },
  steps: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 10,
    marginVertical: 8,
  },
  next: { fontFamily: font.rn.bold },
});
