import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { QueueFilter, Submission } from '@/contract/tasks';
import { useStrings } from '@/core/locale/useStrings';
import { queueQuery } from '@/core/queries/tasks';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { ToolChips } from '@/kit/choices/ToolChips';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SubTop } from '@/kit/top/SubTop';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';
import { usePaneBack } from '@/shell/usePaneBack';

import { usePageWords } from '../send/pieces';
import { queueLine } from './queueLine';

const FILTERS = {
  submitted: {},
  reviewing: { status: 'reviewing' },
  returned: { status: 'returned' },
  late: { late: true },
} as const satisfies Record<string, QueueFilter>;
type Filter = keyof typeof FILTERS;

/** Sent work that waits for its reviewers, and what they did with it. */
export function ReviewQueue({ communityId }: { communityId: string }) {
  const back = usePaneBack();
  const { tasks } = useStrings();
  const words = tasks.review;
  const { sub } = usePageWords(communityId);
  const [filter, setFilter] = useState<Filter>('submitted');
  const query = useQuery(queueQuery(communityId, FILTERS[filter]));
  const counts = query.data?.counts;
  const list = query.data?.submissions ?? [];
  return (
    <ProgramActionScreen top={<SubTop title={words.title} subtitle={sub} onBack={back} />}>
      <ToolChips
        scroll
        variant="radio"
        options={(Object.keys(FILTERS) as Filter[]).map((key) => ({
          key,
          label: words.filters[key],
          count: counts?.[key],
        }))}
        isOn={(key) => key === filter}
        onPick={setFilter}
      />
      {list.length === 0 ? (
        <ListState
          query={query}
          empty={<EmptyState kitIcon="check" title={words.none} body={words.noneBody} />}
        />
      ) : (
        <Card kind="list" divided>
          {list.map((sent, index) => (
            <QueueRow key={sent.id} communityId={communityId} sent={sent} index={index} />
          ))}
        </Card>
      )}
    </ProgramActionScreen>
  );
}

interface QueueRowProps {
  communityId: string;
  sent: Submission;
  index: number;
}

export function QueueRow({ communityId, sent, index }: QueueRowProps) {
  const router = useRouter();
  const strings = useStrings();
  const words = strings.tasks;
  const open = () => router.push(toHref(`/community/${communityId}/submissions/${sent.id}`));
  const isNew = sent.status === 'submitted';
  return (
    <Row
      wrap
      unread={isNew}
      leading={<MemberMark s={sent} index={index} />}
      title={sent.memberName ?? sent.alias}
      meta={queueLine(sent, strings)}
      right={
        <Button
          variant="mini"
          miniTone={isNew ? 'p' : 'soft'}
          title={isNew ? words.review.start : words.open}
          onPress={open}
        />
      }
      onPress={open}
    />
  );
}

const TONES = ['green', 'blue', 'orange', 'violet', 'red'] as const;

function MemberMark({ s, index }: { s: Submission; index: number }) {
  const name = s.memberName ?? s.alias;
  if (s.memberAvatarKey) return <PersonPhoto name={name} uri={publicAssetUrl(s.memberAvatarKey)} size={40} />;
  return <KitTile round size={40} letters={[...name][0]?.toUpperCase()} tone={TONES[index % TONES.length]} />;
}
