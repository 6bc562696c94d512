/** What was said in the demo world in one language, said in the other. # stands for a number, @ for a place. */
const PAIRS: [hindi: string, english: string][] = [
  ['आ रहा हूँ', 'On my way'],
  ['वही लैंप जो रात की दौड़ में आधे लोग पहनते हैं।', 'The lamp that half of the night run wears.'],
  ['ये हमारे दोस्त हैं। बताइए कि आप रिवरसाइड के साथ दौड़ते हैं।', 'Friends of ours. Say that you run with Riverside.'],
  ['हाँ जी', 'Yes'],
  ['बस पाँच मिनट', 'Just five minutes'],
  ['चाय तैयार है?', 'Is the tea ready?'],
  ['कल पक्का', 'Tomorrow, for sure'],
  ['अरे वाह!', 'Oh, wow!'],
  ['ठीक है', 'All right'],
  ['मैं नहीं आ पाऊँगी आज', 'I can’t make it today'],
  ['सही बात!', 'So true!'],
  ['ये तो होना ही था 😄', 'That had to happen 😄'],
  ['सुप्रभात!', 'Good morning!'],
  ['दो मिनट', 'Two minutes'],
  ['थर्मस किसके पास है?', 'Who has the thermos?'],
  ['मेरे लिए जगह रखना', 'Save me a seat'],
  ['इतवार को नाश्ता क्या हो?', 'What shall we have for breakfast on Sunday?'],
  [
    'आज # किलोमीटर, और फिर @ पर दो कप चाय। हिसाब बराबर।',
    '# km today, and then two cups of tea at @. We are even.',
  ],
  [
    'किसी के पास # नंबर की बस का टाइम है? @ से जाना है।',
    'Does anyone know the times of bus number #? I have to leave from @.',
  ],
  [
    'घर में बोलकर आया हूँ कि दौड़ने जा रहा हूँ। समोसे की फ़ोटो मत डालना।',
    'At home I said that I am going for a run. Do not post the photo with the samosas.',
  ],
  [
    'घुटना ठीक है अब, धीरे-धीरे # किलोमीटर तक आ गई हूँ। सबका शुक्रिया!',
    'The knee is fine now, I have slowly come up to # km. Thank you, everyone!',
  ],
  [
    'कल सुबह @ पर मिलते हैं, # बजकर पाँच मिनट पर। घड़ी मिला लो।',
    'See you at @ tomorrow morning, five past #. Set your watches.',
  ],
  ['अदरक वाली चाय और ठंडी हवा, इससे अच्छा क्या होगा?', 'Ginger tea and cold air, what could be better?'],
  [
    'कल रात नींद नहीं आ रही थी, तो सोचा सुबह दौड़ने नहीं जाऊँगी। फिर # बजे किसी ने घंटी बजाई। दरवाज़े पर पूरी टोली खड़ी थी, हाथ में थर्मस लेकर। इतना प्यार और इतना ग़ुस्सा एक साथ पहली बार आया। हम @ तक गए, धीरे-धीरे, और लौटते वक़्त मुझे याद भी नहीं था कि नींद किसे कहते हैं।',
    'I could not sleep last night, so I thought that I would skip the run. Then someone rang the bell at #. The whole gang stood at the door, thermos in hand. I have never felt so much love and so much anger at once. We went as far as @, slowly, and on the way back I did not even remember what sleep is.',
  ],
  [
    'कल मेरी छुट्टी है, कौन-कौन 7 बजे वाली धीमी दौड़ में आएगा?',
    'I am off tomorrow. Who is coming to the slow run at 7?',
  ],
  ['मैं। आज की तरह आगे मत भागना।', 'Me. Don’t run ahead like today.'],
  ['मैं भागी नहीं, तुम रुके थे।', 'I did not run ahead, you stopped.'],
  ['यही सुनना था। शुक्रिया दीदी।', 'That is what I needed to hear. Thank you, didi.'],
  ['जलेबी के लिए तो मैं मैराथन भी दौड़ लूँगी।', 'For jalebi I would even run a marathon.'],
  [
    'घाट पर आज मेले की वजह से भीड़ है, गोदा पार्क वाला रास्ता लेना।',
    'The ghat is crowded today because of the fair, take the way past Goda Park.',
  ],
  [
    'साड़ी में वॉक और ट्रैक पैंट में रन, दोनों चल रहा है। आज पहली बार 2 किलोमीटर बिना रुके!',
    'Walks in a sari and runs in track pants, both are going well. Today, for the first time, 2 km without a stop!',
  ],
  [
    'दौड़ने के बाद पिंडलियों में दर्द हो तो दो दिन आराम कीजिए, एक दिन नहीं। शरीर थकान में नहीं, आराम में मज़बूत होता है।',
    'If your calves hurt after a run, rest for two days, not one. The body grows strong while it rests, not while it is tired.',
  ],
  [
    'दाल में नींबू आख़िर में, आँच बंद करके। फ़र्क़ देखिए।',
    'Lemon goes into the dal last, with the flame off. See the difference.',
  ],
  [
    'मेरे चाचा कह रहे हैं कि सोना ही असली बचत है। क्या जवाब दूँ?',
    'My uncle says that gold is the only real saving. What do I tell him?',
  ],
  [
    'चाचा आधे सही हैं। थोड़ा सोना रखिए, पर किराया और स्कूल की फ़ीस सोने से नहीं भरी जाती।',
    'Your uncle is half right. Keep a little gold, but rent and school fees are not paid in it.',
  ],
  [
    'आज का सवाल: तीन लगातार संख्याओं का जोड़ हमेशा 3 से क्यों कट जाता है? एक लाइन में समझाइए।',
    'Today’s question: why can the sum of three numbers in a row always be divided by 3? Explain it in one line.',
  ],
  [
    'मैंने 15% लिखा था। अब समझ आया कि गुणा करना है, घटाना नहीं।',
    'I wrote 15%. Now I see that one has to multiply, not subtract.',
  ],
  [
    '15 सही। आख़िरी दो में घड़ी देख ली, वही ग़लती थी।',
    '15 right. I looked at the clock in the last two, that was the mistake.',
  ],
  [
    'चक्रवृद्धि ब्याज में हर बार फ़ॉर्मूला भूल जाती हूँ। कोई आसान तरीका?',
    'I forget the formula for compound interest every time. Is there an easy way?',
  ],
  [
    'फ़ॉर्मूला मत याद रखो। हर साल का ब्याज अगले साल का मूलधन बन जाता है, बस इतना याद रखो और दो साल हाथ से करो।',
    'Don’t learn the formula. Each year’s interest joins the next year’s principal: remember that, and do two years by hand.',
  ],
];

