import { FINDERS } from '../chat/phrases';
import { foldText } from '@/contract/agreed/foldText';
import { refuse } from '../frame/Refusal';

/** At the beginning of a word, however it is spaced: Hazel Moraes may use her name. */
const OURS = new RegExp(`(?<![\\p{L}\\p{N}])${[...'zelmora'].join('[\\W_]*')}`, 'u');

/** Nobody goes by a name that passes for the platform: it stands at the top of alerts. */
export function mustBeOwnName(name: string) {
  if (OURS.test(foldText(name))) refuse(422, 'name.platform', 'A name can’t contain “zelmora”');
}

/** A person's name stands above all that they write, where a number or a link would pass every rule of a community. */
export function mustBePersonName(name: string) {
  mustBeOwnName(name);
  if (FINDERS.phone_number!(name, {}).length > 0 || FINDERS.link!(name, {}).length > 0)
    refuse(422, 'name.contact', 'A name can’t contain a phone number or a link');
}
