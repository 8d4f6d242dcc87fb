import { CameraView, useCameraPermissions } from 'expo-camera';
import type { CameraType } from 'expo-camera';
import { useEffect, useRef, useState } from 'react';
import { Image, Platform, Pressable, StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { useSingleRun } from '@/components/useSingleRun';
import { colorSchemes } from '@/components/theme';
import { inTurn } from '@/platform/permissions';
import { useAppNavigation, useRouteParameters } from '@/routes';
import type { Photo } from './routes';

/** A browser calls the camera ready a moment before it sees anything. */
const [TRIES, PAUSE] = [30, 100];

/** On phones "on" focuses once, as the camera opens, and "off" whenever something else comes before it. */
const AUTOFOCUS = Platform.OS === 'web' ? 'on' : 'off';

interface ControlProps {
  icon: IconName;
  label: string;
  onPress: () => unknown;
  disabled?: boolean;
}

function Control({ icon, label, onPress, disabled }: ControlProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={disabled}
      onPress={onPress}
      style={[styles.control, disabled && styles.disabled]}
    >
      <Icon name={icon} size={50} colour={colorSchemes.white} />
    </Pressable>
  );
}

/** Takes one photo and hands it to the screen that asked for it. */
export default function CustomCamera() {
  const navigation = useAppNavigation();
  const { onImageTaken } = useRouteParameters('CustomCamera');
  const window = useAppWindow();
  const camera = useRef<CameraView>(null);
  const [permission, requestPermission] = useCameraPermissions();
  const [facing, setFacing] = useState<CameraType>('back');
  const [ready, setReady] = useState(false);
  const [photo, setPhoto] = useState<Photo | null>(null);

  const [exists, setExists] = useState<boolean>();
  useEffect(() => {
    // Phones have one; only a browser can tell that there is none.
    void (Platform.OS === 'web' ? CameraView.isAvailableAsync() : Promise.resolve(true)).then(setExists);
  }, []);
  const undecided = exists === true && permission !== null && !permission.granted && permission.canAskAgain;
  useEffect(() => {
    if (undecided) void inTurn(requestPermission);
  }, [undecided, requestPermission]);

  const left = useRef(false);
  const leaveWith = (result: Photo | null) => {
    if (left.current) return;
    left.current = true;
    onImageTaken?.(result);
    navigation.goBack();
  };
  const takePicture = async (tries = TRIES): Promise<void> => {
    try {
      setPhoto((await camera.current?.takePictureAsync({ quality: 0.9, base64: false, imageType: 'jpg' })) ?? null);
    } catch (error) {
      // Else the camera stays open for another try.
      if ((error as { code?: string }).code !== 'ERR_CAMERA_NOT_READY' || tries === 0) return;
      await new Promise((resolve) => setTimeout(resolve, PAUSE));
      return takePicture(tries - 1);
    }
  };
  const [take] = useSingleRun(takePicture);

  if (photo) {
    return (
      <View style={[styles.screen, styles.preview]}>
        <Image
          source={{ uri: photo.uri }}
          accessibilityLabel="Your photo"
          resizeMode="contain"
          style={{ width: window.width, height: window.height * 0.7 }}
        />
        <View style={styles.row}>
          <Control icon="close" label="Discard photo" onPress={() => leaveWith(null)} />
          <Control icon="check" label="Use photo" onPress={() => leaveWith(photo)} />
        </View>
      </View>
    );
  }
  return (
    <View style={styles.screen}>
      {permission?.granted && exists !== false ? (
        <CameraView
          ref={camera}
          facing={facing}
          flash="off"
          autofocus={AUTOFOCUS}
          mute
          onCameraReady={() => setReady(true)}
          style={StyleSheet.absoluteFill}
        />
      ) : (
        (permission !== null || exists === false) && (
          <View style={styles.refused}>
            <CustomText
              desc={exists === false ? 'No camera was found.' : 'Please allow the use of the camera to take a photo.'}
              h5
              regular
              center
              textColor={colorSchemes.white}
            />
          </View>
        )
      )}
      <View style={[styles.row, styles.bottom]}>
        <Control
          icon="camera-flip-outline"
          label="Switch camera"
          onPress={() => setFacing(facing === 'back' ? 'front' : 'back')}
        />
        <Control icon="camera-iris" label="Take photo" disabled={!ready} onPress={take} />
        <Control icon="close" label="Close camera" onPress={() => leaveWith(null)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colorSchemes.black },
  preview: { alignItems: 'center', justifyContent: 'center' },
  refused: { flex: 1, justifyContent: 'center', padding: 40 },
  row: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-between', padding: 16 },
  bottom: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingBottom: 28 },
  disabled: { opacity: 0.4 },
  control: { minWidth: 56, minHeight: 56, alignItems: 'center', justifyContent: 'center' },
});
