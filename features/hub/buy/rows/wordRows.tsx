import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { KitTile } from '@/kit/cards/KitTile';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

import { OfferRow } from './OfferRow';

interface Titled {
  title: string;
  onPress: () => void;
}

interface Worded extends Titled {
  meta: string;
  verb: string;
}

interface Hosted {
  photo: string | null;
  creatorName: string;
}

export function RecipeRow({ minutes, tag, ...row }: Titled & { minutes: number | null; tag: string | null }) {
  const { buyRows } = useStrings().nicheB;
  return (
    <OfferRow
      {...row}
      leading={<KitTile icon="utensils" art="orange" size={48} />}
      meta={dotted(minutes !== null && minutes > 0 && buyRows.minutes(minutes), tag)}
      mini={buyRows.cook}
    />
  );
}

export const CourseRow = ({ verb, ...row }: Worded & { onPressIn?: () => void }) => (
  <OfferRow {...row} leading={<KitTile icon="code" art="green" size={48} />} mini={verb} />
);

export const SpeakRow = ({ verb, video, ...row }: Worded & { video: boolean }) => (
  <OfferRow {...row} leading={<KitTile icon={video ? 'video' : 'phone'} size={44} />} mini={verb} />
);

export const PhotoRow = ({ verb, photo, creatorName, ...row }: Worded & Hosted) => (
  <OfferRow {...row} leading={<PersonPhoto name={creatorName} uri={photo} size={44} />} mini={verb} />
);

interface ApplyRowProps extends Titled, Hosted {
  line: string;
  /** Follows the line directly. */
  tail?: string;
  applied: boolean;
}

export function ApplyRow({ line, tail, applied, photo, creatorName, ...row }: ApplyRowProps) {
  const { c } = useTheme();
  const { nicheB, community } = useStrings();
  return (
    <OfferRow
      {...row}
      leading={<PersonPhoto name={creatorName} uri={photo} size={44} />}
      cut="meta"
      meta={
        <>
          <Text style={{ color: c.gold.ink }}>{line}</Text>
          {tail}
        </>
      }
      mini={applied ? community.buy.verbs.open : nicheB.mastermind.apply}
    />
  );
}
