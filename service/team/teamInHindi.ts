export const teamInHindi = {
  'This post was decided already': 'इस पोस्ट पर फ़ैसला हो चुका है',
  'This person is not in the group': 'यह व्यक्ति इस ग्रुप में नहीं है',
  'The team is in every group': 'टीम हर ग्रुप में रहती है',
  'Invites are switched off for this group': 'इस ग्रुप में बुलावे बंद हैं',
  'A paid group stays paid until you make it free': 'पेड ग्रुप तब तक पेड रहता है जब तक आप उसे मुफ़्त न करें',
  'A free group cannot become paid': 'मुफ़्त ग्रुप पेड नहीं बन सकता',
  'Slow mode is on. Wait a little before you post again': 'स्लो मोड चालू है। अगली पोस्ट से पहले थोड़ा रुकें',
  'This group is free already': 'यह ग्रुप पहले से मुफ़्त है',
  'The end date must lie ahead': 'आख़िरी दिन आगे का होना चाहिए',
  'This group is free now. Your plan has stopped, and you stay in.':
    'यह ग्रुप अब मुफ़्त है। आपका प्लान रुक गया, आप ग्रुप में बने रहेंगे।',
  'You were removed from this group.': 'आपको इस ग्रुप से हटा दिया गया।',
  'Your post is up now': 'आपकी पोस्ट अब सबको दिखेगी',
  'The team removed your post': 'टीम ने आपकी पोस्ट हटा दी',
};
