/*
 * Shows a member's certificate for a challenge, and lets them correct the name on it, share a
 * message about it or save it as a picture. The challenge comes from the query, and its
 * certificate decides between the card and an empty state. The picture is a capture of the card on
 * screen, so layout has to measure the card before a save can have the right proportions. A
 * corrected name lives in this pane's state and flows back into the card, and so into the next
 * picture.
 */
import { useQuery } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';

import { useMine } from '@/core/communities/useMine';
import { dateParts } from '@/core/format/dates/dayWords';
import { dotted } from '@/core/format/dotted';
import { threeLetterMonths } from '@/core/format/shortDate';
import type { Challenge } from '@/contract/challenge';
import { useStrings } from '@/core/locale/useStrings';
import { challengeQuery } from '@/core/queries/challenges';
import { useAuth } from '@/core/session/useAuth';
import { useMutation } from '@/core/writes/useMutation';
import { readBytes } from '@/device/files/readFile';
import { captureForUpload } from '@/features/growth/share/card/cardImage';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { NameSheet } from '@/kit/forms/NameSheet';
import { Mark } from '@/kit/people/Mark';
import { Grad } from '@/kit/pictures/Grad';
import { EmptyState } from '@/kit/states/EmptyState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { saveFile } from '@/media/saveFile';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';
import { LoadFailed } from '@/shell/LoadFailed';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { usePaneBack } from '@/shell/usePaneBack';

interface CertificatePaneProps {
  communityId: string;
  challengeId: string;
}

/** The width of the saved picture, in pixels. */
const WIDTH = 1080;

