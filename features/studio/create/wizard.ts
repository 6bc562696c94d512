import type { LocaleCode } from '@/contract/account';
import type { CommunityChange, NewCommunity, StarterKit } from '@/contract/community';
import type { ConsentPair, ConsentState } from '@/contract/consent';
import type { HueKey } from '@/contract/hue';
import type { NicheKey } from '@/contract/niche';
import type { CreatorPlan } from '@/contract/plans';
import { nicheInfo } from '@/kit/theme/niches';
import { defaultOn, offerRows } from '@/shell/niche/offerRows';
import { hubTileOf } from '@/shell/niche/HubPlaceKey';
import type { NichePreset, StarterGroup } from '@/shell/niche/NichePreset';

import { handleFrom } from './handleFrom';

/** What a creator says of a community that is to be. */
export interface Wizard {
  name: string;
  /** Null: made from the name. */
  typedHandle: string | null;
  niche: NicheKey | null;
  /** Null: the colour of its topic. */
  theme: HueKey | null;
  about: string;
  avatarKey: string | null;
  coverKey: string | null;
  languages: string[];
  /** What was switched by hand; the rest is as its topic proposes. */
  shown: Record<string, boolean>;
  plan: 'free' | 'pro';
}

export const EMPTY: Wizard = {
  name: '',
  typedHandle: null,
  niche: null,
  theme: null,
  about: '',
  avatarKey: null,
  coverKey: null,
  languages: [],
  shown: {},
  plan: 'free',
};

export const handleOf = ({ typedHandle, name }: Wizard) => handleFrom(typedHandle ?? name);

export const hueOf = ({ theme, niche }: Wizard): HueKey => theme ?? nicheInfo(niche).hue;

export const offersOf = (preset: NichePreset | undefined) => offerRows(preset?.hubOrder ?? [], hubTileOf);

export const shownOf = (wizard: Wizard, preset: NichePreset | undefined): Record<string, boolean> => ({
  ...defaultOn(offersOf(preset)),
  // Paid questions are on from the start.
  ask: true,
  ...wizard.shown,
});

/** The groups of the topic, without the paid ones: these need a price first. */
export const freeStarterKit = (
  groups: readonly Pick<StarterGroup, 'key' | 'type'>[],
  language: LocaleCode,
): StarterKit => ({
  language,
  skipGroups: groups.filter(({ type }) => type === 'premium').map(({ key }) => key),
  groupPrices: [],
});

/** The trial is for those who have not had Pro yet. While that is not known, it may be picked. */
export const mayTryPro = (own: Pick<CreatorPlan, 'plan' | 'planRenewsAt'> | undefined) =>
  !own || (own.plan === 'free' && !own.planRenewsAt);

interface Around {
  preset: NichePreset | undefined;
  language: LocaleCode;
  /** The topic's first post. */
  welcome?: string;
}

export function newCommunityOf(wizard: Wizard, around: Around): NewCommunity {
  const about = wizard.about.trim();
  return {
    name: wizard.name.trim(),
    handle: handleOf(wizard),
    niche: wizard.niche ?? 'other',
    theme: hueOf(wizard),
    starterKit: freeStarterKit(around.preset?.starterGroups ?? [], around.language),
    ...(about && { description: about }),
    ...(wizard.niche && around.welcome && { welcomePost: around.welcome }),
    ...(wizard.plan === 'pro' && { startProTrial: true }),
  };
}

/** What follows once the community is there. An earlier try may have made it, with other words. */
export function dressOf(wizard: Wizard, preset: NichePreset | undefined): CommunityChange {
  const { avatarKey, coverKey, languages } = wizard;
  return {
    name: wizard.name.trim(),
    theme: hueOf(wizard),
    description: wizard.about.trim() || null,
    placeShown: shownOf(wizard, preset),
    ...(avatarKey && { avatarKey }),
    ...(coverKey && { coverKey }),
    ...(languages.length > 0 && { languages }),
  };
}

const REQUIRED = ['creator_agreement', 'terms', 'privacy', 'guidelines'];

/** What a creator has still to accept, in the versions of today. */
export const unaccepted = ({ documents = [], accepted }: Pick<ConsentState, 'documents' | 'accepted'>) =>
  documents
    .filter(({ key }) => REQUIRED.includes(key))
    .filter(
      ({ key, version }) =>
        !accepted.some((each: ConsentPair) => each.key === key && each.version === version),
    );
