/*
 * Runs tables of addresses through the name, ending and escaping functions, mostly with input that
 * is awkward to split or decode.
 */
import { escapedAddress, fileEnding, fileNameIn } from './fileNames';

// Escaped slashes are decoded before the last split, so "%2E%2E%2F..%2Fsecret.png" becomes
// "../../secret.png" and then "secret.png". "100%.png" can't be decoded and stays as it stands.
test.each([
  ['https://files.example/a/scan.pdf?token=x/y.png', 'scan.pdf', 'pdf'],
  ['https://files.example/SCAN.PDF#page=2', 'SCAN.PDF', 'pdf'],
  ['https://files.example/Diet%20plan.v2.jpeg', 'Diet plan.v2.jpeg', 'jpeg'],
  ['https://files.example/%2E%2E%2F..%2Fsecret.png', 'secret.png', 'png'],
  ['https://files.example/..%5C..%5Cwin.ini', 'win.ini', 'ini'],
  ['https://files.example/100%.png', '100%.png', 'png'],
  ['https://files.example/%2E%2E', 'file', ''],
  ['https://files.example/reports/', 'file', ''],
  ['https://files.example/2026-05-01T10:20:30.123Z_IMG.jpg', '2026-05-01T102030.123Z_IMG.jpg', 'jpg'],
  ['', 'file', ''],
])('%s is the file %s', (address, name, ending) => {
  expect([fileNameIn(address), fileEnding(address)]).toEqual([name, ending]);
});

// A bare percent sign becomes "%25", while "%20" and "%2F" are already escapes and must stay
// untouched.
test.each([
  ['https://files.example/My report.pdf', 'https://files.example/My%20report.pdf'],
  ['https://files.example/அறிக்கை 100%.pdf?a=1', `https://files.example/${encodeURI('அறிக்கை')}%20100%25.pdf?a=1`],
  ['https://files.example/Diet%20plan.pdf?token=x%2Fy#2', 'https://files.example/Diet%20plan.pdf?token=x%2Fy#2'],
])('%s is escaped once', (address, escaped) => {
  expect(escapedAddress(address)).toBe(escaped);
});
