import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { CameraView } from 'expo-camera';
import { OpenScreenContext } from '@/routes';
import type { AppNavigation } from '@/routes';
import CustomCamera from './CustomCamera';

const photo = { uri: 'file:///photo.jpg', width: 3, height: 4 };
const mockTakePicture = jest.fn();

jest.mock('expo-camera', () => {
  const { useImperativeHandle } = jest.requireActual('react');
  const { View } = jest.requireActual('react-native');
  return {
    useCameraPermissions: () => [{ granted: true }, jest.fn()],
    CameraView: ({ ref, ...props }: { ref: unknown }) => {
      useImperativeHandle(ref, () => ({ takePictureAsync: mockTakePicture }));
      return <View {...props} />;
    },
  };
});

const onImageTaken = jest.fn();
const goBack = jest.fn();
const navigation = { goBack } as Partial<AppNavigation> as AppNavigation;

beforeEach(() => {
  jest.clearAllMocks();
  mockTakePicture.mockResolvedValue(photo);
});

const openCamera = () =>
  render(
    <OpenScreenContext value={{ navigation, parameters: { onImageTaken } }}>
      <CustomCamera />
    </OpenScreenContext>,
  );

const tap = (name: string) => act(async () => void fireEvent.press(screen.getByRole('button', { name })));

test.each([
  ['an accepted photo', ['Take photo', 'Use photo'], photo],
  ['nothing for a discarded photo', ['Take photo', 'Discard photo'], null],
  ['nothing when it is closed', ['Close camera', 'Close camera'], null],
])('the opener gets %s, once', async (_, taps, result) => {
  openCamera();
  fireEvent(screen.UNSAFE_getByType(CameraView), 'cameraReady');
  for (const name of taps) await tap(name);
  expect(onImageTaken.mock.calls).toEqual([[result]]);
  expect(goBack).toHaveBeenCalledTimes(1);
});

test('a failed picture leaves the camera open for another try', async () => {
  mockTakePicture.mockRejectedValueOnce(new Error('no picture'));
  openCamera();
  await tap('Take photo');
  expect(mockTakePicture).not.toHaveBeenCalled();
  fireEvent(screen.UNSAFE_getByType(CameraView), 'cameraReady');
  await tap('Take photo');
  expect(screen.queryByRole('button', { name: 'Use photo' })).toBeNull();
  await tap('Take photo');
  expect(screen.getByRole('button', { name: 'Use photo' })).toBeTruthy();
});