/** For whoever was there every day. */
export function CertificatePane({ communityId, challengeId }: CertificatePaneProps) {
  // Hooks down to the query run on each render, before the early return below, which React needs
  // to keep their order.
  const back = usePaneBack();
  const { c } = useTheme();
  const {
    growth: { challenge: words },
    courseEnd: { certificate: naming },
  } = useStrings();
  // Without a session the name is an empty string, so the card and the name sheet still get text.
  const accountName = useAuth((auth) => auth.session?.account.displayName) ?? '';
  // A child may have taken part on a parent's phone.
  const [typed, setTyped] = useState<string | null>(null);
  // The sheet is mounted only while this is true, so it starts afresh from the current name each
  // time it opens.
  const [isNaming, setNaming] = useState(false);
  // Null means nothing was typed yet. With ?? any typed text wins over the account's name, even an
  // empty one, which is why the sheet is given words for an empty name.
  const name = typed ?? accountName;
  // Points at the view around the card, which is what gets captured. That view has its own
  // background, so the picture has one too, and collapsable={false} keeps it as a native view that
  // can be captured.
  const frame = useRef<ViewInstance | null>(null);
  // Height divided by width of the card as last laid out. It is a ref because only saving reads
  // it, and a change needs no redraw. Until the first layout it is 1, which would give a square
  // picture.
  const shape = useRef(1);
  // The card as it is drawn here: names are in any script.
  const save = useMutation({
    async mutationFn(fileName: string) {
      // Scales the height with the fixed width so the picture isn't stretched. A card laid out at
      // 360 by 480 has a shape of 1.333, which makes 1080 by 1440.
      const height = Math.round(WIDTH * shape.current);
      const file = await captureForUpload({ ref: frame.current, width: WIDTH, height, name: fileName });
      await saveFile({ name: file.name, data: await readBytes(file), mimeType: file.mimeType });
    },
    // Covers each step of the save: a failure while capturing, reading the bytes or writing the
    // file ends up in the same toast.
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  const { data: challenge, error, refetch } = useQuery(challengeQuery(communityId, challengeId));
  // Undefined while the challenge loads, and empty when this member has earned none. The branch
  // below tells the two apart by looking at the challenge.
  const certificate = challenge?.me.certificate;
  // Built ahead of the branches so that each state has a title and a way back. The subtitle joins
  // once the challenge is there.
  const top = <SubTop title={words.certificate} subtitle={challenge?.title} onBack={back} />;
  // The challenge is tested before the error: if one is loaded without a certificate, the member
  // reads that there is none, even when a later refetch failed. The error shows only with nothing
  // loaded, and the skeleton when there is neither. Past this point both values are known to be
  // present.
  if (!challenge || !certificate)
    return (
      <ProgramActionScreen top={top}>
        {challenge ? (
          <EmptyState
            kitIcon="certificate"
            title={words.noCertificate}
            body={words.certNoneBody(challenge.title)}
          />
        ) : error ? (
          <LoadFailed error={error} onBack={back} onRetry={() => void refetch()} />
        ) : (
          <SkeletonList variant="row" count={3} />
        )}
      </ProgramActionScreen>
    );
  // Sharing sends words with the title and the number of days, not the picture. Saving names the
  // file after the certificate's code, so pictures of different certificates can be told apart.
  return (
    <ProgramActionScreen
      top={top}
      bar={
        <ButtonRow>
          <Button
            variant="secondary"
            title={words.share}
            onPress={() => void shareOrCopy({ message: words.certShare(challenge.title, challenge.days) })}
          />
          <Button
            title={words.savePicture}
            loading={save.isPending}
            onPress={() => save.mutate(`certificate-${certificate.code}`)}
          />
        </ButtonRow>
      }
    >
      <View
        ref={frame}
        collapsable={false}
        style={{ backgroundColor: c.bg }}
        onLayout={({ nativeEvent: { layout } }) => {
          // Runs again when the size changes, for instance when a longer name wraps to a second
          // line, so the next save uses the new proportions.
          shape.current = layout.height / layout.width;
        }}
      >
        <ChallengeCertificateCard challenge={challenge} certificate={certificate} name={name} />
      </View>
      <Button variant="quiet" title={naming.correct} onPress={() => setNaming(true)} />
      {isNaming ? (
        <NameSheet
          title={naming.correct}
          label={naming.name}
          name={name}
          saveLabel={naming.saveShort}
          whyEmpty={naming.needsName}
          onSave={(wanted) => {
            // Changes the name on this card alone: nothing is sent to the account, and the
            // correction is gone once the pane unmounts.
            setTyped(wanted);
            setNaming(false);
          }}
          onClose={() => setNaming(false)}
        />
      ) : null}
    </ProgramActionScreen>
  );
}

interface CardProps {
  challenge: Challenge;
  /**
   * Not nullable here, so the pane has to rule out a missing certificate before it draws the card.
   */
  certificate: NonNullable<Challenge['me']['certificate']>;
  name: string;
}

function ChallengeCertificateCard({ challenge, certificate, name }: CardProps) {
  const { c } = useTheme();
  const words = useStrings().growth.challenge;
  // May find nothing, and then the block with the community's mark and its creator is left out
  // while the rest of the card stands.
  const from = useMine(challenge.communityId);
  // It is shown around for years.
  const day = threeLetterMonths(
    dateParts(certificate.issuedAt, { day: 'numeric', month: 'short', year: 'numeric' }),
  );
  // All that is drawn inside this card ends up in the saved picture, so controls such as the
  // naming button belong outside it.
  return (
    <Card style={styles.card}>
      <View style={styles.band}>
        <Grad colors={c.gradient} radius={0} />
      </View>
      <Text style={[typeStyle('meta'), { color: c.meta }]}>{words.certFor}</Text>
      <Text role="heading" style={[styles.name, { color: c.ink }]}>
        {name}
      </Text>
      <Text style={[typeStyle('body'), styles.centred, { color: c.ink2 }]}>
        {words.certLine(challenge.days, challenge.title)}
      </Text>
      <Text style={[typeStyle('meta'), { color: c.meta }]}>{dotted(day, certificate.code)}</Text>
      {from ? (
        <View style={styles.from}>
          <Mark ring={false} size={36} name={from.name} uri={publicAssetUrl(from.avatarKey)} />
          <View style={styles.names}>
            <Text style={[typeStyle('row'), { color: c.ink }]}>{from.name}</Text>
            <Text style={[typeStyle('meta'), { color: c.meta }]}>{from.creatorName}</Text>
          </View>
        </View>
      ) : null}
    </Card>
  );
}

/**
 * The band is taken out of the flow and lies across the top 10 points. The card's top padding of
 * 34 keeps the first line clear of it, and the hidden overflow cuts the band to the card's
 * outline.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 12, paddingTop: 34, paddingBottom: 24, overflow: 'hidden' },
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: 10 },
  name: { fontFamily: font.rn.extrabold, fontSize: 28, lineHeight: 34, textAlign: 'center' },
  from: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    maxWidth: '100%',
    marginTop: 8,
  },
  names: { flexShrink: 1 },
  centred: { textAlign: 'center' },
});
