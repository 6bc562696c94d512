/*
 * Edits one tag of a look, by hand or by choosing something from the community's market. TagFields
 * holds the inputs and reports changes as partial fields, which the parent merges into the tag;
 * nothing is stored here. TagEditor puts a row of chips below those inputs, and a chosen chip
 * sends a whole piece through the same onChange.
 */
import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';

import { fromPaise } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { marketQuery } from '@/core/queries/market';
import { memberPicksQuery } from '@/core/queries/memberPicks';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { LinkInput } from '@/kit/fields/LinkInput';
import { MoneyInput } from '@/kit/fields/MoneyInput';

import type { LookTagDraft } from './lookDraft';

/**
 * The position is left out, so choosing a piece from the market cannot move the tag on the photo.
 */
type Piece = Omit<LookTagDraft, 'x' | 'y'>;

/** The shop's products and the picks, each as a tag would tell it. */
function useMarketPieces(communityId: string): Piece[] {
  // Both queries fall back to empty lists, so the chips appear as the answers come in, and the row
  // is hidden while there are none.
  const products = useQuery(marketQuery(communityId)).data?.products ?? [];
  const { picks = [], deals = [] } = useQuery(memberPicksQuery(communityId)).data ?? {};
  // Each piece has exactly one of pickId and productId, the other being null; the chips rely on
  // this for their key and for being selected. Products come first, then deals, then picks.
  return [
    ...products.map(({ id, name, pricePaise }) => ({
      product: name,
      price: fromPaise(pricePaise),
      url: '',
      pickId: null,
      productId: id,
    })),
    ...[...deals, ...picks].map(({ id, title, pricePaise, url }) => ({
      product: title,
      price: fromPaise(pricePaise),
      url,
      pickId: id,
      productId: null,
    })),
  ];
}

interface TagFieldsProps {
  tag: Pick<LookTagDraft, 'product' | 'price' | 'url'>;
  number: number;
  /**
   * Carries just the fields that change. Typing a link also sets pickId to null, which unselects a
   * chosen pick but leaves a chosen product linked.
   */
  onChange: (fields: Partial<Piece>) => void;
  onRemove: () => void;
  children?: ReactNode;
}

/** What a piece is called, what it costs and where it is sold. */
export function TagFields({ tag, number, onChange, onRemove, children }: TagFieldsProps) {
  const words = useStrings().lookForm;
  return (
    <FormCard title={words.piece(number)}>
      <FormRow
        label={words.name}
        labelAction={<FieldAction icon="trash" title={words.removePiece} onPress={onRemove} />}
      >
        <FieldInput
          maxLength={80}
          placeholder={words.namePh}
          value={tag.product}
          onChangeText={(product) => onChange({ product })}
        />
      </FormRow>
      <FormRow optional label={words.price}>
        <MoneyInput value={tag.price} onChangeText={(price) => onChange({ price })} />
      </FormRow>
      <FormRow optional label={words.link}>
        {/* A pick would lead to its own address, whatever is typed here. */}
        <LinkInput
          maxLength={500}
          placeholder={words.linkPh}
          value={tag.url}
          onChangeText={(url) => onChange({ url, pickId: null })}
        />
      </FormRow>
      {children}
    </FormCard>
  );
}

interface TagEditorProps extends TagFieldsProps {
  communityId: string;
  tag: LookTagDraft;
}

export function TagEditor({ communityId, ...fields }: TagEditorProps) {
  // Both are read here and also passed on within fields, so the chips and the inputs work on the
  // same tag.
  const { tag, onChange } = fields;
  const words = useStrings().lookForm;
  const pieces = useMarketPieces(communityId);
  return (
    <TagFields {...fields}>
      {pieces.length ? (
        <FormRow optional label={words.fromMarket}>
          <ChipRow bleed={0}>
            {pieces.map((piece) => {
              // Both ids have to match. A tag with neither matches no chip, as each piece has one:
              // a product with id p1 needs pickId null and productId p1. Pressing a linked chip
              // clears the ids and leaves name, price and link as they are; pressing another
              // replaces all five fields, typed words included.
              const linked = piece.pickId === tag.pickId && piece.productId === tag.productId;
              return (
                <Chip
                  key={piece.pickId ?? piece.productId}
                  variant="radio"
                  maxWidth={220}
                  label={piece.product}
                  selected={linked}
                  onPress={() => onChange(linked ? { pickId: null, productId: null } : piece)}
                />
              );
            })}
          </ChipRow>
        </FormRow>
      ) : null}
    </TagFields>
  );
}
