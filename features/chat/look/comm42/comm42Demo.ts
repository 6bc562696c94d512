import type { Comm42Record } from './Comm42Record';

export const comm42Demo: Comm42Record = {
  title: 'Meal plans',
  subPart: '38 members',
  m: 'Share what you cook from the plan.',
  m2: 'Photos of burnt rotis are welcome.',
  m3: 'No medical advice, please.',
  m4: 'Started by Lakshmi Iyer today',
};
