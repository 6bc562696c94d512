/*
 * Builds the samples for things a member does and sends in: quizzes, tests, written answers,
 * check-ins, and picture, project, video and voice tasks. The steps, the count of people who have
 * sent work and a base task are made once and shared between the entries. Each entry then adds its
 * own titles, figures and action. Finished and ended states sit beside open ones, so the cards can
 * be seen with a result, a score or a closed button.
 */
import type { HubSamples } from '../HubSample';
import { sampleAction } from '../sampleAction';

export const samples: HubSamples = (say) => {
  // Shared by the base task and the answer review. A step may be an object or plain text, and the
  // list mixes both on purpose of coverage: the middle one alone carries `now` and a tag, while
  // the last is a bare string.
  const steps = [
    { title: say('Read the brief', 'काम समझें'), sub: say('Two minutes', 'दो मिनट') },
    {
      title: say('Send your work', 'अपना काम भेजें'),
      sub: say('By Sunday', 'रविवार तक'),
      tag: say('Now', 'अभी'),
      now: true,
    },
    say('Get feedback', 'सुझाव पाएँ'),
  ];
  // Also used directly by the project and voice tasks, which do not spread `task`.
  const sent = say('42 have sent theirs', '42 लोग भेज चुके');
  // Base for the practice task and the video review, which spread it first and add a kicker and
  // title. The video review also adds a price. The voice task stays apart from it because it shows
  // words to use instead of steps and chips.
  const task = {
    steps,
    sent,
    chips: [say('Beginner', 'शुरुआती'), say('20 min', '20 मिनट')],
    action: sampleAction(say('Send', 'भेजें'), 'upload'),
  };
  // Figures in the mock test are tied together by hand: two subjects of 50 make the 100 questions,
  // and at +1 each they make the 100 marks. The score of 71 fits the marking line, for example
  // with 76 right and 20 wrong: 76 − 20 × 0.25 = 71. In the check-in, day 9 goes with 8 of 21
  // done, so today's is still to come. The quiz and the ended project pass empty lists for the
  // parts they do not show.
  return [
    {
      kind: 'dailyQuiz',
      data: {
        kicker: say('Daily quiz · 5 questions', 'आज की क्विज़ · 5 सवाल'),
        title: say('Percentages and ratios', 'प्रतिशत, अनुपात और समानुपात के सवाल'),
        line: say('Closes at 9 pm', 'रात 9 बजे बंद होगी'),
        stats: [],
        subjects: [],
        taken: say('128 answered', '128 ने जवाब दिया'),
        action: sampleAction(say('Answer now', 'अभी जवाब दें'), 'timer'),
      },
    },
    {
      kind: 'mockTest',
      data: {
        kicker: say('Test 3', 'टेस्ट 3'),
        title: say('Bank PO prelims, full length', 'बैंक पीओ प्रारंभिक परीक्षा का पूरा मॉक टेस्ट'),
        stats: [
          { label: say('Questions', 'सवाल'), value: '100' },
          { label: say('Minutes', 'मिनट'), value: '60' },
          { label: say('Marks', 'अंक'), value: '100' },
        ],
        subjects: [
          { label: say('Reasoning', 'तर्कशक्ति'), value: say('50 questions', '50 सवाल') },
          { label: say('Maths', 'गणित'), value: say('50 questions', '50 सवाल') },
        ],
        how: [
          {
            icon: 'check',
            text: say('+1 right, −0.25 wrong', 'सही पर +1, ग़लत पर −0.25'),
            end: say('Marking', 'अंक'),
          },
        ],
        state: { on: true, text: say('You scored 71 of 100 · rank 12', 'आपके 100 में से 71 अंक · रैंक 12') },
        taken: say('860 took it', '860 ने दिया'),
        action: sampleAction(say('See result', 'नतीजा देखें'), 'check'),
      },
    },
    {
      kind: 'answerReview',
      data: {
        kicker: say('Answer review', 'उत्तर की जाँच'),
        title: say('Federalism in India', 'भारत में संघवाद की चुनौतियों पर आपका उत्तर'),
        line: say('250 words', '250 शब्द'),
        score: { value: 7, of: 10 },
        steps,
        price: '₹149',
        action: sampleAction(say('See the notes', 'टिप्पणियाँ देखें'), 'pen'),
      },
    },
    {
      kind: 'checkin',
      data: {
        day: 9,
        title: say('21 mornings outside', '21 सुबहें खुली हवा में'),
        mine: { done: 8, of: 21 },
        streak: 5,
        faces: ['Neha', 'Arjun', 'Isha'],
        today: say('64 today', 'आज 64 लोग'),
        action: sampleAction(say('Check in', 'चेक-इन करें'), 'check'),
      },
    },
    {
      kind: 'practiceTask',
      data: {
        ...task,
        kicker: say('Practice', 'अभ्यास'),
        title: say('Shade a sphere', 'पेंसिल से गोले पर रोशनी और छाया बनाइए'),
      },
    },
    {
      kind: 'projectTask',
      note: 'ended',
      data: {
        kicker: say('Project', 'प्रोजेक्ट'),
        title: say('Build a weather page', 'मौसम बताने वाला पेज बनाइए'),
        chips: [],
        steps: [],
        sent,
        action: sampleAction(say('Ended', 'ख़त्म'), 'upload', true),
      },
    },
    {
      kind: 'videoAnalysis',
      data: {
        ...task,
        kicker: say('Video review', 'वीडियो की जाँच'),
        title: say('Your cover drive', 'आपकी कवर ड्राइव'),
        price: '₹299',
      },
    },
    {
      kind: 'voiceTask',
      data: {
        kicker: say('Speak', 'बोलिए'),
        title: say('Tell us about your town', 'एक मिनट में अपने शहर के बारे में बताइए'),
        words: ['bustling', 'heritage', 'outskirts'],
        sent,
        action: sampleAction(say('Record', 'रिकॉर्ड करें'), 'mic'),
      },
    },
  ];
};
