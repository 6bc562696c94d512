import { useQuery, useQueryClient } from '@tanstack/react-query';
import { View } from 'react-native';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useCommunity } from '@/core/communities/useCommunity';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { shoppingListQuery } from '@/core/queries/nichePosts';
import { useMutation } from '@/core/writes/useMutation';
import { openOutside } from '@/device/links/openOutside';
import { useKindPost } from '@/features/niche/useKindPost';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { asStackLabel } from '@/kit/page/stackLabels';
import { TickRow } from '@/kit/rows/TickRow';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';
import { shareTextAppUrl } from '@/media/sharing/shareAppUrl';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { usePaneBack } from '@/shell/usePaneBack';

import {
  BuyCook05Buttons as ClearOrShare,
  BuyCook05Header as ShoppingHeader,
  BuyCook05Purpose as ShoppingPurpose,
} from './designs/BuyCook05';
import { listText } from './listText';
import { useTick } from './useTick';

/** What the reader buys for the recipes of a community. */
export function ShoppingList({ communityId }: { communityId: string }) {
  const back = usePaneBack();
  const client = useQueryClient();
  const { recipes: words } = useStrings();
  const { data: community } = useCommunity(communityId);
  useCommunityTheme(community);
  const list = shoppingListQuery(communityId);
  const query = useQuery(list);
  const items = query.data ?? [];
  const groups = Map.groupBy(items, ({ messageId }) => messageId);
  const tick = useTick(communityId);
  const clear = useMutation({
    mutationFn: () =>
      answerOf(
        api.DELETE('/v1/communities/{communityId}/shopping-list', { params: { path: { communityId } } }),
      ),
    onSuccess: (answer) => client.setQueryData(list.queryKey, answer.items),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  const hasTicked = items.some(({ checked }) => checked);
  return (
    <ProgramActionScreen
      top={<ShoppingHeader subPart={community?.name} onBack={back} />}
      bar={
        items.length > 0 ? (
          <ClearOrShare
            onClearTicked={() => clear.mutate()}
            onShareToWhatsApp={() => void openOutside(shareTextAppUrl('whatsapp', listText(items)))}
            buttons={{
              onClearTicked: { disabled: !hasTicked, loading: clear.isPending },
              // A list of which all is in the basket has no words to send.
              onShareToWhatsApp: { disabled: items.every(({ checked }) => checked) },
            }}
          />
        ) : null
      }
    >
      <ShoppingPurpose />
      {items.length === 0 ? (
        <ListState
          query={query}
          empty={<EmptyState kitIcon="bag" title={words.listEmpty} body={words.listEmptyBody} />}
        />
      ) : null}
      {[...groups].flatMap(([messageId, wanted], at) => [
        <RecipeHead
          key={`head ${messageId}`}
          communityId={communityId}
          messageId={messageId}
          first={at === 0}
        />,
        <Card key={messageId} kind="list" divided>
          {wanted.map(({ id, name, qty, checked }) => (
            <View key={id} style={{ paddingHorizontal: 14 }}>
              <TickRow
                label={qty ? `${name} · ${qty}` : name}
                value={checked}
                onChange={(now) => tick({ id, checked: now })}
              />
            </View>
          ))}
        </Card>,
      ])}
    </ProgramActionScreen>
  );
}

interface RecipeHeadProps {
  communityId: string;
  messageId: string;
  first: boolean;
}

function RecipeHead({ communityId, messageId, first }: RecipeHeadProps) {
  const { nicheA, lightKinds } = useStrings();
  const post = useKindPost(communityId, null, messageId).data;
  if (post?.kind !== 'recipe') return <SectionLabel first={first} text={lightKinds.shopping.title} />;
  const { title, serves } = (post.payload ?? {}) as { title?: string; serves?: number };
  return <SectionLabel first={first} text={dotted(title, serves ? nicheA.cook.servesN(serves) : null)} />;
}
asStackLabel(RecipeHead);
