/*
 * Shows the one input that suits a text of a post, chosen by the name of the text and, where
 * labels differ, by the type of the post. Every text travels as a single string, lists included,
 * so that the caller can hold them all alike and hand them to changesOf. Names with a shape of
 * their own are tried first: signs, lists, verdicts, pieces, last days and the view. What remains
 * is looked up in a table of labels and limits, and a name without an entry there gets the plain
 * caption field.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { useDay } from '@/core/clock/useTimely';
import { useStrings } from '@/core/locale/useStrings';
import { MARKET_VIEWS } from '@/core/posts/alertRecords';
import { parseLevel } from '@/core/posts/typedLevels';
import { signOf } from '@/features/cards/niche/signs';
import { LONGEST_TOPIC } from '@/features/chat/composer/MessageOptions';
import { ToolChips } from '@/kit/choices/ToolChips';
import { ClearAction } from '@/kit/fields/ClearAction';
import { DateTimeField } from '@/kit/fields/DateTimeField';
import { FormRow } from '@/kit/fields/FormRow';
import { LinkInput } from '@/kit/fields/LinkInput';
import { RowInput } from '@/kit/fields/RowInput';
import { TextField } from '@/kit/fields/TextField';
import { SectionLabel } from '@/kit/page/SectionLabel';

import { SIGN_TEXT_MAX } from '../../horoscope/horoscopeForm';
import { type PieceLine, pieceLines, piecesIn } from '../../look/pieceLines';
import { TagFields } from '../../look/TagEditor';
import { ACTIVITY_STEP_LINES, MATERIAL_LINES } from '../form/ActivityFields';
import { DAY_LINES } from '../form/ItineraryFields';
import { countedLabel, LinesField } from '../form/LinesField';
import { INGREDIENT_LINES, RECIPE_NAME_MAX, STEP_LINES } from '../form/RecipeFields';
import { ToolVerdictsField } from '../form/ReviewFields';
import { verdictLines, verdictRows } from '../verdicts';
import type { TextName } from './postTexts';

/**
 * The string is the whole value: a list comes as lines joined by line breaks, and a change hands
 * back all of its lines, not just the one that was typed in.
 */
interface TypedFieldProps {
  text: string;
  onChange: (text: string) => void;
}

interface PostFieldProps extends TypedFieldProps {
  name: TextName;
  /** Of the post. */
  type: string;
  /**
   * Asks for the focus, which reaches the plain inputs and the caption, but not the signs, lists,
   * verdicts, pieces, days or chips.
   */
  isFirst: boolean;
  /** Needs no label above it. */
  isAlone: boolean;
  /**
   * Shown just for the fields that come from the table of looks, since they alone pass an error to
   * their row.
   */
  isWrong: boolean;
}

/** The field for one text of a post, as in the form that it was written in. */
export function PostField({ name, type, isFirst, isAlone, isWrong, text, onChange }: PostFieldProps) {
  const { community, compose, lightKinds, nicheA, nicheB } = useStrings();
  // Looked up before the early returns below, because it calls a hook and React needs the same
  // hooks in the same order on each render, whatever the name is.
  const look = useLooks(type)[name];
  const field = { value: text, onChangeText: onChange, autoFocus: isFirst };
  const sign = signOf(name);
  // The signs share one kind of field that differs in its label, and autoFocus stands after the
  // spread so that it overrides isFirst.
  if (sign)
    return (
      <TextField
        {...field}
        multiline
        autoFocus={false}
        label={lightKinds.horoscope.signs[sign]}
        maxLength={SIGN_TEXT_MAX}
      />
    );
  if (name === 'ingredients' || name === 'steps' || name === 'days' || name === 'materials') {
    const { p25 } = nicheB;
    const isActivity = type === 'activity';
    // The steps of an activity and of a recipe share a name but not their hint and limits, so the
    // type decides between them; the other three lists need no such choice.
    const lines = {
      ingredients: { hint: compose.ingredientHelp, ...INGREDIENT_LINES },
      steps: isActivity
        ? { hint: p25.stepHelp, ...ACTIVITY_STEP_LINES }
        : { hint: compose.stepHelp, ...STEP_LINES },
      days: { hint: compose.stopsHelp, ...DAY_LINES },
      materials: { hint: p25.materialHelp, ...MATERIAL_LINES },
    }[name];
    const label = countedLabel(name === 'materials' ? p25.youNeedN : compose[name], text);
    return <LinesField {...lines} label={label} text={text} onChangeText={onChange} />;
  }
  if (name === 'verdicts') return <VerdictsField text={text} onChange={onChange} />;
  if (name === 'pieces') return <PiecesField text={text} onChange={onChange} />;
  // A deal ends at a time of day and a job closes on a day, so endsAt is picked as a date with a
  // time and deadline as a date alone.
  if (name === 'deadline' || name === 'endsAt')
    return <LastDayField mode={name === 'endsAt' ? 'datetime' : 'date'} text={text} onChange={onChange} />;
  if (name === 'view') return <ViewField text={text} onChange={onChange} />;
  if (look) {
    // The label and the optional mark belong to the row; what is left, such as maxLength,
    // multiline and keyboardType, goes to the input as its props.
    const { label, optional, ...input } = look;
    const { notAPrice, stopBeyond } = nicheA.alertForm;
    // wrongLevels names a stop for two reasons, and this tells them apart. A stop of 1,930 can be
    // read as a number, so its fault is where it lies; a stop of "soon" cannot, so the message is
    // that it is no price.
    const wrong = name === 'stop' && parseLevel(text) ? stopBeyond : notAPrice;
    const Input = name === 'url' || name === 'applyUrl' ? LinkInput : RowInput;
    return (
      <FormRow label={label} optional={optional} error={isWrong && wrong}>
        <Input {...field} {...input} aria-label={label} />
      </FormRow>
    );
  }
  // Reached by the body, and by any other name that has no look for this type. Without the visible
  // label the field still needs a name for screen readers, hence the aria-label.
  return (
    <TextField
      {...field}
      multiline
      label={isAlone ? undefined : compose.caption}
      aria-label={isAlone ? community.post.composer : undefined}
    />
  );
}

