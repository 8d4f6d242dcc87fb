/*
 * Lets a coach compose one message with a chosen list and at most one attachment, and send it
 * after a confirmation. The text and the sending flag live in useBegun under keys with the coach's
 * id, the list lives in the store, and the attachment is uploaded by useAttachment as soon as it
 * is picked, so that sending passes on only its address. The footer opens Confirmation, which
 * calls handleBroadcastMessage and hands its answer to conclude. After a success, the text,
 * attachment and list are cleared, each only if it is still the one that was sent.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { Broadcast } from '@/assets/pictures/broadcast';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { FormPage } from '@/components/FormPage';
import { Icon } from '@/components/Icon';
import { IconButton } from '@/components/IconButton';
import { PopupCard } from '@/components/popups/PopupCard';
import { Spinner } from '@/components/Spinner';
import { TextField } from '@/components/fields/TextField';
import { colorSchemes } from '@/components/theme';
import { useBegun } from '@/components/useBegun';
import { useConclude } from '@/components/useConclude';
import { objectHasValue } from '@/domain/basics/values';
import { useAppNavigation } from '@/routes';
import type { Answer } from '@/services/ask';
import { showToast } from '@/services/notices';
import { sendBroadCastMessage } from '@/services/requests/broadcasts';
import { sessionStamp } from '@/services/session';
import { FileSheet } from '@/shared/files/FileSheet';
import { PdfView } from '@/shared/files/PdfView';
import { store, useAppDispatch, useAppSelector } from '@/store';
import { storebroadcastuserslist, storeSelectedBroadcastList } from '@/store/actions';
import { ChosenList } from './ChosenList';
import { useAttachment } from './useAttachment';

/**
 * Shown in the tip only. The page puts nothing in its place: a typed mark goes out in the message
 * as it stands.
 */
const NAME_MARK = '<customer name>';

/**
 * The page owns the sending flag and the request, because both must outlive this popup: closing it
 * while a message is on its way stops nothing. The promise of send gives an answer for a refusal
 * too, so the caller has to look at ok.
 */
interface ConfirmationProps {
  sending: boolean;
  send: () => Promise<Answer<unknown>>;
  onClose: () => void;
}

/** Asks before a message goes to many. Whoever doesn't want to wait for it closes it, and is told later. */
function Confirmation({ sending, send, onClose }: ConfirmationProps) {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  // Waits for the whole sending, including the clearing of the draft in handleBroadcastMessage,
  // before the outcome is reported. It runs on to its end even if the popup has been closed
  // meanwhile.
  const confirm = async () => {
    const answer = await send();
    // Two endings are handed over for a success: going to the sent broadcasts, or a toast for
    // somebody who is elsewhere by then. The choice between them is left to conclude.
    conclude(answer, {
      what: 'broadcast',
      done: 'sent',
      then: () => navigation.navigate('RecentBroadcastList'),
      elsewhere: () => showToast('Your broadcast has been sent.', 'long'),
    });
    // This runs after a failure too. The draft is still on the page then, so the coach can press
    // the footer again. If the popup was closed earlier, setting the flag to false once more
    // changes nothing.
    onClose();
  };
  // A tap beside the card closes it only while the message is being sent. Before that the question
  // has to be answered with one of the buttons.
  return (
    <PopupCard visible asks onClose={onClose} onTapOutside={sending ? onClose : undefined}>
      <CustomText desc="Confirm broadcast message?" h4 bold center textColor={colorSchemes.black} />
      {sending && <Spinner />}
      <View style={styles.answers}>
        <Button label="Yes, broadcast now" busy={sending} onPress={confirm} />
        <Button label="Close" kind="outlined" onPress={onClose} />
      </View>
    </PopupCard>
  );
}

