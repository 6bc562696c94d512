import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { Card } from '@/kit/cards/Card';
import { Toggle } from '@/kit/choices/Toggle';
import { FormRow } from '@/kit/fields/FormRow';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';
import { Text } from '@/kit/text/Text';

import { useTickItem } from '../../programs/useTickItem';
import { useTodayProgram } from '../../programs/useTodayProgram';

function Today({ communityId }: { communityId: string }) {
  const { program, day, left } = useTodayProgram(communityId);
  const tick = useTickItem(communityId, program?.id ?? '');
  if (!program || !day) return null;
  return (
    <Sample label={`${program.title} · day ${day.day} · ${left} left`}>
      <Card style={{ gap: 14 }}>
        {day.items.map(({ idx, title, detail, done }) => (
          <FormRow
            key={idx}
            label={title}
            value={detail}
            trailing={
              <Toggle
                accessibilityLabel={title}
                value={done}
                onValueChange={() => tick.mutate({ day: day.day, idx, done: !done })}
              />
            }
          />
        ))}
      </Card>
    </Sample>
  );
}

function Samples() {
  const { all } = useMyCommunities();
  if (all.length === 0) return <Text tone="muted">Sign in as a member who follows a program.</Text>;
  return all.map(({ id }) => <Today key={id} communityId={id} />);
}

export const section: GallerySection = { title: 'Program of today', Samples };
