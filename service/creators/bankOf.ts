/** Banks by the first four letters of their codes. */
const BANKS: Record<string, string> = {
  BARB: 'Bank of Baroda',
  CNRB: 'Canara Bank',
  HDFC: 'HDFC Bank',
  ICIC: 'ICICI Bank',
  KKBK: 'Kotak Mahindra Bank',
  PUNB: 'Punjab National Bank',
  SBIN: 'State Bank of India',
  UTIB: 'Axis Bank',
};

export const bankOf = (ifsc: string) => BANKS[ifsc.slice(0, 4).toUpperCase()] ?? null;
