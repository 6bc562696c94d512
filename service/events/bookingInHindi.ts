export const bookingInHindi = {
  'This ticket is not on sale': 'यह टिकट अभी नहीं बिक रहा',
  'This ticket is sold out': 'इसकी सीटें भर गईं',
  'This ticket does not exist': 'यह टिकट नहीं मिला',
  'This event takes no more bookings': 'इस इवेंट की बुकिंग बंद हो चुकी है',
  'Give an address for the kit': 'किट के लिए पता दें',
};
