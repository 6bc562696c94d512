/*
 * Lists what has been checked about a creator, as rows of one card: the credentials, then a SEBI
 * number where no credential tells of it already, then the verified identity. Everything is read
 * from the profile that is passed in, and nothing is fetched or kept here.
 */
import { StyleSheet, View } from 'react-native';

import type { CreatorPublicProfile } from '@/contract/creator';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Row } from '@/kit/rows/Row';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { VerifiedTick } from '@/kit/people/VerifiedTick';

import { RoundMark } from './RoundMark';

/**
 * Marks the credentials and the SEBI row alike; the identity row takes the theme's primary colour
 * instead.
 */
const GREEN = '#1FA36B';

/** What of a creator has been checked. */
export function Trust({ profile }: Pick<CreatorPublicProfile, 'profile'>) {
  const { c } = useTheme();
  const { creatorProfile, shell } = useStrings();
  const { credentials, sebiRegistrationNo, verified } = profile;
  // At least one credential or a verified identity is needed; a registration number alone does not
  // open the section.
  if (!credentials.length && !verified) return null;
  // A credential whose type starts with "sebi" stands for the registration, so the separate row
  // with the number is left out and it is not told twice.
  const toldSebi = credentials.some(({ type }) => type.startsWith('sebi'));
  // Number(verified) adds one for the identity, so two credentials and a verified identity are
  // told as 3. In a credential's row the absent details are filtered out, and when none are left
  // the empty string gives way to the general credMeta wording.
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
            key={[type, givenBy, issuedYear, validUntil].join(' ')}
            wrap
            leading={<RoundMark icon="certificate" color={GREEN} />}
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
            leading={<RoundMark icon="certificate" color={GREEN} />}
            title={`SEBI ${sebiRegistrationNo}`}
          />
        ) : null}
        {verified ? (
          <Row
            leading={<RoundMark icon="shield" color={c.primarySolid} />}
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
