export const ticketsInHindi = {
  'There is nothing to pay for this ticket any more': 'इस टिकट के लिए अब कुछ नहीं देना है',
  'This ticket can no longer be cancelled': 'यह टिकट अब रद्द नहीं हो सकता',
  'The kit may be on its way. Ask the host': 'किट शायद भेजी जा चुकी है। होस्ट से पूछें',
  'Changed the address for the kit': 'किट का पता बदला है',
  'Asks for a refund': 'रिफ़ंड माँगा है',
  'Cancelled their ticket': 'अपना टिकट रद्द किया है',
  'This is not a link to a video': 'यह वीडियो का लिंक नहीं है',
  'Guests can rate an event once it is over': 'इवेंट ख़त्म होने के बाद मेहमान उसे रेटिंग दे सकते हैं',
  'The recording is ready': 'रिकॉर्डिंग तैयार है',
  'A seat is free for you': 'आपके लिए एक सीट ख़ाली है',
  'Your seat is still held for you': 'आपकी सीट अब भी आपके लिए रखी है',
};
