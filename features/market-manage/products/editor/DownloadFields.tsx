/*
 * The form section for a digital product: its file, and under more options its format, usage and
 * the fields of a pack. All values live in the shared form object, which each row reads and
 * writes, while the file has its own upload state there. A picked file goes from pickFile into the
 * pending uploads, and FileRow shows its progress, its error or the name of what is there.
 */
import { useRouter } from 'expo-router';

import { useOpensByItself } from '@/features/market/notes/unlocks';
import { mayIn } from '@/core/communities/mayIn';
import { useStrings } from '@/core/locale/useStrings';
import { pickDocuments } from '@/device/files/pickDocuments';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { MoreOptions } from '@/kit/forms/MoreOptions';
import { SwitchRow } from '@/kit/forms/SwitchRow';

import { toHref } from '@/shell/toHref';

import { DayRow } from '../DayRow';
import { TextRow } from './formRows';
import type { ProductEditing } from './useProductForm';

/** What only a digital product has. */
export function DownloadFields({ form }: { form: ProductEditing }) {
  const { productForm: words, forms } = useStrings();
  const { fields, set } = form;
  // Only there do members see a pack. Elsewhere one can still be taken back.
  const mayHavePack = form.community?.niche === 'ai_tools' || fields.packOn;
  return (
    <>
      <FormCard>
        <FileRow form={form} />
      </FormCard>
      <MoreOptions title={forms.moreOptions} summary={words.moreOfDownload} initiallyOpen={fields.packOn}>
        <TextRow form={form} field="format" label={words.format} maxLength={60} placeholder="PDF" />
        <TextRow form={form} field="kindWord" label={words.kindWord} maxLength={30} />
        <TextRow form={form} field="usage" label={words.usage} maxLength={120} />
        {mayHavePack ? (
          <SwitchRow title={words.pack} meta={words.packLine} on={fields.packOn} onChange={set('packOn')} />
        ) : null}
        {fields.packOn ? (
          <>
            <TextRow form={form} field="tools" label={words.tools} hint={words.toolsHint} maxLength={200} />
            <DayRow label={words.testedOn} value={fields.testedOn} onChange={set('testedOn')} />
            <TextRow form={form} field="sample" label={words.sample} maxLength={4000} multiline optional />
            {mayIn(form.community, 'creator') ? <PromptsRow form={form} /> : null}
          </>
        ) : null}
      </MoreOptions>
    </>
  );
}

/** A pack is filled before it is sold. */
function PromptsRow({ form: { communityId, product } }: { form: ProductEditing }) {
  const router = useRouter();
  const { market, productForm: words } = useStrings();
  // The prompts page needs the id of a saved product that already has a pack. Until then the row
  // says so and cannot be pressed.
  const page = product?.pack && toHref(`/community/${communityId}/market/prompts/${product.id}`);
  return (
    <FormRow
      label={market.promptsAndVersions}
      value={page ? words.promptCount(product.pack?.promptCount ?? 0) : words.promptsLater}
      onPress={page ? () => router.push(page) : undefined}
    />
  );
}

/** The file as it is, also a picture: what is sold is never made smaller. */
async function pickFile(file: ProductEditing['file']) {
  const [picked] = await pickDocuments({});
  // Closing the picker without a choice leaves the present upload as it is.
  if (!picked) return;
  // Uploads still pending are dropped only now that a new file is chosen, so the new one takes
  // their place. now() is asked here because the picker may have been open for a while.
  for (const { key } of file.now().pending) file.dismiss(key);
  // The callback opens the picker again, for an upload that needs the file chosen anew.
  await file.upload(picked, () => pickFile(file));
}

function FileRow({ form: { communityId, fields, file, product } }: { form: ProductEditing }) {
  // The hook has to stay on the left of ||: on the right it would be skipped whenever packOn is
  // true, and React needs the same hooks on every render.
  const opensByItself = useOpensByItself(communityId, product?.id) || fields.packOn;
  const { productForm: words, forms } = useStrings();
  const [upload] = file.pending;
  // The newest wins: a file being uploaded, then the last one finished, then the one saved with
  // the product.
  const name = upload?.name ?? file.done.at(-1)?.name ?? product?.file?.name;
  const pick = () => pickFile(file);
  // Many sell one issue after the other, such as the notes of each month.
  const isReplaced = file.done.length > 0 && product?.file && product.status !== 'draft';
  // The hint for a new file needs a finished upload, an earlier saved file and a product past its
  // draft.
  const hint = isReplaced ? words.newFileHint : words.fileHint;
  // Without a file the row warns, unless the product opens by itself and so can do without one. A
  // running or failed upload replaces this text with its own.
  const state = name ? hint : opensByItself ? null : words.noFileHint;
  return (
    <FormRow
      label={words.file}
      value={name}
      placeholder={words.pickFile}
      error={Boolean(upload?.error)}
      hint={upload ? (upload.error ? forms.photos.retry : forms.photos.uploadingPct(upload.pct)) : state}
      labelAction={
        upload ? (
          <FieldAction icon={null} title={words.clear} onPress={() => file.dismiss(upload.key)} />
        ) : null
      }
      onPress={() => void (upload?.error ? file.retry(upload.key, pick) : pick())}
    />
  );
}
