import { meetingAddress, otherSide, statusText, titleLine, transformAppointmentData } from './bookingItems';

test.each([
  ['https://meet.example/abc', 'https://meet.example/abc'],
  [' meet.example/abc?id=1#a ', 'https://meet.example/abc?id=1#a'],
  ['10.0.0.1:8080/x', 'https://10.0.0.1:8080/x'],
  ['javascript:alert(1)', undefined],
  ['call me', undefined],
  ['', undefined],
  [null, undefined],
])('the meeting at "%s" is at %s', (link, address) => expect(meetingAddress(link)).toBe(address));

test.each(['a'.repeat(100_000), `${'a.'.repeat(50_000)}!`, `a.in/${'a/'.repeat(50_000)}!`, `${'a-'.repeat(50_000)}.`])(
  'a long text is read at once',
  (text) => {
    const begun = performance.now();
    expect(meetingAddress(text)).toBeUndefined();
    expect(performance.now() - begun).toBeLessThan(1000);
  },
);

test('an appointment of which little is known is booked, and has a name', () => {
  const location = { name: 'Adyar', uuid: 'adyar' };
  const item = transformAppointmentData({ uuid: '7', status: 'Requested', service: { location } });
  expect(item).toMatchObject({ id: '7', status: 0, title: 'Appointment', patientAge: '', locationUuid: 'adyar' });
  expect([0, 1, 2, 3, undefined].map(statusText)).toEqual(['Booked', 'Completed', 'Cancelled', 'Booked', 'Cancelled']);
});

const session = { bookieName: 'Meera', userName: 'Asha', bookieImage: 'm.png', userImage: null };
const atClinic = transformAppointmentData({ service: { name: 'Eye check' }, patient: { name: 'Asha' } });

test.each([
  ['user', session, 'Meera'],
  ['Navigator', session, 'Asha'],
  ['Janitor', session, ''],
  ['user', atClinic, 'Eye check'],
  ['user', { ...atClinic, serviceName: '' }, 'Eye check'],
])('to a %s a booking is with %s', (role, item, name) => expect(otherSide(item, role).name).toBe(name));

test('a title shows what follows its first colon', () => {
  expect(['Call at 10:30', 'Coach: Meera : K ', 'Call', undefined].map(titleLine)).toEqual(['30', 'Meera  K', '', '']);
});
