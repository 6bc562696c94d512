export const niche = {
  memberBodyGroups: (name: string | null | undefined) =>
    name
      ? `Recipe cards ${name} posts in any group show here, newest first.`
      : 'Recipe cards posted in any group show here, newest first.',
  question: {
    caption: 'About you',
    save: 'Save',
    later: 'Not now',
    change: 'Change',
    seen: (creator: string) => `Only ${creator} and the team see your answer.`,
  },
  /** What members of a niche are asked. The keys of the options are what the platform keeps. */
  questions: {
    parenting_kids: {
      prompt: 'How old is your child?',
      options: {
        'Under 1': 'Under 1',
        '1-3': '1 to 3',
        '4-6': '4 to 6',
        '7-12': '7 to 12',
        '13+': '13 and up',
      },
    },
    exam_prep: {
      prompt: 'Which exam are you preparing for?',
      options: {
        bank: 'Bank',
        ssc: 'SSC',
        railways: 'Railways',
        upsc: 'UPSC',
        school: 'School',
        other: 'Another one',
      },
    },
    languages: {
      prompt: 'How well do you speak it already?',
      options: { new: 'I’m new to it', some: 'A little', fluent: 'I want to polish it' },
    },
  },
};
