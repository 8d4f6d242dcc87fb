import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { IconButton } from '@/components/IconButton';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { Thumbnail } from '@/components/Thumbnail';
import { useConclude } from '@/components/useConclude';
import { fittedPicture } from '@/platform/fileChoice';
import type { ChosenFile } from '@/platform/fileChoice';
import type { FailedAnswer } from '@/services/ask';
import { sendLog } from '@/services/errorLog';
import { SOMETHING_WENT_WRONG } from '@/services/failureTexts';
import { showToast } from '@/services/notices';
import { deleteProfilePic, setProfilePic } from '@/services/requests/profile';
import { FileSheet } from '@/shared/files/FileSheet';
import type { FileSource } from '@/shared/files/useFileSources';
import { store, useAppDispatch, useAppSelector } from '@/store';
import { addProfileDetails, getProfileDetails } from '@/store/actions';
import { signedInEmail } from '@/store/selectors';

const SIZE = 80;
const LARGEST_PHOTO = 1000;

function tell(answer: FailedAnswer, title: string) {
  showToast(answer.status === undefined ? answer.reason : SOMETHING_WENT_WRONG.trim());
  if (answer.status === undefined) sendLog(title, { error: answer.reason });
}

/** The person's picture, with a pencil to take, choose or remove it. */
export function ProfilePicture() {
  const dispatch = useAppDispatch();
  const email = useAppSelector(signedInEmail);
  const profile = useAppSelector((state) => state.product.profileDetails);
  const [choosing, setChoosing] = useState(false);
  /** Stands in until the server names another address than the one before. */
  const [own, setOwn] = useState<{ uri: string; before: string | null | undefined }>();
  const address = profile.profilePictureURL;

  const [sending, setSending] = useState(false);
  const conclude = useConclude();

  const upload = async (file: ChosenFile, source: FileSource) => {
    setChoosing(false);
    setSending(true);
    const picture = { uri: file.uri, before: address };
    if (source === 'camera') setOwn(picture);
    const fitting =
      source === 'camera' ? await fittedPicture(file, { longestSide: LARGEST_PHOTO }).catch(() => file) : file;
    const answer = await setProfilePic(email, fitting);
    setOwn(answer.ok ? picture : undefined);
    if (answer.ok) await dispatch(getProfileDetails(email));
    conclude(answer, { what: 'picture', otherwise: (failed) => tell(failed, 'set profile api err') });
    setSending(false);
  };

  const remove = async () => {
    const answer = await deleteProfilePic(email);
    if (answer.ok) {
      setOwn(undefined);
      dispatch(addProfileDetails({ ...store.getState().product.profileDetails, profilePictureURL: '' }));
      setChoosing(false);
    }
    conclude(answer, {
      what: 'picture',
      done: 'deleted',
      otherwise: (failed) => tell(failed, 'delete profile api err'),
    });
  };

  const shown = own?.before === address ? own?.uri : undefined;
  return (
    <View>
      {shown === undefined ? (
        <Thumbnail source={address} size={SIZE} />
      ) : (
        <Image accessible={false} source={{ uri: shown }} style={styles.picture} />
      )}
      {sending && (
        <View style={styles.sending}>
          <Spinner colour={colorSchemes.white} label="Sending your picture" />
        </View>
      )}
      <IconButton
        icon="pencil-outline"
        label="Change your picture"
        size={18}
        colour={colorSchemes.white}
        disabled={!profile.id}
        hitSlop={8}
        onPress={() => !sending && setChoosing(true)}
        style={styles.pencil}
      />
      <FileSheet
        visible={choosing}
        title="Set profile picture"
        sources={['camera', 'gallery']}
        labels={{ gallery: 'Choose from gallery' }}
        picture={{ longestSide: 300, square: true }}
        onClose={() => setChoosing(false)}
        onChosen={(file, source) => void upload(file, source)}
      >
        {Boolean(address) && (
          <Button label="Remove profile pic" icon="delete-outline" kind="outlined" onPress={remove} />
        )}
      </FileSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
  sending: {
    position: 'absolute',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    justifyContent: 'center',
    backgroundColor: 'rgba(27, 43, 52, 0.45)',
  },
  pencil: {
    position: 'absolute',
    right: -4,
    bottom: -4,
    width: 32,
    height: 32,
    borderRadius: 16,
    borderWidth: 2,
    borderColor: colorSchemes.white,
    backgroundColor: colorSchemes.appThemeblue,
  },
});
