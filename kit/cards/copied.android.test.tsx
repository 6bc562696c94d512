import { render, screen } from '@testing-library/react-native';

import { FormRow } from '../fields/FormRow';
import { AddressLines } from '../forms/AddressLines';
import { Markdown } from '../richText/Markdown';
import { StepLine } from '../rows/StepLine';
import { Bubble } from './Thread';

const CODE = 'if name is not None: go on';
const address = { name: 'Asha', line1: '14 Gangapur Road', city: 'Nashik', state: 'MH', pincode: '422001' };

/** A phone lets nobody copy a text that does not say so; a browser always does. */
test.each([
  ['the address of a parcel', <AddressLines key="" a={{ ...address, phone: '', line2: '' }} />, /MH 422001/],
  ['the name to print on a cup', <FormRow key="" label="Name" value="अनन्या" />, 'अनन्या'],
  ['what an adviser wrote', <Bubble key="" text="Two drops at night" />, 'Two drops at night'],
  ['the code of a lesson', <Markdown key="" source={`\`${CODE}\``} />, CODE],
  [
    'the number of a parcel',
    <StepLine key="" steps={[{ title: 'On its way', meta: 'EK40281704IN', selectable: true }]} />,
    'EK40281704IN',
  ],
])('%s can be copied on a phone', async (_, shown, text) => {
  await render(shown);
  // As it is written: a form refuses hard spaces, and code does not run with them.
  const words = screen.getByText(text, { normalizer: String });
  // Words in bold or in code lie within others.
  expect(words.props.selectable ?? words.parent?.props.selectable).toBe(true);
});
