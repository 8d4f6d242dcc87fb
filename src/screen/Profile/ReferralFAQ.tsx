import { ScrollView } from 'react-native';
import { QuestionList } from '@/components/lists/QuestionList';
import { SheetPage } from '@/components/SheetPage';
import { Spinner } from '@/components/Spinner';
import { useLoaded } from '@/components/useLoaded';
import { useAppNavigation } from '@/routes';
import { getReferralFaq } from '@/services/requests/profile';

const builtIn = [
  {
    quesion: 'Whom can I refer?',
    answer:
      'Anybody between 18 and 80 years who lives with a chronic condition such as diabetes or hypertension, or is at risk of one, and who meets the criteria of the programme.',
    expand: true,
  },
  {
    quesion: 'What do I get for a referral?',
    answer: 'Free sessions with our experts, or a longer subscription.',
    expand: true,
  },
  {
    quesion: 'When do I get it?',
    answer:
      'Once the person you referred has bought a quarterly or yearly plan and completed 8 days of it. Then both of you get one free session with a nutritionist or with a yoga or isometric expert. On a yearly plan, the person you referred also gets one more month.',
  },
  {
    quesion: 'Until when can I use it?',
    answer: 'Within 30 days of the day on which the person you referred subscribed. It is not carried forward.',
  },
];

/** Questions about referrals: those of the server, or else the app's own. */
export default function ReferralFAQ() {
  const navigation = useAppNavigation();
  const { value, loading } = useLoaded('referrals', getReferralFaq);
  const questions = (value ?? builtIn).map(({ quesion, ...rest }) => ({ question: quesion, ...rest }));
  return (
    <SheetPage title="FAQ's" onBack={navigation.goBack}>
      <ScrollView>{loading ? <Spinner /> : <QuestionList questions={questions} />}</ScrollView>
    </SheetPage>
  );
}
