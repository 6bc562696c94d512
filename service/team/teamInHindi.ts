/**
 * Maps English messages of the team area, such as decisions, warnings, group changes and team
 * membership, to their Hindi wording. Each key is the complete English text, punctuation included,
 * so a change to the English sentence needs the same change here. Longer variants stand as entries
 * of their own: "The decision was taken back" and "The decision was taken back. You can join
 * again." are two keys and are not joined from parts. No entry has a placeholder, so the Hindi
 * text is complete as it stands. The object holds data alone, and the order of its entries carries
 * no meaning for a lookup by key.
 */
export const teamInHindi = {
  'You cannot decide this for yourself. Ask the creator or a colleague':
    'अपने लिए यह फ़ैसला आप ख़ुद नहीं कर सकते। क्रिएटर या टीम में किसी और से कहें',
  'A post waits for you': 'एक पोस्ट आपका इंतज़ार कर रही है',
  'A post was reported': 'एक पोस्ट की रिपोर्ट आई है',
  'A child or a life may be in danger': 'कोई बच्चा या किसी की जान ख़तरे में हो सकती है',
  'Asks for another look': 'फ़ैसले पर दोबारा सोचने को कहते हैं',
  'This appeal does not exist': 'यह अपील नहीं मिली',
  'This was decided already': 'इस पर फ़ैसला हो चुका है',
  'The decision was taken back': 'फ़ैसला वापस ले लिया गया',
  'The decision was taken back. You can join again.': 'फ़ैसला वापस ले लिया गया। आप फिर से जुड़ सकते हैं।',
  'The decision stays as it is': 'फ़ैसला वही रहेगा',
  'The team has sent you a warning': 'टीम ने आपको चेतावनी दी है',
  'This post was decided already': 'इस पोस्ट पर फ़ैसला हो चुका है',
  'It was approved meanwhile. The post is up.': 'इस बीच इसे मंज़ूर कर दिया गया। पोस्ट सबको दिख रही है।',
  'It was removed meanwhile.': 'इस बीच इसे हटा दिया गया।',
  'This person is not in the group': 'यह व्यक्ति इस ग्रुप में नहीं है',
  'The team is in every group': 'टीम हर ग्रुप में रहती है',
  'Invites are switched off for this group': 'इस ग्रुप में इनवाइट बंद हैं',
  'A paid group stays paid until you make it free': 'पेड ग्रुप तब तक पेड रहता है जब तक आप उसे मुफ़्त न करें',
  'A free group cannot become paid': 'मुफ़्त ग्रुप पेड नहीं बन सकता',
  'Slow mode is on. Wait a little before you post again': 'स्लो मोड चालू है। अगली पोस्ट से पहले थोड़ा रुकें',
  'This group is free already': 'यह ग्रुप पहले से मुफ़्त है',
  'The end date must lie ahead': 'आख़िरी दिन आगे का होना चाहिए',
  'This group is free now, and you stay in. Your plan has stopped. If you have paid for longer, ask the creator about the rest.':
    'यह ग्रुप अब मुफ़्त है और आप इसमें बने रहेंगे। आपका प्लान बंद हो गया है। अगर आपने इससे आगे तक का पेमेंट किया है, तो बाकी समय के बारे में क्रिएटर से पूछें।',
  'From now on, members see your name here': 'अब से यहाँ मेंबर को आपका नाम दिखेगा',
  'Everybody in this community can now join this group, and read what you wrote there':
    'अब इस कम्युनिटी का हर कोई इस ग्रुप में जुड़ सकता है और वहाँ आपका लिखा हुआ पढ़ सकता है',
  'You were removed from this group.': 'आपको इस ग्रुप से हटा दिया गया।',
  'You were removed from this group. Your plan goes on without it. You can cancel it here.':
    'आपको इस ग्रुप से हटा दिया गया। आपका प्लान इसके बिना चलता रहेगा। चाहें तो उसे यहाँ रद्द करें।',
  'Your post is up now': 'आपकी पोस्ट अब सबको दिखेगी',
  'The team removed your post': 'टीम ने आपकी पोस्ट हटा दी',
  'This person is not on your team': 'यह व्यक्ति आपकी टीम में नहीं है',
  'Nobody on zelmora has this number. Do they have an account? Then they add it there. Otherwise they sign up with it.':
    'इस नंबर से zelmora पर कोई नहीं है। अगर उनका अकाउंट है, तो वे यह नंबर उसमें जोड़ें। नहीं तो इसी नंबर से साइन अप करें।',
  'You run this community already': 'यह कम्युनिटी आप ही चलाते हैं',
  'This person is on your team already': 'यह व्यक्ति पहले से आपकी टीम में है',
  'You banned this person. Let them back in first.': 'आपने इस व्यक्ति को बैन किया है। पहले उन्हें वापस आने दें।',
  'You are on the team now. Members see your name in all groups.':
    'अब आप टीम में हैं। सभी ग्रुप में मेंबर को आपका नाम दिखता है।',
  'You are on the team now. All groups are open to you, also without a plan. Members see your name in all of them.':
    'अब आप टीम में हैं। सभी ग्रुप आपके लिए खुले हैं, प्लान के बिना भी। उन सब में मेंबर को आपका नाम दिखता है।',
  'What you can do on the team has changed': 'टीम में आप क्या कर सकते हैं, यह बदल गया है',
  'You are no longer on the team': 'अब आप टीम में नहीं हैं',
};
