import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { FormScroll } from '@/components/fields/FormFrame';
import { FoldingList } from '@/components/lists/FoldingList';
import { SheetPage } from '@/components/SheetPage';
import { TellingPopup } from '@/components/popups/TellingPopup';
import { TextField } from '@/components/fields/TextField';
import { colorSchemes } from '@/components/theme';
import { useConclude } from '@/components/useConclude';
import { useAppNavigation } from '@/routes';
import { sendLog } from '@/services/errorLog';
import { showToast } from '@/services/notices';
import { submitFeedback } from '@/services/requests/profile';
import { useAppSelector } from '@/store';
import { signedInEmail } from '@/store/selectors';
import { ContactForm, emptyLetter } from './ContactForm';

const THANKS = 'Thank you for submitting your Feedback';

/** Ways to write to the maker. What was typed stays while a section is folded in. */
export default function HelpAndSupport() {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const email = useAppSelector(signedInEmail);
  const [letter, setLetter] = useState({ ...emptyLetter, email });
  const [feedback, setFeedback] = useState('');
  const [thanks, setThanks] = useState<string>();

  const sendFeedback = async () => {
    if (feedback.trim() === '') return;
    const answer = await submitFeedback(email, feedback);
    if (answer.ok) setFeedback('');
    else sendLog('feedback  api err', { error: answer.reason });
    conclude(answer, {
      what: 'feedback',
      done: 'sent',
      then: () => setThanks(THANKS),
      elsewhere: () => showToast(THANKS, 'long'),
    });
  };

  const feedbackForm = (
    <View style={styles.section}>
      <CustomText desc="How are we doing ?" h4 bold textColor={colorSchemes.blackTwo} />
      <CustomText
        desc="Leave your feedback to let us know how we are doing."
        p1
        regular
        textColor={colorSchemes.greyBlack}
      />
      <TextField
        label="Your feedback"
        labelHidden
        placeholder="Tell us what you think."
        multiline
        numberOfLines={5}
        value={feedback}
        onChangeText={setFeedback}
      />
      <Button label="Submit Feedback" onPress={sendFeedback} />
    </View>
  );

  return (
    <SheetPage title="Help & Support" onBack={navigation.goBack}>
      <FormScroll contentContainerStyle={styles.content}>
        <FoldingList
          entries={[
            {
              key: 'contact',
              title: 'Contact Us',
              content: <ContactForm letter={letter} onChange={setLetter} onSent={setThanks} />,
            },
            { key: 'feedback', title: 'Feedback', content: feedbackForm },
          ]}
        />
      </FormScroll>
      <TellingPopup text={thanks} onRead={() => setThanks(undefined)} />
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: 32 },
  section: { gap: 12, paddingHorizontal: 16, paddingBottom: 20 },
});
