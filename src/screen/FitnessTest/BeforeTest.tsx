import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { FitnessStep } from '@/assets/pictures/exercising';
import { useAppWindow, useIsSmallPhone } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { useBack } from '@/components/useBack';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { CustomSlider } from '@/shared/assessments/CustomSlider';
import { LogoHeader } from '@/shared/partner/LogoHeader';
import { BottomBar } from './BottomBar';
import { frame } from './frame';

const texts = [
  'Welcome to the Quorvellin Fitness Test! This is a self-administered assessment created by the Quorvellin Exercise Trainers',
  'This is a hands-on assessment that requires you to perform certain exercises and asanas to assess your physical fitness.',
  'Each question is accompanied by instructions. \n\nDemo videos are added to help you maintain proper form and posture. \n\nPlease make sure you have a mat and enough space to perform the exercises',
  'All the best, happy exercising! We’re sure you’ll enjoy this assessment and know yourself better at the end of it!',
];

const NOTE =
  'This evaluation is not to compare you to another individual in your age group or background. It is an indicative method to help understand you better. It is not a standardised test.';

/** Says what a fitness test is before it begins. */
export default function BeforeTest() {
  const navigation = useAppNavigation();
  const { height } = useAppWindow();
  const isSmall = useIsSmallPhone();
  const { screenName } = useRouteParameters('PhysicalCommonQuestion');
  const [place, setPlace] = useState(0);
  const back = () => (place > 0 ? setPlace(place - 1) : navigation.goBack());
  const begin = () => screenName && navigation.navigate(screenName);
  useBack(() => {
    back();
  });
  return (
    <View style={frame.page}>
      <LogoHeader backHandler={back} />
      <View style={styles.progress}>
        <CustomSlider data={texts} currentQ={place} name="Step" />
      </View>
      <ScrollView key={place} contentContainerStyle={frame.content}>
        <FitnessStep step={place} size={height * (isSmall ? 0.15 : 0.22)} />
        <CustomText desc={texts[place]} h3 semibold center textColor={colorSchemes.white} />
      </ScrollView>
      {place === 0 && <CustomText desc={NOTE} p1 italic center textColor={colorSchemes.white} style={styles.note} />}
      <BottomBar
        key={`bar ${place}`}
        controls={
          place === texts.length - 1
            ? [{ desc: 'Start Assessment', actionPress: begin }]
            : [
                { desc: 'Skip', actionPress: begin, secondary: true },
                { desc: 'Next', actionPress: () => setPlace(place + 1) },
              ]
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  progress: { paddingTop: 16 },
  note: { width: '88%', alignSelf: 'center', marginVertical: 8 },
});
