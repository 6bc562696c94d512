/*
 * Hindi text for question forms across three stages: the list of forms, editing one form, and
 * reading the answers.
 */
import type {
  manageSell28 as en28,
  manageSell28b2 as en28b2,
  manageSell29 as en29,
} from '../../en/convStudioB/intakeForms';
import type { HindiOf } from '../../HindiOf';

export const manageSell28: HindiOf<typeof en28> = {
  titleIntakeForms: 'सवालों के फ़ॉर्म',
  subSelling0: 'बिक्री · {0}',
  labelAdd: 'जोड़ें',
  purposeQuestionsPeopleAnswer: 'सवाल जिनके जवाब लोग ख़रीदते या जुड़ते समय देते हैं।',
  noteTheOrangeNumber: 'संख्या उन जवाबों की है जो किसी ने नहीं खोले।',
};

/**
 * In the purpose line, {0} is a length in minutes and {1} the session, as in "30 मिनट की कॉल से
 * पहले". The word की expects a feminine noun in {1}.
 */
export const manageSell28b2: HindiOf<typeof en28b2> = {
  titleYourBirthDetails: 'आपके जन्म की जानकारी',
  subIntakeForms: 'सवालों के फ़ॉर्म · {0}',
  purposeAskedBefore0Min: '{0} मिनट की {1} से पहले पूछा जाता है।',
  actionAddQuestion: 'सवाल जोड़ें',
  actionPreview: 'देखें',
  actionSaveForm: 'फ़ॉर्म सेव करें',
};

/**
 * The subtitle repeats the form title from manageSell28b2, so the two should change together.
 */
export const manageSell29: HindiOf<typeof en29> = {
  titleAnswers: 'जवाब',
  subYourBirthDetails: 'आपके जन्म की जानकारी · {0}',
  purposeWhatPeopleSent: 'लोगों ने क्या भेजा, सबसे नया पहले।',
  tagNew: 'नया',
  labelDateOfBirth: 'जन्म की तारीख़',
  labelTimeOfBirth: 'जन्म का समय',
  labelPlaceOfBirth: 'जन्म की जगह',
  labelWhatDoYou: 'आप क्या पूछना चाहते हैं?',
};
