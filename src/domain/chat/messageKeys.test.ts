import { keyBehind } from './messageKeys';

test.each([
  ['-OgB2000answer------', undefined, '-OgB2000answer------'],
  ['-OgB2000answer------', '-OgB1zzzquestion----', '-OgB2000answer------'],
  ['-OgB2000answer------', '-OgB3000question----', '-OgB3001answer------'],
  ['-OgB2000answer------', '-OgB3Zzzquestion----', '-OgB3_--answer------'],
  ['-OgB2000answer------', 'zzzzzzzzquestion----', '-OgB2000answer------'],
])('the new key %s after %s is %s', (key, newest, expected) => expect(keyBehind(newest, key)).toBe(expected));
