export const manageSell28 = {
  titleIntakeForms: 'Intake forms',
  subSelling0: 'Selling · {0}',
  labelAdd: 'Add',
  purposeQuestionsPeopleAnswer: 'Questions people answer when they buy or join.',
  noteTheOrangeNumber: 'The number counts answers that nobody has opened.',
};

export const manageSell28b2 = {
  titleYourBirthDetails: 'Your birth details',
  subIntakeForms: 'Intake forms · {0}',
  purposeAskedBefore0Min: 'Asked before the {0} min {1}.',
  actionAddQuestion: 'Add question',
  actionPreview: 'Preview',
  actionSaveForm: 'Save form',
};

export const manageSell29 = {
  titleAnswers: 'Answers',
  subYourBirthDetails: 'Your birth details · {0}',
  purposeWhatPeopleSent: 'What people sent, newest first.',
  tagNew: 'New',
  labelDateOfBirth: 'Date of birth',
  labelTimeOfBirth: 'Time of birth',
  labelPlaceOfBirth: 'Place of birth',
  labelWhatDoYou: 'What do you want to ask?',
};
