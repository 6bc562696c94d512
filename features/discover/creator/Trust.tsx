import { StyleSheet, View } from 'react-native';

import type { CreatorPublicProfile } from '@/contract/creator';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { VerifiedTick } from '@/kit/people/VerifiedTick';

/** What of a creator has been checked. */
export function Trust({ profile }: Pick<CreatorPublicProfile, 'profile'>) {
  const { creatorProfile, shell } = useStrings();
  const { credentials, sebiRegistrationNo, verified } = profile;
  if (!credentials.length && !verified) return null;
  const toldSebi = credentials.some(({ type }) => type.startsWith('sebi'));
  return (
    <View>
      <SectionLabel
        first
        text={creatorProfile.credentials}
        sub={creatorProfile.credentialsMeta(credentials.length + Number(verified))}
      />
      <Card kind="list" divided>
        {credentials.map(({ type, label, givenBy, issuedYear, validUntil }) => (
          <Row
            key={type + label}
            wrap
            leading={<KitTile icon="certificate" tone="green" size={40} />}
            title={label}
            meta={
              [givenBy, issuedYear, validUntil && shell.creator.validUntil(shortDate(validUntil))]
                .filter(Boolean)
                .join(' · ') || shell.creator.credMeta
            }
          />
        ))}
        {sebiRegistrationNo && !toldSebi ? (
          <Row
            leading={<KitTile icon="certificate" tone="green" size={40} />}
            title={`SEBI ${sebiRegistrationNo}`}
          />
        ) : null}
        {verified ? (
          <Row
            leading={<KitTile icon="shield" tone="blue" size={40} />}
            title={
              <View style={styles.line}>
                <Text style={typeStyle('row')}>{creatorProfile.idVerified}</Text>
                <VerifiedTick />
              </View>
            }
          />
        ) : null}
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({ line: { flexDirection: 'row', alignItems: 'center' } });
