import { holdsWords } from './holdsWords';

test.each([
  ['फ़ातिमा ज़ैदी', 'फातिमा', true],
  ['फातिमा ज़ैदी', '  ज़ैदी फ़ातिमा ', true],
  ['Fatima Zaidi', 'zaidi fat', true],
  ['Fatima Zaidi', 'fatima khan', false],
  ['Fatima Zaidi', '', true],
  ['सुनीता शर्मा', 'sunita sharma', true],
  ['सुनीता शर्मा', 'Suni', true],
  ['सुनीता शर्मा', 'sunil', false],
  ['प्रिया Kulkarni', 'priya kul', true],
  ['Sandeep Yadav', 'संदीप', true],
  ['पनीर के लिए दाल मखनी', 'dal makhani', true],
  ['नया प्रिंट', 'priya', false],
  ['राजेन्द्र सिंह', 'राजेंद्र', true],
  ['आनंद', 'आनन्द', true],
  ['राजेन्द्र', 'राजेन', true],
  ['गाँव की चम्पा', 'गांव चंपा', true],
  ['राजेन्द्र', 'राजेद', false],
  ['मैं आज ही जाऊंगा', 'ma', false],
])('%s is found by "%s": %s', (name, typed, found) => expect(holdsWords([name, null], typed)).toBe(found));