/** Where a coach writes one message to many participants. */
export default function WriteBroadcast() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  // An absent id or email becomes an empty text, so that the keys below and the requests get
  // strings.
  const { id: navigatorId = '', email = '' } = useAppSelector((state) => state.product.profileDetails);
  const list = useAppSelector((state) => state.broadCast.savedBroadcastListObj);
  // The id is part of the key, so that two coaches on one phone don't share a draft. The setter
  // takes a function of the present text, which the clearing after a success depends on.
  const [text, changeText] = useBegun<string>(`broadcast ${navigatorId}`, '');
  const [sheetOpen, setSheetOpen] = useState(false);
  const [confirms, setConfirms] = useState(false);
  // Whoever leaves and comes back must not send it to everybody again. After a sign-out no answer comes any more.
  const [sending, changeSending] = useBegun<boolean>(`broadcast of ${navigatorId} in ${sessionStamp()}`, false);
  // The attachment is already on its way to the server while the coach is typing. It has a url
  // only once that has ended, and uploading is true until then.
  const { attachment, uploading, take, remove, forgetSent } = useAttachment(email);

  // The trimmed text is both what is checked and what is sent: "  Hello " goes out as "Hello", and
  // blanks alone count as no message, so that an attachment is needed then. The field keeps what
  // was typed.
  const message = text.trim();
  const sendLabel = sending ? 'Sending your broadcast' : 'Broadcast message now';
  // One goes after the other, so that nobody takes the answer to the first for that to the next.
  const isReady = !sending && !uploading && objectHasValue(list) && (message !== '' || attachment !== undefined);

  // Works with the text, list and attachment of the render it was made in, and they stay the same
  // across the wait. That is why each of them is compared with the present one before it is
  // cleared.
  const handleBroadcastMessage = async () => {
    // Set before the request starts, so that the footer is barred and the popup's button is busy
    // while it runs.
    changeSending(() => true);
    // Optional parts go out as empty texts. An attachment has its url here, because the footer
    // can't be pressed during an upload.
    const answer = await sendBroadCastMessage({
      id: list.id ?? '',
      message,
      attachmentURL: attachment?.url ?? '',
      attachmentType: attachment?.kind ?? '',
      navigatorId,
      title: list.title ?? '',
    });
    // Taken back before the answer is looked at, so that a refused message can be sent again.
    changeSending(() => false);
    // After a failure the text, attachment and list all stay for another try.
    if (answer.ok) {
      // What has been begun since stays.
      changeText((now) => (now === text ? '' : now));
      // Compares by identity: a file picked during the sending is another object and is kept, even
      // if it has the same name.
      forgetSent(attachment);
      // The store is asked afresh, because list is the one from before the wait. A list that was
      // chosen or changed meanwhile is another object and stays chosen.
      if (store.getState().broadCast.savedBroadcastListObj === list) dispatch(storeSelectedBroadcastList({}));
    }
    // Confirmation needs the answer to report it. Nothing is shown from here.
    return answer;
  };

  return (
    <FormPage
      title="Broadcast Message"
      onBack={navigation.goBack}
      right={
        <Pressable
          accessibilityRole="button"
          onPress={() => navigation.navigate('RecentBroadcastList')}
          style={styles.recent}
        >
          <Icon name="history" colour={colorSchemes.white} />
          <CustomText desc="Recent" p3 semibold textColor={colorSchemes.white} />
        </Pressable>
      }
      top={
        <View style={styles.banner}>
          <Broadcast size={56} />
          <CustomText
            desc="Broadcast a message to multiple customers"
            p1
            semibold
            textColor={colorSchemes.white}
            style={styles.fill}
          />
        </View>
      }
      footer={
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={sendLabel}
          aria-disabled={!isReady}
          disabled={!isReady}
          onPress={() => setConfirms(true)}
          style={!isReady && styles.faded}
        >
          <LinearGradient
            colors={[colorSchemes.appButtonTheme, '#b94d5c', '#d9707e']}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={styles.send}
          >
            <CustomText desc={sendLabel} h5 bold textColor={colorSchemes.white} />
            {sending ? (
              <Spinner size="small" colour={colorSchemes.white} />
            ) : (
              <Icon name="send" size={20} colour={colorSchemes.white} />
            )}
          </LinearGradient>
        </Pressable>
      }
    >
      <ChosenList
        list={objectHasValue(list) ? list : undefined}
        onAdd={() => navigation.navigate('BroadCastList')}
        onChange={() => {
          // The list reaches the store before the page changes, since the route carries only
          // fromHome and not the list itself.
          dispatch(storebroadcastuserslist(list));
          navigation.navigate('EditBroadCastList', { fromHome: true });
        }}
      />
      <TextField
        label="Message"
        labelHidden
        placeholder="Type message"
        multiline
        numberOfLines={5}
        autoCapitalize="none"
        value={text}
        onChangeText={(typed) => changeText(() => typed)}
      />
      {attachment && (
        <View style={styles.attachment}>
          <View style={styles.preview}>
            {attachment.kind === 'img' ? (
              <Image source={{ uri: attachment.uri }} accessible={false} style={StyleSheet.absoluteFill} />
            ) : (
              <PdfView uri={attachment.uri} preview />
            )}
          </View>
          <CustomText
            desc={attachment.name}
            p2
            regular
            numberOfLines={1}
            ellipsizeMode="head"
            textColor={colorSchemes.greyBlack}
            style={styles.fill}
          />
          {uploading && <Spinner size="small" label="Uploading" />}
          <IconButton icon="delete-outline" label="Remove the attachment" colour="#c2323f" onPress={remove} />
        </View>
      )}
      <View style={styles.include}>
        <Button label="Include attachment" kind="link" icon="attachment" onPress={() => setSheetOpen(true)} />
        <CustomText desc="Max file size 10MB" p3 regular textColor={colorSchemes.brownishGrey} />
      </View>
      <View>
        <CustomText desc="Tips:" p2 bold textColor={colorSchemes.greyBlack} />
        <CustomText p2 regular textColor={colorSchemes.greyBlack}>
          For personalized messages, type{' '}
          <CustomText desc={NAME_MARK} p2 bold textColor={colorSchemes.appButtonTheme} /> to replace with respective
          customer names in the above message box
        </CustomText>
      </View>
      <FileSheet
        visible={sheetOpen}
        picture={{ longestSide: 700 }}
        onClose={() => setSheetOpen(false)}
        onChosen={async (file, source) => {
          // Take answers once the size is checked, not when the upload ends, so the sheet closes
          // early and the row shows the progress. For a camera photo above the limit isTaken is
          // false and the source isn't 'pdf', so the sheet opens again; a PDF that is too large
          // leaves it closed.
          const isTaken = await take(file, source);
          // After a photo that is too large another one can be chosen at once; the camera's page had closed the sheet.
          setSheetOpen(!isTaken && source !== 'pdf');
        }}
      />
      {confirms && <Confirmation sending={sending} send={handleBroadcastMessage} onClose={() => setConfirms(false)} />}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  recent: { minWidth: 48, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  banner: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingHorizontal: 24, paddingBottom: 16 },
  attachment: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  preview: {
    width: 45,
    height: 45,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colorSchemes.borderGray,
    borderRadius: 8,
    backgroundColor: colorSchemes.paleBlue,
  },
  include: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 4 },
  send: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    borderRadius: 26,
  },
  faded: { opacity: 0.5 },
  answers: { alignSelf: 'stretch', gap: 12 },
});
