/*
 * Builds the samples for plans followed over time: a program, a routine, a diet plan and a
 * training plan. Shared pieces are a start action and a small helper that describes a length in
 * weeks. Some entries show a plan not yet begun and one shows a plan under way, which changes the
 * action and the state line.
 */
import type { HubSamples } from '../HubSample';
import { sampleAction } from '../sampleAction';

export const samples: HubSamples = (say, { offers }) => {
  // Used by the three plans still to be started. The diet plan is already on day 4, so it has its
  // own action with the continue label.
  const action = sampleAction(say('Start', 'शुरू करें'), 'play');
  // Returns the number and its text from one argument so the two cannot disagree: `weeks(6)` gives
  // `{ weeks: 6, meta: '6 weeks' }` in the English wording. The wording is always plural, so it
  // suits counts above one.
  const weeks = (count: number) => ({ weeks: count, meta: say(`${count} weeks`, `${count} हफ़्ते`) });
  // The program lists 2 weeks and passes 6 to `more`, which together make the 8 weeks on its chip.
  // In the training plan each phase spreads `weeks(...)` next to its title, giving 6 + 8 + 4 = 18
  // weeks in all. The routine's steps are one string cut at each comma and space, so both wordings
  // need that separator between their three steps.
  return [
    {
      kind: 'program',
      data: {
        chip: say('8 weeks · 4 days a week', '8 हफ़्ते · हफ़्ते में 4 दिन'),
        kicker: say('Program', 'प्रोग्राम'),
        title: say('10K under an hour', 'एक घंटे से कम में दस किलोमीटर दौड़ने की तैयारी'),
        weeks: [
          { title: say('Week 1', 'हफ़्ता 1'), sub: say('Easy miles', 'आसान दौड़') },
          { title: say('Week 2', 'हफ़्ता 2'), sub: say('First intervals', 'पहले इंटरवल'), now: true },
        ],
        more: offers.hubV8C.more(6),
        how: [{ icon: 'check', text: say('Tick off each day', 'हर दिन पूरा होने पर टिक करें') }],
        proof: say('212 are on it', '212 लोग कर रहे हैं'),
        proofNames: ['Neha', 'Arjun'],
        state: { on: false, text: say('Not started yet', 'अभी शुरू नहीं किया') },
        price: '₹699',
        action,
      },
    },
    {
      kind: 'routine',
      data: {
        kicker: say('Routine', 'रूटीन'),
        title: say('Mornings for oily skin', 'तैलीय त्वचा के लिए सुबह की देखभाल'),
        steps: say('Cleanse, Moisturise, Sunscreen', 'चेहरा धोएँ, मॉइस्चराइज़र, सनस्क्रीन').split(', '),
        foot: say('5 minutes', '5 मिनट'),
        action,
      },
    },
    {
      kind: 'dietPlan',
      data: {
        kicker: say('Diet plan', 'डाइट प्लान'),
        title: say('Vegetarian, high in protein', 'ज़्यादा प्रोटीन वाला शाकाहारी खाना'),
        meals: [
          { title: say('Breakfast', 'नाश्ता'), sub: say('Moong chilla and curd', 'मूँग का चीला और दही') },
          { title: say('Lunch', 'दोपहर'), sub: say('Rajma and rice', 'राजमा चावल'), now: true },
        ],
        more: offers.hubV8C.more(2),
        state: { on: true, text: say('You’re on day 4', 'आज आपका चौथा दिन है') },
        action: sampleAction(offers.continue, 'utensils'),
      },
    },
    {
      kind: 'trainingPlan',
      data: {
        kicker: say('Training plan', 'ट्रेनिंग प्लान'),
        title: say('Your first marathon', 'आपकी पहली मैराथन'),
        phases: [
          { title: say('Base', 'नींव'), ...weeks(6) },
          { title: say('Build', 'बढ़त'), ...weeks(8) },
          { title: say('Taper', 'आराम'), ...weeks(4) },
        ],
        facts: [{ label: say('Longest run', 'सबसे लंबी दौड़'), value: '32 km' }],
        price: '₹1,499',
        action,
      },
    },
  ];
};
