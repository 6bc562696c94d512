/**
 * Pairs English sentences shown around chats with their Hindi wording. The key is the full English
 * sentence, so rewording one elsewhere means changing its key here too, or the two no longer
 * match.
 */
export const directInHindi = {
  'Join one of the groups to write here.': 'यहाँ लिखने के लिए किसी एक ग्रुप से जुड़ें।',
  'Members with a plan can write here.': 'यहाँ प्लान वाले मेंबर लिख सकते हैं।',
  'Only words can be sent in this chat': 'इस चैट में सिर्फ़ लिखकर भेज सकते हैं',
  'This member has closed the chat': 'इस मेंबर ने चैट बंद कर दी है',
  'No free messages are left today': 'आज के मुफ़्त मैसेज ख़त्म हो गए',
  'This chat does not exist': 'यह चैट नहीं मिली',
  'This way of writing is closed': 'लिखने का यह तरीका अभी बंद है',
  'You cannot write here for now': 'आप यहाँ अभी नहीं लिख सकते',
  'You have closed this chat': 'आपने यह चैट बंद कर दी है',
  'This question cannot be refunded': 'इस सवाल के क्रेडिट वापस नहीं हो सकते',
  'Sent you something': 'आपको कुछ भेजा है',
};
