import { useTimely } from '@/core/clock/useTimely';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { glimpse } from '@/core/format/glimpse';
import { homeTime } from '@/core/format/homeTime';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { localPreview } from '@/core/realtime/lastMessagePreview';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row } from '@/kit/rows/Row';
import { RowEnd } from '@/kit/rows/RowEnd';
import { publicAssetUrl } from '@/media/publicAssetUrl';

interface CreatorPostRowProps {
  community: MyCommunity;
  groupId: string;
  line: string;
  at: string;
}

export function CreatorPostRow({ community, groupId, line, at }: CreatorPostRowProps) {
  const { chatMedia, final1121Home: words } = useStrings();
  const hindi = useLocale() === 'hi';
  const router = useWarmRouter();
  const time = useTimely((now) => homeTime(at, words, hindi, now));
  const { id, name, creatorName, creatorAvatarKey } = community;
  return (
    <Row
      leading={<PersonPhoto size={48} name={creatorName || name} uri={publicAssetUrl(creatorAvatarKey)} />}
      title={creatorName ? `${creatorName} · ${name}` : name}
      meta={glimpse(localPreview(line, chatMedia), words, hindi)}
      right={<RowEnd time={time} />}
      accessibilityLabel={words.aOpenPost(name)}
      onPress={() => router.push(`/(app)/community/${id}/groups/${groupId}`)}
    />
  );
}
