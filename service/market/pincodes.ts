import type { PinCheck } from '@/contract/market';
import { on } from '../frame/on';
import { mySide } from '../world/access';

/** The places that the local platform can name, by the first three digits of their codes. */
const PLACES: Partial<Record<string, [place: string, state: string]>> = {
  110: ['New Delhi', 'Delhi'],
  141: ['Ludhiana', 'Punjab'],
  226: ['Lucknow', 'Uttar Pradesh'],
  302: ['Jaipur', 'Rajasthan'],
  400: ['Mumbai', 'Maharashtra'],
  403: ['Panaji', 'Goa'],
  411: ['Pune', 'Maharashtra'],
  422: ['Nashik', 'Maharashtra'],
  462: ['Bhopal', 'Madhya Pradesh'],
  560: ['Bengaluru', 'Karnataka'],
  682: ['Kochi', 'Kerala'],
  700: ['Kolkata', 'West Bengal'],
  800: ['Patna', 'Bihar'],
};

/** India's states as people write them: in English, in Hindi, and by other names that are still in use. */
const STATES = [
  ['Andaman and Nicobar Islands', 'अंडमान और निकोबार द्वीप समूह', 'Andaman and Nicobar', 'अंडमान निकोबार'],
  ['Andhra Pradesh', 'आंध्र प्रदेश', 'आन्ध्र प्रदेश', 'AP'],
  ['Arunachal Pradesh', 'अरुणाचल प्रदेश'],
  ['Assam', 'असम'],
  ['Bihar', 'बिहार'],
  ['Chandigarh', 'चंडीगढ़', 'चण्डीगढ़'],
  ['Chhattisgarh', 'छत्तीसगढ़', 'Chattisgarh', 'CG'],
  [
    'Dadra and Nagar Haveli and Daman and Diu',
    'दादरा और नगर हवेली और दमन और दीव',
    'Dadra and Nagar Haveli',
    'दादरा और नगर हवेली',
    'Daman and Diu',
    'दमन और दीव',
  ],
  ['Delhi', 'दिल्ली', 'New Delhi', 'नई दिल्ली', 'NCT of Delhi', 'Delhi NCR'],
  ['Goa', 'गोवा'],
  ['Gujarat', 'गुजरात'],
  ['Haryana', 'हरियाणा'],
  ['Himachal Pradesh', 'हिमाचल प्रदेश', 'Himachal', 'हिमाचल', 'HP'],
  ['Jammu and Kashmir', 'जम्मू और कश्मीर', 'जम्मू कश्मीर', 'J and K'],
  ['Jharkhand', 'झारखंड', 'झारखण्ड'],
  ['Karnataka', 'कर्नाटक'],
  ['Kerala', 'केरल'],
  ['Ladakh', 'लद्दाख'],
  ['Lakshadweep', 'लक्षद्वीप'],
  ['Madhya Pradesh', 'मध्य प्रदेश', 'MP'],
  ['Maharashtra', 'महाराष्ट्र', 'MH'],
  ['Manipur', 'मणिपुर'],
  ['Meghalaya', 'मेघालय'],
  ['Mizoram', 'मिज़ोरम'],
  ['Nagaland', 'नागालैंड', 'नागालैण्ड'],
  ['Odisha', 'ओडिशा', 'ओड़िशा', 'Orissa', 'उड़ीसा'],
  ['Puducherry', 'पुदुचेरी', 'पुडुचेरी', 'Pondicherry'],
  ['Punjab', 'पंजाब'],
  ['Rajasthan', 'राजस्थान'],
  ['Sikkim', 'सिक्किम'],
  ['Tamil Nadu', 'तमिलनाडु', 'तमिल नाडु', 'TN'],
  ['Telangana', 'तेलंगाना', 'TS'],
  ['Tripura', 'त्रिपुरा'],
  ['Uttar Pradesh', 'उत्तर प्रदेश', 'UP', 'यूपी'],
  ['Uttarakhand', 'उत्तराखंड', 'उत्तराखण्ड', 'Uttaranchal', 'UK'],
  ['West Bengal', 'पश्चिम बंगाल', 'WB'],
] as const;

/** Dots below letters, blanks, stops and "&" are written in more than one way. */
const plain = (text: string) =>
  text
    .normalize('NFD')
    .toLowerCase()
    .replace(/&/g, 'and')
    .replace(/[\u093c\u0300-\u036f\s.,-]/g, '');

export const stateNamed = (text: string) =>
  STATES.find((names) => names.some((name) => plain(name) === plain(text)))?.[0];

export function checkPincode(pincode: string, typedState = ''): PinCheck {
  if (!/^[1-9]\d{5}$/.test(pincode)) return { valid: false, stateMismatch: false, place: null, states: [] };
  const [place, state] = PLACES[pincode.slice(0, 3)] ?? [null, null];
  const typed = stateNamed(typedState);
  const stateMismatch = state !== null && typed !== undefined && typed !== state;
  return { valid: true, stateMismatch, place, states: state ? [state] : [] };
}

on('GET /v1/communities/{communityId}/market/pincode/{pincode}', ({ world, me, path, query }) => {
  mySide(world, me, path.communityId);
  return checkPincode(path.pincode, query.state);
});
