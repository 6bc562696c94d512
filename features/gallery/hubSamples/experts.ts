/*
 * Builds the samples for offers centred on one expert: a profile, paid questions, a written report
 * and several kinds of booked call. One coaching call is prepared first and then reused whole, in
 * part or with changes by the later entries. Prices are ready-made text here, not amounts in
 * paise.
 */
import type { HubSamples } from '../HubSample';
import { sampleAction } from '../sampleAction';

export const samples: HubSamples = (say, { offers }) => {
  // Four times, all shown by the coaching and consulting calls. The mock interview takes `slice(0,
  // 3)`, which drops "Sat 10 am" and makes a new array, so the shared list keeps its four.
  const slots = ['Mon 5 pm', 'Tue 7:30 pm', 'Thu 6 pm', 'Sat 10 am'];
  // Shared by the profile and the calls, so the same person appears on each.
  const name = say('Asha Rao', 'आशा राव');
  // Complete data for the coaching card. The consulting call spreads it and then sets `steps` to
  // an empty list and the price to ₹12,499; those keys must come after the spread, or the values
  // here would win. The mock interview borrows nothing but `action`.
  const call = {
    name,
    kicker: say('Career coaching', 'करियर कोचिंग'),
    line: say('45 minutes on video', 'वीडियो पर 45 मिनट'),
    steps: [
      say('Pick a time', 'समय चुनें'),
      say('Send your questions', 'अपने सवाल भेजें'),
      say('Talk, and get notes', 'बात करें और नोट्स पाएँ'),
    ],
    slots,
    price: '₹1,499',
    action: sampleAction(offers.call.book, 'cal'),
  };
  // The duration is written twice, as 45 in the call's line and as `minutes(45)` in the mock
  // interview, so the two do not follow each other when one is changed.
  return [
    {
      kind: 'profile',
      data: {
        name,
        verified: true,
        tagline: say(
          'Running coach in Nashik. Slow miles, strong mornings.',
          'नासिक में दौड़ की कोच। धीमे क़दम, मज़बूत सुबहें, और हर रविवार सबके साथ लंबी दौड़।',
        ),
        meta: say('1,240 members', '1,240 सदस्य'),
      },
    },
    {
      kind: 'consult',
      data: {
        communityId: '',
        title: say('Ask about your training', 'अपनी ट्रेनिंग के बारे में सलाह लीजिए'),
        line: 'Riverside Runners',
        description: say(
          'Tell me where it hurts or stalls, and I will answer within a day.',
          'बताइए कहाँ दिक़्क़त आ रही है, मैं एक दिन में जवाब दूँगी।',
        ),
        price: '₹299',
      },
    },
    {
      kind: 'report',
      data: {
        communityId: '',
        id: 'kit-report',
        title: say('Your year ahead', 'आपके आने वाले साल की पूरी लिखित रिपोर्ट'),
        description: say('Twelve pages, written for you', 'बारह पन्ने, ख़ास आपके लिए'),
        price: '₹1,100',
      },
    },
    { kind: 'coaching', data: call },
    { kind: 'consultingCall', data: { ...call, steps: [], price: '₹12,499' } },
    {
      kind: 'expertQa',
      data: {
        host: 'Nisha Menon',
        kicker: say('Ask the expert', 'विशेषज्ञ से पूछें'),
        title: say('Sleep in the first year', 'पहले साल में बच्चे की नींद से जुड़े आपके सवाल'),
        line: 'Sat 11 am',
        going: offers.hubV8CT.event.going(48),
        action: sampleAction(say('Join', 'जुड़ें'), 'mic'),
      },
    },
    {
      kind: 'mockInterview',
      data: {
        kicker: say('Mock interview', 'मॉक इंटरव्यू'),
        title: say('Product manager, first round', 'प्रोडक्ट मैनेजर के पहले राउंड की तैयारी'),
        slots: slots.slice(0, 3),
        how: [
          { icon: 'video', text: offers.call.video, end: offers.call.minutes(45) },
          { icon: 'file', text: say('Written feedback', 'लिखित सुझाव') },
        ],
        state: { on: false, text: offers.hubV8CT.event.notBooked },
        price: '₹999',
        action: call.action,
      },
    },
  ];
};
