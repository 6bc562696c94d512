import { View } from 'react-native';

import type { ProfileLink } from '@/contract/profile';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { openOutside } from '@/device/links/openOutside';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { LINK_KIND_ICONS } from '@/shell/menu/linkPage';

interface PageLinksProps {
  links: ProfileLink[];
  /** Whose page counts what is opened; nobody's while its owner looks at it. */
  handle?: string;
}

/** The links of a page; each opens outside the app. */
export function PageLinks({ links, handle }: PageLinksProps) {
  const { creatorProfile: texts } = useStrings();
  if (!links.length) return null;
  const open = ({ url }: ProfileLink) => {
    void openOutside(url);
    if (!handle) return;
    const params = { path: { handle } };
    void api.POST('/v1/creators/{handle}/profile/taps', { params, body: { url } }).catch(() => undefined);
  };
  return (
    <View>
      <SectionLabel first text={texts.links} />
      <Card kind="list" divided>
        {links.map((link, at) => (
          <Row
            // The same address may stand there twice.
            // eslint-disable-next-line react/no-array-index-key
            key={`${link.url} ${at}`}
            leading={<KitTile icon={LINK_KIND_ICONS[link.kind] ?? 'link'} size={40} />}
            title={link.label}
            meta={link.description ?? undefined}
            accessibilityLabel={link.label}
            role="link"
            chevron
            onPress={() => open(link)}
          />
        ))}
      </Card>
    </View>
  );
}
