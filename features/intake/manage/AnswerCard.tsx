/*
 * Draws one member's answers as a stack of cards, one for each run of items under the same
 * heading, with the member's photo and name on top of the first. Each item then picks its own
 * form: a file with a button that opens it, a grid of photos, or plain text. File names and links
 * are looked up by asset id through the query cache, as the answer itself holds just the id.
 */
import { queryOptions, useQuery } from '@tanstack/react-query';

import type { IntakeAnswer, IntakeAnswerItem } from '@/contract/intake';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { Tag } from '@/kit/marks/Tag';
import { Stack } from '@/kit/page/Stack';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row } from '@/kit/rows/Row';
import { lookupAsset } from '@/media/assets/lookupAsset';
import { useOpenAsset } from '@/media/assets/useOpenAsset';
import { PhotoGrid } from '@/media/private/PhotoGrid';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { answerText, photoIds } from '../answers';
import { sectionRuns } from '../questions';
import { shownItems } from './answerMeta';

/** One member's answers, under the headings of the form. */
export function AnswerCard({ answer, meta }: { answer: IntakeAnswer; meta: string }) {
  const { intake, manageTab } = useStrings();
  const name = answer.memberName ?? answer.alias ?? intake.answers.member;
  // A card takes the key of its first item, so a run must hold at least one item and item keys
  // must not repeat within an answer.
  return (
    <Stack>
      {sectionRuns(shownItems(answer.items, name)).map(({ section, fields }, at) => (
        <FormCard key={fields[0]!.key} title={section}>
          {at === 0 ? (
            <Row
              leading={<PersonPhoto name={name} uri={publicAssetUrl(answer.memberAvatarKey)} size={40} />}
              title={name}
              meta={meta}
              style={{ paddingHorizontal: 0, paddingVertical: 0 }}
              right={answer.opened === false ? <Tag tone="soft" label={manageTab.intake.newTag} /> : null}
            />
          ) : null}
          {fields.map((item) => (
            <ItemRow key={item.key} item={item} />
          ))}
        </FormCard>
      ))}
    </Stack>
  );
}

/**
 * Files and photos are tried first. An upload without an id, or photos without any, falls through
 * to the text row, which also tells when an item was deleted.
 */
function ItemRow({ item: { label, type, value, deleted } }: { item: IntakeAnswerItem }) {
  const { answers: words, sent } = useStrings().intake;
  const ids = type === 'photos' ? photoIds(value) : [];
  if (type === 'upload' && typeof value === 'string' && value)
    return <FileRow label={label} assetId={value} />;
  if (ids.length > 0)
    return (
      <FormRow label={label}>
        <PhotoGrid ids={ids} label={label} logged />
      </FormRow>
    );
  // The dash stands in for an empty text only: a number 0 has already become '0' here and is shown
  // as such.
  const text = deleted ? sent.deleted : answerText(type, value, words.yes, words.no);
  return <FormRow label={label} value={text || '—'} />;
}

/**
 * The key holds the asset id alone, so rows for the same file share one lookup, which counts as
 * fresh for a minute.
 */
const uploadedFileQuery = (assetId: string) =>
  queryOptions({
    queryKey: ['uploads', 'asset', assetId],
    staleTime: 60_000,
    queryFn: () => lookupAsset(assetId),
  });

function FileRow({ label, assetId }: { label: string; assetId: string }) {
  const words = useStrings().intake.answers;
  const file = useQuery(uploadedFileQuery(assetId)).data;
  const opening = useOpenAsset();
  // Until the lookup has brought a link, a press does nothing. Null names and types become
  // undefined for the opener.
  const open = () =>
    file?.downloadUrl &&
    opening.mutate({
      url: file.downloadUrl,
      name: file.filename ?? undefined,
      mimeType: file.mimeType ?? undefined,
    });
  return (
    <FormRow
      label={label}
      value={file?.filename ?? words.file}
      trailing={
        <Button
          variant="mini"
          icon="external-link"
          title={words.open}
          loading={opening.isPending}
          onPress={open}
        />
      }
    />
  );
}
