import { placeAt } from './Popover';

const frame = { x: 100, y: 0, width: 375, height: 800 };
const at = (x: number, y: number) => ({ x: x + 100, y, width: 40, height: 40 });

test.each([
  ['above', at(160, 500), { left: 60, bottom: 308, maxHeight: 480 }],
  ['above, without room there', at(160, 50), { left: 60, top: 98, maxHeight: 690 }],
  ['below', at(0, 300), { left: 12, top: 348, maxHeight: 440 }],
  ['below, without room there', at(335, 740), { left: 123, bottom: 68, maxHeight: 720 }],
])('%s the control, inside the app', (name, control, place) =>
  expect(placeAt(control, frame, 240, name.startsWith('above') ? 'above' : 'below')).toEqual(place),
);
