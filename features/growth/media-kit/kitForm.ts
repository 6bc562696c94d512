/*
 * Turns a stored media kit into the plain values that form fields edit, and those values back into
 * a change for the server. kitText and kitBody are the pair for one editor, workText and workBody
 * for the other, and both share pitchOf and pitchBody. On the way out null becomes an empty text
 * or list; on the way back texts are trimmed and unusable rows are dropped.
 */
import type { AudienceShare, KitFormat, MediaKit, MediaKitChange } from '@/contract/brands';

/**
 * The cap applies to rupees, before the step to paise, so the highest price is 1,000,000,000
 * paise. A text without digits gives Number(''), which is 0.
 */
const MOST_RUPEES = 10_000_000;

/** A typed price, in whole rupees, as paise. Everything but digits is passed over. */
export const wholePaise = (typed: string) => Math.min(Number(typed.replace(/\D/g, '')), MOST_RUPEES) * 100;

/** A stored price as a field shows it. */
export const shownPrice = (paise: number | null | undefined) =>
  paise ? String(Math.round(paise / 100)) : '';

/**
 * Spaces alone trim to '', which is falsy, and so become null.
 */
const orNull = (typed: string) => typed.trim() || null;

/** What both editors of a kit have in common. */
const pitchOf = (kit: MediaKit) => ({
  pitchLine: kit.pitchLine ?? '',
  fromPrice: shownPrice(kit.fromPaise),
  replyTimeLabel: kit.replyTimeLabel ?? '',
  formats: kit.formats,
});
type Pitch = ReturnType<typeof pitchOf>;

/**
 * A blank price is tested before wholePaise, which would make it 0: blank means no price and is
 * sent as null, while a typed "0" is sent as 0.
 */
const pitchBody = ({ pitchLine, fromPrice, replyTimeLabel, formats }: Pitch) => ({
  pitchLine: orNull(pitchLine),
  fromPaise: fromPrice.trim() ? wholePaise(fromPrice) : null,
  replyTimeLabel: orNull(replyTimeLabel),
  formats: formats.flatMap((format) =>
    format.title.trim() ? [{ ...format, title: format.title.trim() }] : [],
  ),
});

export const kitText = (kit: MediaKit) => ({
  ...pitchOf(kit),
  city: kit.city ?? '',
  languages: kit.languages ?? '',
  showMembers: kit.showMembers,
  showEngagement: kit.showEngagement,
});
export type KitText = ReturnType<typeof kitText>;

export const kitBody = ({ city, languages, showMembers, showEngagement, ...pitch }: KitText) =>
  ({
    ...pitchBody(pitch),
    city: orNull(city),
    languages: orNull(languages),
    showMembers,
    showEngagement,
  }) satisfies MediaKitChange;

/**
 * These keys choose the groups and their order on the drawn kit. They must match keys of
 * `audience` as well as the strings that name the groups.
 */
export const AUDIENCE = ['ageBands', 'topCities', 'professions'] as const;

export const workText = (kit: MediaKit) => ({
  ...pitchOf(kit),
  brands: kit.brands.map(({ name }) => name),
  ageBands: kit.audience.ageBands ?? [],
  topCities: kit.audience.topCities ?? [],
  professions: kit.audience.professions ?? [],
});
export type WorkText = ReturnType<typeof workText>;

/**
 * Rows without a name or with a share of 0 or less are dropped. The sum of the shares is not
 * checked.
 */
const sharesBody = (rows: readonly AudienceShare[]) =>
  rows.flatMap(({ label, percent }) =>
    label.trim() && percent > 0 ? [{ label: label.trim(), percent: Math.min(100, percent) }] : [],
  );

/**
 * The three audience groups are sent even when empty, as [], so clearing a group really empties
 * it.
 */
export const workBody = ({ brands, ageBands, topCities, professions, ...pitch }: WorkText) =>
  ({
    ...pitchBody(pitch),
    brands: brands.flatMap((name) => (name.trim() ? [{ name: name.trim() }] : [])),
    audience: {
      ageBands: sharesBody(ageBands),
      topCities: sharesBody(topCities),
      professions: sharesBody(professions),
    },
  }) satisfies MediaKitChange;

/**
 * Until it is given a title, pitchBody leaves such a row out of what is sent.
 */
export const emptyFormat: KitFormat = { kind: 'other', title: '', fromPaise: 0, terms: null };