/**
 * Apart from label and optional, each key here is spread onto the input, so a new one must be a
 * prop that both RowInput and LinkInput take.
 */
interface Look {
  label: string;
  maxLength: number;
  multiline?: true;
  keyboardType?: 'decimal-pad';
  optional?: true;
}

/** The texts that are called something else in each form. */
function useLooks(type: string): Partial<Record<TextName, Look>> {
  // Names that PostField handles before it reads the look, such as deadline, endsAt, view and the
  // lists, have no entry here, because it would not be used.
  const { alertPosts, alertsForms, compose, feed, growth, lightKinds, lookForm, nicheA, nicheB } =
    useStrings();
  const { p25 } = nicheB;
  const job = nicheA.alertForm;
  // Without "as const" the true would widen to boolean, which does not fit the literal true that
  // Look asks for.
  const several = { multiline: true } as const;
  const optional = { optional: true } as const;
  switch (type) {
    case 'topic':
      return { title: { label: feed.topic.name, maxLength: LONGEST_TOPIC } };
    case 'recipe':
      return { title: { label: compose.recipeName, maxLength: RECIPE_NAME_MAX } };
    case 'itinerary':
      return { title: { label: growth.post.title, maxLength: 120 } };
    case 'activity':
      return {
        title: { label: p25.activityName, maxLength: 120 },
        ageBand: { label: p25.age, maxLength: 30, ...optional },
        safety: { label: p25.safety, maxLength: 200, ...several, ...optional },
      };
    case 'look':
      return { title: { label: lookForm.lookTitle, maxLength: 120 } };
    case 'stream':
      return {
        title: { label: lightKinds.streamPost.what, maxLength: 100 },
        url: { label: lightKinds.streamPost.link, maxLength: 2000 },
      };
    case 'review':
      return {
        title: { label: p25.reviewTitle, maxLength: 120 },
        testedOn: { label: p25.testedOn, maxLength: 80 },
        summary: { label: p25.summary, maxLength: 300, ...several },
        priceNote: { label: p25.priceNote, maxLength: 200 },
      };
    case 'fix':
      return {
        prompt: { label: p25.fixPrompt, maxLength: 2000, ...several },
        why: { label: p25.whyItWorks, maxLength: 500, ...several },
      };
    case 'job_alert':
      return {
        role: { label: alertPosts.role, maxLength: 120 },
        company: { label: alertPosts.company, maxLength: 120 },
        location: { label: job.city, maxLength: 120 },
        experience: { label: alertPosts.experience, maxLength: 60 },
        applyUrl: { label: alertPosts.applyLink, maxLength: 2000 },
        jobType: { label: job.mode, maxLength: 30, ...optional },
        salary: { label: alertsForms.alert.pay, maxLength: 60, ...optional },
        summary: { label: alertPosts.aboutRole, maxLength: 600, ...several, ...optional },
        body: { label: job.tip, maxLength: 2000, ...several, ...optional },
      };
    case 'deal':
      return {
        product: { label: alertPosts.product, maxLength: 160 },
        store: { label: alertPosts.store, maxLength: 60 },
        url: { label: alertPosts.storeLink, maxLength: 2000 },
        coupon: { label: alertPosts.coupon, maxLength: 40, ...optional },
        body: { label: job.yourTake, maxLength: 2000, ...several, ...optional },
      };
    case 'market_note': {
      // The three levels share one shape. All are optional, as a note can go without a target, and
      // an emptied one is left out when the note is written.
      const level = { maxLength: 12, keyboardType: 'decimal-pad', ...optional } as const;
      return {
        instrument: { label: alertPosts.instrument, maxLength: 60 },
        entry: { label: alertPosts.entry, ...level },
        target: { label: alertPosts.target, ...level },
        stop: { label: alertPosts.stopLoss, ...level },
        rationale: { label: job.whyOneLine, maxLength: 1000, ...several },
        body: { label: alertPosts.yourNote, maxLength: 2000, ...several, ...optional },
      };
    }
    default:
      return {};
  }
}

