import { KitTile } from '@/kit/cards/KitTile';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Img } from '@/kit/pictures/Img';

interface ThingPictureProps {
  uri?: string | null;
  /** Stands for what has no picture. */
  icon: KitIconName;
  size: number;
}

/** What a creator offers, in front of its row. */
export function ThingPicture({ uri, icon, size }: ThingPictureProps) {
  const fallback = <KitTile icon={icon} size={size} />;
  if (!uri) return fallback;
  return (
    <Img
      uri={uri}
      w={size}
      h={size}
      fallback={fallback}
      style={{ width: size, height: size, borderRadius: 10 }}
    />
  );
}
