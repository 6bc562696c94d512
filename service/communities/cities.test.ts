/*
 * Tables for the two readers of place texts: cityIn finds the one city in which an address lies,
 * and citiesIn lists all the known cities that a text names.
 */
import { citiesIn, cityIn } from './cities';

// Cities outside the list come back as written, like Alibag or सतारा, and known ones under their
// usual name. A state or country alone gives null.
test.each([
  ['Ramkund, Nashik', 'Nashik'],
  ['Ramkund, Nashik 422003', 'Nashik'],
  ['Ramkund, Panchavati, Nashik, Maharashtra - 422 003, India', 'Nashik'],
  ['Cubbon Park, Bangalore', 'Bengaluru'],
  ['गेटवे ऑफ़ इंडिया, मुंबई, महाराष्ट्र', 'Mumbai'],
  ['Mumbai', 'Mumbai'],
  ['रामकुंड, नासिक', 'Nashik'],
  ['हज़रतगंज, लखनऊ, उत्तर प्रदेश 226001', 'Lucknow'],
  ['Agra Chaat House, Sector 18, Noida', 'Noida'],
  ['India Gate, New Delhi 110001', 'Delhi'],
  ['Miramar, Panaji, Goa', 'Goa'],
  ['Phoenix Mall Mumbai', 'Mumbai'],
  ['Nehru Centre Worli Mumbai 400018, Maharashtra', 'Mumbai'],
  ['DY Patil Stadium Navi Mumbai', 'Navi Mumbai'],
  ['गोदा पार्क नासिक', 'Nashik'],
  ['Prabhadevi, Mumbai - 25.', 'Mumbai'],
  ['Goda Park (Nashik)', 'Nashik'],
  ['Blue Pool, Alibag (hybrid, 3 days)', 'Alibag'],
  // The place itself is no city, and a name that has one in it neither.
  ['Delhi Darbar, Nashik', 'Nashik'],
  ['Opp. Bank of Baroda, MG Road, Satara', 'Satara'],
  ['बैंक ऑफ़ बड़ौदा, सतारा', 'सतारा'],
  ['Riverside Park', null],
  ['Riverside Park, Maharashtra, India', null],
])('%s lies in %s', (address, city) => expect(cityIn(address)).toBe(city));

// Here a town outside the list is left out, so Alibag gives nothing, and two names of one city
// count once.
test.each([
  ['Pune, Nagpur', ['Pune', 'Nagpur']],
  ['Mumbai / Poona', ['Mumbai', 'Pune']],
  ['Delhi NCR, Gurgaon & Noida', ['Delhi', 'Gurugram', 'Noida']],
  ['मुंबई और पुणे', ['Mumbai', 'Pune']],
  ['Andheri, Mumbai 400053', ['Mumbai']],
  ['Bangalore or Bengaluru', ['Bengaluru']],
  ['Pune (hybrid)', ['Pune']],
  ['Alibag', []],
])('%s names %j', (text, cities) => expect(citiesIn(text)).toEqual(cities));
