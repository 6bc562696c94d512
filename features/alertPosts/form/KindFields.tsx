import { useDay } from '@/core/clock/useTimely';
import { useStrings } from '@/core/locale/useStrings';
import { MARKET_VIEWS } from '@/core/posts/alertRecords';
import { ToolChips } from '@/kit/choices/ToolChips';
import { ClearAction } from '@/kit/fields/ClearAction';
import { DateTimeField } from '@/kit/fields/DateTimeField';
import { FormPair } from '@/kit/fields/FormPair';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';

import { HORIZONS } from './alertForm';
import { type AlertFields, LinkRow, TextRow } from './fields';

interface KindFieldsProps {
  fields: AlertFields;
  communityId: string;
}

export function JobFields({ fields, communityId }: KindFieldsProps) {
  const { alertPosts, alertsForms, nicheA } = useStrings();
  const words = nicheA.alertForm;
  const today = new Date(useDay());
  const { text, set, errorOf } = fields;
  return (
    <>
      <TextRow
        fields={fields}
        name="role"
        label={alertPosts.role}
        placeholder={words.roleHint}
        maxLength={120}
      />
      <TextRow
        fields={fields}
        name="company"
        label={alertPosts.company}
        placeholder={words.companyHint}
        maxLength={120}
      />
      <TextRow
        fields={fields}
        name="location"
        label={words.city}
        placeholder={words.cityHint}
        maxLength={120}
      />
      <TextRow
        fields={fields}
        name="experience"
        label={alertPosts.experience}
        placeholder={words.experienceHint}
        maxLength={60}
      />
      <LinkRow
        fields={fields}
        name="applyUrl"
        label={alertPosts.applyLink}
        placeholder={words.applyPlaceholder}
        communityId={communityId}
      />
      <TextRow
        optional
        fields={fields}
        name="jobType"
        label={words.mode}
        placeholder={words.modeHint}
        maxLength={30}
      />
      <TextRow
        optional
        fields={fields}
        name="salary"
        label={alertsForms.alert.pay}
        placeholder={words.payHint}
        maxLength={60}
      />
      {text.noDeadline ? null : (
        <FormRow optional label={words.closes} error={errorOf('closes')}>
          <DateTimeField
            bare
            mode="date"
            label={words.closes}
            value={text.closes}
            minimumDate={today}
            onChange={(closes) => set({ closes })}
          />
        </FormRow>
      )}
      <TextRow
        optional
        multiline
        fields={fields}
        name="summary"
        label={alertPosts.aboutRole}
        placeholder={alertPosts.aboutRolePlaceholder}
        maxLength={600}
      />
      <TextRow
        optional
        fields={fields}
        name="note"
        label={words.tip}
        placeholder={words.tipHint}
        maxLength={2000}
      />
    </>
  );
}

export function NoteFields({ fields, registered }: { fields: AlertFields; registered: boolean }) {
  const { alertPosts, nicheA } = useStrings();
  const words = nicheA.alertForm;
  const today = new Date(useDay());
  const { text, set, errorOf } = fields;
  const level = { fields, keyboardType: 'decimal-pad', maxLength: 12 } as const;
  return (
    <>
      {registered ? (
        <FormRow label={words.yourView}>
          <ToolChips
            variant="radio"
            options={MARKET_VIEWS.map((key) => ({ key, label: alertPosts.views[key] }))}
            isOn={(key) => key === text.view}
            onPick={(view) => set({ view })}
          />
        </FormRow>
      ) : null}
      <TextRow
        fields={fields}
        name="instrument"
        label={alertPosts.instrument}
        placeholder={alertPosts.instrumentHint}
        maxLength={60}
      />
      {registered ? (
        <FormPair>
          <TextRow key="entry" {...level} optional name="entry" label={alertPosts.entry} />
          <TextRow key="target" {...level} optional name="target" label={alertPosts.target} />
        </FormPair>
      ) : null}
      {registered ? <TextRow {...level} optional name="stop" label={alertPosts.stopLoss} /> : null}
      <TextRow
        multiline
        fields={fields}
        name="rationale"
        label={words.whyOneLine}
        placeholder={alertPosts.rationaleHint}
        maxLength={1000}
      />
      <FormRow optional label={alertPosts.horizon}>
        <ToolChips
          variant="radio"
          options={HORIZONS.map((key) => ({ key, label: alertPosts.horizons[key] }))}
          isOn={(key) => key === text.horizon}
          onPick={(horizon) => set({ horizon })}
        />
      </FormRow>
      <FormRow
        optional
        label={words.closesOn}
        labelAction={<ClearAction value={text.noteCloses} onClear={() => set({ noteCloses: '' })} />}
        error={errorOf('noteCloses')}
      >
        <DateTimeField
          bare
          mode="date"
          label={words.closesOn}
          placeholder={words.closesAuto}
          value={text.noteCloses}
          minimumDate={today}
          onChange={(noteCloses) => set({ noteCloses })}
        />
      </FormRow>
      <FormRow
        optional
        label={alertPosts.dataAsOfLabel}
        hint={registered ? undefined : alertPosts.dataAsOfHint}
      >
        <DateTimeField
          bare
          mode="date"
          label={alertPosts.dataAsOfLabel}
          value={text.dataAsOf}
          onChange={(dataAsOf) => set({ dataAsOf })}
        />
      </FormRow>
      <TextRow
        optional
        multiline
        fields={fields}
        name="note"
        label={alertPosts.yourNote}
        placeholder={alertPosts.noteHintBy.market_note}
        maxLength={2000}
      />
    </>
  );
}

