import { foldText } from '@/contract/agreed/foldText';
import { stateNamed } from '../market/pincodes';

/** Cities with the other names that they are known by; first those that most people look for. */
const NAMES = [
  ['Mumbai', 'मुंबई', 'मुम्बई', 'Bombay', 'बॉम्बे'],
  ['Delhi', 'दिल्ली', 'New Delhi', 'नई दिल्ली', 'Delhi NCR'],
  ['Bengaluru', 'बेंगलुरु', 'बेंगलुरू', 'बेंगलूरु', 'Bangalore', 'बैंगलोर', 'बंगलौर', 'बेंगलोर'],
  ['Pune', 'पुणे', 'Poona'],
  ['Hyderabad', 'हैदराबाद'],
  ['Chennai', 'चेन्नई', 'Madras', 'मद्रास'],
  ['Kolkata', 'कोलकाता', 'Calcutta', 'कलकत्ता'],
  ['Ahmedabad', 'अहमदाबाद', 'Amdavad'],
  ['Jaipur', 'जयपुर'],
  ['Surat', 'सूरत'],
  ['Lucknow', 'लखनऊ'],
  ['Kanpur', 'कानपुर'],
  ['Nagpur', 'नागपुर'],
  ['Indore', 'इंदौर', 'इन्दौर'],
  ['Thane', 'ठाणे'],
  ['Navi Mumbai', 'नवी मुंबई'],
  ['Bhopal', 'भोपाल'],
  ['Visakhapatnam', 'विशाखापत्तनम', 'विशाखापट्टनम', 'Vizag', 'विजाग'],
  ['Patna', 'पटना'],
  ['Vadodara', 'वडोदरा', 'Baroda', 'बड़ौदा'],
  ['Ghaziabad', 'ग़ाज़ियाबाद'],
  ['Noida', 'नोएडा'],
  ['Gurugram', 'गुरुग्राम', 'Gurgaon', 'गुड़गाँव', 'गुड़गांव'],
  ['Ludhiana', 'लुधियाना'],
  ['Amritsar', 'अमृतसर'],
  ['Agra', 'आगरा'],
  ['Nashik', 'नासिक', 'नाशिक', 'Nasik'],
  ['Rajkot', 'राजकोट'],
  ['Varanasi', 'वाराणसी', 'Banaras', 'Benares', 'बनारस', 'Kashi', 'काशी'],
  ['Prayagraj', 'प्रयागराज', 'Allahabad', 'इलाहाबाद'],
  ['Ranchi', 'राँची', 'रांची'],
  ['Coimbatore', 'कोयंबटूर', 'कोयम्बटूर'],
  ['Jodhpur', 'जोधपुर'],
  ['Udaipur', 'उदयपुर'],
  ['Madurai', 'मदुरै', 'मदुरई'],
  ['Raipur', 'रायपुर'],
  ['Kochi', 'कोच्चि', 'Cochin', 'कोचीन', 'कोचिन'],
  ['Thiruvananthapuram', 'तिरुवनंतपुरम', 'Trivandrum', 'त्रिवेंद्रम'],
  ['Mysuru', 'मैसूरु', 'Mysore', 'मैसूर'],
  ['Guwahati', 'गुवाहाटी', 'Gauhati'],
  ['Bhubaneswar', 'भुवनेश्वर'],
  ['Dehradun', 'देहरादून'],
  ['Chandigarh', 'चंडीगढ़', 'चण्डीगढ़'],
] as const;

export const CITIES: string[] = NAMES.map(([name]) => name);
export const POPULAR = CITIES.slice(0, 7);

/** States that people name as they name a city. */
const CITY_STATES = new Set(['Delhi', 'Chandigarh', 'Goa', 'Puducherry']);

/** How a postal code stands behind a city: "Nashik 422003", "Mumbai - 400 001", "Mumbai-25". */
const PIN = /[\s–-]*\b(?:[1-9]\d{2}\s?\d{3}\b|\d{1,2}$)/;

export const isSameCity = (a: string, b: string) => foldText(a) === foldText(b);

/** Every name of a city, the usual one first. */
export const namesOfCity = (city: string): readonly string[] =>
  NAMES.find((names) => names.some((name) => isSameCity(name, city))) ?? [city];

/** "Bangalore" is "Bengaluru"; other cities stay as they are written. */
export const cityNamed = (city: string) => namesOfCity(city)[0] ?? city;

/** "Pune, Nagpur" and "Mumbai / Pune" name two, "Pune (hybrid)" one. */
export function citiesIn(text: string) {
  const parts = text
    .split(/[,/&()]|\s(?:and|or|और|या)\s/i)
    .map((part) => cityNamed(part.replace(PIN, '').trim()));
  return [...new Set(parts.filter((part) => CITIES.includes(part)))];
}

/** Nothing where a part names a whole state or the country. */
function cityOrNone(part: string) {
  const state = stateNamed(part);
  if (state) return CITY_STATES.has(state) ? state : '';
  return /^(india|भारत)$/i.test(part) ? '' : part;
}

/** It has branches in every town, and people name them as landmarks. */
const BANK = /(?:bank of baroda|बैंक ऑफ बडौदा)$/;

/** Many write no comma: "Phoenix Mall Mumbai". Of Mumbai and Navi Mumbai the longer one is meant. */
function cityAtEnd(part: string) {
  const text = foldText(part);
  if (BANK.test(text)) return undefined;
  return NAMES.flat()
    .filter((name) => text.endsWith(` ${foldText(name)}`))
    .toSorted((a, b) => b.length - a.length)[0];
}

/** "Ramkund, Nashik, Maharashtra 422003" is in Nashik. What stands first is the place itself. */
export function cityIn(address: string): string | null {
  const partsOf = (text: string) =>
    text.split(/[,()]/).map((part) => part.trim().replace(/\.$/, '').replace(PIN, '').trim());
  const parts = partsOf(address);
  const known =
    parts.findLast((part) => CITIES.includes(cityNamed(part))) ?? parts.map(cityAtEnd).findLast(Boolean);
  if (known) return cityNamed(known);
  const outside = partsOf(address.replace(/\([^)]*\)/g, ''));
  return outside.slice(1).map(cityOrNone).findLast(Boolean) ?? null;
}
