/** Where a parcel goes. A field that is not filled in is the empty text. */
export interface Address {
  name: string;
  line1: string;
  line2?: string;
  city: string;
  state: string;
  pincode: string;
  phone?: string;
}
