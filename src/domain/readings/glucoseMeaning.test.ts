/*
 * Tests the values on either side of each limit, where one advice gives way to the next.
 */
import { handleGlucoseText } from './glucoseMeaning';

test.each([
  [0, undefined],
  [70, /very low/],
  [80, /very low/],
  [81, /within range/],
  [180, /within range/],
  [181, /is high/],
  [300, /is high/],
  [301, /very high/],
])('%i mg/dL reads %p', (value, line) => {
  const advice = handleGlucoseText(value);
  if (line) expect(advice?.line).toMatch(line);
  else expect(advice).toBeUndefined();
});
