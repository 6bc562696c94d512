import type { DmSettings } from '@/contract/directMessage';

import { settingsOf, type TypedSettings } from './inboxSettings';

const typed: TypedSettings = {
  freeEnabled: true,
  priorityEnabled: true,
  moderationEnabled: true,
  attachmentsEnabled: false,
  chip: 0,
  credits: '20',
  hours: '24',
  limit: '3',
  topics: '',
};

test.each<[Partial<TypedSettings>, Partial<DmSettings>]>([
  [
    { credits: '0', hours: '', limit: '250' },
    { priorityCredits: 1, replyWindowHours: 1, freeDailyLimit: 100 },
  ],
  [
    { credits: '2.5', hours: 'soon', limit: '' },
    { priorityCredits: 2, replyWindowHours: 1, freeDailyLimit: 0 },
  ],
  [
    { chip: 2, topics: ' Shoes ,, Diet, ' },
    { whoCanMessage: 'premium', priorityTopics: ['Shoes', 'Diet'] },
  ],
  [{ topics: 'a,b,c,d,e,f,g,h,i,j' }, { priorityTopics: 'abcdefgh'.split('') }],
  [{ topics: `${'a'.repeat(50)},${'b'.repeat(39)}🏃` }, { priorityTopics: ['a'.repeat(40), 'b'.repeat(39)] }],
])('%j is saved as %j', (change, saved) => expect(settingsOf({ ...typed, ...change })).toMatchObject(saved));
