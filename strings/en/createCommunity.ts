export const createCommunity = {
  name: 'Name',
  namePlaceholder: 'Sunday Sketchers',
  handle: 'Web address',
  handleHint: '3 to 30 small English letters, numbers or _',
  handleTaken: 'This address is taken. Try another one.',
  topic: 'What is it about?',
  create: 'Create community',
  needs: 'Give it a name and an address',
  later: 'Not now',
  created: (name: string) => `${name} is open`,
  colour: 'Colour',
  hues: {
    blue: 'Blue',
    sky: 'Sky',
    teal: 'Teal',
    green: 'Green',
    gold: 'Gold',
    orange: 'Orange',
    mocha: 'Mocha',
    crimson: 'Crimson',
    pink: 'Pink',
    purple: 'Purple',
    graphite: 'Graphite',
    fuchsia: 'Fuchsia',
  },
  next: 'Next',
  uploading: 'Your picture is still uploading.',
  notDressed: (name: string) =>
    `${name} is open, but its pictures, languages and places could not be saved. Set them in its settings.`,
  steps: {
    name: {
      title: 'Start your community',
      accent: 'community',
      purpose: 'Give it a name and a topic. Anyone can find it and join.',
    },
    look: {
      title: 'Make it yours',
      accent: 'yours',
      purpose: 'All of this can wait. You can change it any time.',
    },
    plan: { title: 'Almost open', accent: 'open', purpose: 'Start free. You pay only when you sell.' },
  },
  addCover: 'Add a cover',
  changeCover: 'Change cover',
  addAvatar: 'Community picture',
  about: 'What happens here?',
  aboutPlaceholder: 'Who it is for, and what they get',
  offersTitle: 'What you will offer',
  offersLine: 'Pick what fits. Each place opens once it has something in it.',
  offerLines: {
    ask: 'Answer questions that are paid for',
    consult: 'Chats and reports, one to one',
    alerts: 'Tell members first',
    programs: 'A plan to follow day by day',
    tests: 'Timed tests, with ranks',
    horoscope: 'Write for all twelve signs',
    recipes: 'Dishes to cook along',
    itineraries: 'Trips to follow day by day',
    tournaments: 'Matches with a prize',
  },
  offers: {
    horoscope: 'Horoscope',
    mastermind: 'Mastermind groups',
    recipes: 'Recipes',
    itineraries: 'Itineraries',
  },
  planTitle: 'Your plan',
  plans: {
    free: 'Free',
    freeLine: 'No monthly price. zelmora keeps a share of each sale.',
    /** In percent: "8 to 10%". */
    freeFees: (least: number, most: number) =>
      `No monthly price. zelmora keeps ${least < most ? `${least} to ` : ''}${most}% of each sale.`,
    pro: (days: number) => `Pro, free for ${days} days`,
    proLine: 'Half the fee on sales, and more room for files. It ends by itself.',
    youAreOn: (isPro: boolean, least: number, most: number) =>
      `You are on ${isPro ? 'Pro' : 'Free'}. zelmora keeps ${least < most ? `${least} to ` : ''}${most}% of each sale.`,
  },
  agree: 'What you agree to',
  agreeLine: 'By creating your community you accept these.',
  /** The first post of a new community, by its topic. */
  defaults: {
    fitness: {
      welcome: 'Welcome! Tell us how you move today, and what you want to be able to do in three months.',
    },
    trading_finance: {
      welcome:
        'Welcome! Here we learn about money in plain words. No tips, no targets. What do you want to understand first?',
    },
    exam_prep: {
      welcome:
        'Welcome! Which exam are you preparing for, and which chapter gives you trouble? Write it below.',
    },
    careers: {
      welcome: 'Welcome! What work do you do today, and what would you like to do next? Say hello below.',
    },
    wellness: {
      welcome: 'Welcome! Take a breath, then tell us how your week was. Everyone starts somewhere.',
    },
    cooking: {
      welcome:
        'Welcome! What did you cook last, and what would you love to learn? Pictures are welcome, burnt ones too.',
    },
    travel: {
      welcome:
        'Welcome! Where did you go last, and where to next? Share one place that everybody should see.',
    },
    lifestyle_fashion: {
      welcome: 'Welcome! Tell us your style in three words, and what you never know how to wear.',
    },
    music_dance: {
      welcome: 'Welcome! What do you play, sing or dance? Tell us the song you want to master.',
    },
    coding_skills: {
      welcome: 'Welcome! What are you building, and where are you stuck? Nobody here laughs at a question.',
    },
    arts_crafts: {
      welcome: 'Welcome! What do your hands like to make? Show us your last piece, finished or not.',
    },
    business: {
      welcome: 'Welcome! What do you sell, or want to sell? Tell us your biggest question this month.',
    },
    ai_tools: {
      welcome: 'Welcome! Which task eats most of your day? Write it below, and we find a tool for it.',
    },
  },
};
