import { cityIn } from './cities';

test.each([
  ['Ramkund, Nashik', 'Nashik'],
  ['Ramkund, Nashik 422003', 'Nashik'],
  ['Ramkund, Panchavati, Nashik, Maharashtra - 422 003, India', 'Nashik'],
  ['Cubbon Park, Bangalore', 'Bengaluru'],
  ['गेटवे ऑफ़ इंडिया, मुंबई, महाराष्ट्र', 'Mumbai'],
  ['Mumbai', 'Mumbai'],
  ['India Gate, New Delhi 110001', 'Delhi'],
  ['Miramar, Panaji, Goa', 'Goa'],
  // The place itself is no city, and a name that has one in it neither.
  ['Delhi Darbar, Nashik', 'Nashik'],
  ['Riverside Park', null],
  ['Riverside Park, Maharashtra, India', null],
])('%s lies in %s', (address, city) => expect(cityIn(address)).toBe(city));