/**
 * Keeps the rows in its own state, seeded from the text on the first render. A later change of
 * text from outside does not reach them, so another post needs a freshly mounted field.
 */
function VerdictsField({ text, onChange }: TypedFieldProps) {
  const { verdictsN } = useStrings().nicheB.p25;
  // The lines leave out a row that has no name yet.
  const [rows, setRows] = useState(() => verdictRows(text));
  return (
    <View>
      <SectionLabel text={countedLabel(verdictsN, text)} />
      <ToolVerdictsField
        rows={rows}
        onChange={(changed) => {
          // Both are needed: the state keeps the unnamed row on the screen, while the caller gets
          // the lines without it.
          setRows(changed);
          onChange(verdictLines(changed));
        }}
      />
    </View>
  );
}

/** The pieces of a look keep their places on its photo. */
function PiecesField({ text, onChange }: TypedFieldProps) {
  // The lines drop the blank that somebody has just typed.
  const [pieces, setPieces] = useState(() => piecesIn(text));
  // The state holds the pieces exactly as typed and the caller gets their lines, so the two may
  // differ by a blank while somebody is typing.
  function change(changed: PieceLine[]) {
    setPieces(changed);
    onChange(pieceLines(changed));
  }
  return (
    <View style={{ gap: 12 }}>
      {pieces.map((piece) => (
        <TagFields
          key={piece.number}
          tag={piece}
          number={piece.number}
          onChange={({ product, price, url }) => {
            // A change may carry just one of the three, and ?? fills in the rest from the piece.
            // An emptied field arrives as an empty string, which ?? lets through, so a price or
            // link can be cleared.
            const typed = {
              product: product ?? piece.product,
              price: price ?? piece.price,
              url: url ?? piece.url,
            };
            // The piece is found by identity and keeps its number, which also is its React key.
            // Removing one does not renumber the others, so their inputs keep their focus and stay
            // tied to the same piece.
            change(pieces.map((each) => (each === piece ? { ...each, ...typed } : each)));
          }}
          onRemove={() => change(pieces.filter((each) => each !== piece))}
        />
      ))}
    </View>
  );
}

/**
 * The text is the key of the view, such as "bullish", and the chip's label is just for show.
 * Picking another chip replaces it.
 */
function ViewField({ text, onChange }: TypedFieldProps) {
  const { alertPosts, nicheA } = useStrings();
  return (
    <FormRow label={nicheA.alertForm.yourView}>
      <ToolChips
        variant="radio"
        options={MARKET_VIEWS.map((key) => ({ key, label: alertPosts.views[key] }))}
        isOn={(key) => key === text}
        onPick={onChange}
      />
    </FormRow>
  );
}

/**
 * Serves the deadline of a job and the end of a deal. Clearing it sends an empty string, which
 * changesOf turns into null in either case.
 */
function LastDayField({ mode, text, onChange }: TypedFieldProps & { mode: 'date' | 'datetime' }) {
  const { alertsForms, nicheA } = useStrings();
  const { closes } = mode === 'datetime' ? alertsForms.alert : nicheA.alertForm;
  // Days before today cannot be picked. With a time, the picker opens at 23:59, so that a chosen
  // day counts up to its end unless another time is set.
  const today = new Date(useDay());
  return (
    <FormRow optional label={closes} labelAction={<ClearAction value={text} onClear={() => onChange('')} />}>
      <DateTimeField
        bare
        mode={mode}
        label={closes}
        opensAt={mode === 'datetime' ? '23:59' : undefined}
        value={text}
        minimumDate={today}
        onChange={onChange}
      />
    </FormRow>
  );
}