/**
 * Puts a backslash before each sign that has a meaning in a regular expression, so that a phrase
 * matches letter for letter. Without it the question mark in “Is the tea ready?” would make the
 * “y” optional, and the question itself would no longer match. # and @ are left as they are,
 * because inOtherWords still has to find them afterwards.
 */
const escaped = (text: string) => text.replace(/[\\^$.|?*+()[\]{}]/g, '\\$&');

/** Answers nothing for a text that nobody has translated. */
export function inOtherWords(text: string, to: 'en' | 'hi'): string | undefined {
  // The pairs are tried from the top and the first that fits wins, so of two phrases that could
  // match the same text, the earlier one decides.
  for (const [hindi, english] of PAIRS) {
    // The target language picks the column to search: for 'en' the Hindi side is matched and the
    // English side is filled in, for 'hi' the other way round.
    const [from, into] = to === 'en' ? [hindi, english] : [english, hindi];
    // The phrase has to be the whole text, apart from spaces around it; one that stands inside a
    // longer message doesn't count. Escaping comes first, or the brackets and plus signs of the
    // groups put in for # and @ would be escaped too. # takes only the digits 0 to 9, so a number
    // in Devanagari digits finds no pair. @ takes at least one character and stops as soon as the
    // rest of the phrase fits, and it can't run over a line break.
    const found = new RegExp(`^${escaped(from).replace(/#/g, '(\\d+)').replace(/@/g, '(.+?)')}$`).exec(
      text.trim(),
    );
    if (!found) continue;
    // The marks in the order in which they stand in the source phrase, so the mark at index 0
    // belongs to group 1, the next to group 2. A phrase without marks gives an empty list.
    const marks: string[] = from.match(/[#@]/g) ?? [];
    // Looks each value up by its mark and not by its position, so the two languages may put number
    // and place in a different order. “10 km today, and then two cups of tea at Ramghat. We are
    // even.” has the marks # and @, so # becomes 10 and @ becomes Ramghat, copied as it was
    // written. This needs each mark at most once in a phrase, and in both languages: a second #
    // would repeat the first number, and a mark that the source lacks would insert the whole text.
    return into.replace(/[#@]/g, (mark) => found[marks.indexOf(mark) + 1]!);
  }
  return undefined;
}
