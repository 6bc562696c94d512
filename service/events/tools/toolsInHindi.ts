export const eventToolsInHindi = {
  'No ticket of this event has this code': 'इस इवेंट के किसी टिकट का यह कोड नहीं है',
  'This ticket is no longer valid': 'यह टिकट अब काम नहीं करेगा',
  'This ticket is not paid yet': 'इस टिकट का पेमेंट अभी बाकी है',
  'This guest is still on the waitlist': 'ये मेहमान अभी वेटलिस्ट में हैं',
  'This request is no longer open': 'इस रिक्वेस्ट पर फ़ैसला हो चुका है',
  'No payment is late any more': 'अब कोई पेमेंट लेट नहीं है',
  'Some details of this room cannot be used': 'इस कमरे की कुछ जानकारी इस्तेमाल नहीं हो सकती',
  'The last night cannot come before the first': 'आख़िरी रात पहली रात से पहले नहीं हो सकती',
  'This room does not exist': 'यह कमरा नहीं मिला',
  'This room has more guests than that': 'इस कमरे में इससे ज़्यादा मेहमान हैं',
  'One of its guests has a room at that stop already': 'इसके एक मेहमान के पास उस पड़ाव पर पहले से कमरा है',
  'This room is full': 'यह कमरा भर चुका है',
};