/** Where the market stands before it opens. */
export function SnapshotFields({ fields }: { fields: AlertFields }) {
  const words = useStrings().nicheA.alertForm;
  return (
    <>
      <FormPair>
        <TextRow
          key="level"
          optional
          fields={fields}
          name="level"
          label={words.indexLevel}
          placeholder="24,310"
          keyboardType="decimal-pad"
          maxLength={12}
        />
        <TextRow
          key="change"
          optional
          fields={fields}
          name="change"
          label={words.changePct}
          placeholder="+0.4"
          keyboardType="numbers-and-punctuation"
          maxLength={7}
        />
      </FormPair>
      <TextRow
        optional
        fields={fields}
        name="opensAt"
        label={words.opensAt}
        placeholder="9:15"
        keyboardType="numbers-and-punctuation"
        maxLength={5}
      />
      <TextRow
        optional
        fields={fields}
        name="preOpen"
        label={words.preOpenLine}
        placeholder={words.preOpenHint}
        maxLength={160}
      />
    </>
  );
}

export function DealFields({ fields, communityId, storeHint }: KindFieldsProps & { storeHint?: string }) {
  const { alertPosts, alertsForms, nicheA } = useStrings();
  const words = nicheA.alertForm;
  const today = new Date(useDay());
  const { text, set, errorOf, leave } = fields;
  return (
    <>
      <TextRow
        fields={fields}
        name="product"
        label={alertPosts.product}
        placeholder={alertPosts.productHint}
        maxLength={160}
      />
      <FormPair>
        <TextRow key="price" fields={fields} name="price" label={words.dealPrice}>
          <MoneyInput
            aria-label={words.dealPrice}
            placeholder="38,999"
            maxLength={12}
            value={text.price}
            onChangeText={(price) => set({ price })}
            onBlur={() => leave('price')}
          />
        </TextRow>
        <TextRow key="mrp" optional fields={fields} name="mrp" label={words.usualPrice}>
          <MoneyInput
            aria-label={words.usualPrice}
            placeholder="44,999"
            maxLength={12}
            value={text.mrp}
            onChangeText={(mrp) => set({ mrp })}
          />
        </TextRow>
      </FormPair>
      <LinkRow
        fields={fields}
        name="storeUrl"
        label={alertPosts.storeLink}
        placeholder={words.linkHint}
        communityId={communityId}
      />
      <TextRow
        fields={fields}
        name="store"
        label={alertPosts.store}
        placeholder={storeHint ?? words.storeHint}
        maxLength={60}
      />
      <FormRow
        optional
        label={alertsForms.alert.closes}
        labelAction={<ClearAction value={text.ends} onClear={() => set({ ends: '' })} />}
        error={errorOf('ends')}
      >
        <DateTimeField
          bare
          label={alertsForms.alert.closes}
          opensAt="23:59"
          value={text.ends}
          minimumDate={today}
          onChange={(ends) => set({ ends })}
        />
      </FormRow>
      <TextRow
        optional
        multiline
        fields={fields}
        name="note"
        label={words.yourTake}
        placeholder={alertPosts.noteHintBy.deal}
        maxLength={2000}
      />
      <TextRow
        optional
        fields={fields}
        name="coupon"
        label={alertPosts.coupon}
        placeholder={alertPosts.couponPh}
        autoCapitalize="characters"
        autoCorrect={false}
        maxLength={40}
      />
    </>
  );
}
