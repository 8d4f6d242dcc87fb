import { ScrollView, StyleSheet } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { SheetPage } from '@/components/SheetPage';

/** One question with its answer. */
export default function FaqDetail() {
  const navigation = useAppNavigation();
  const { question, answer } = useRouteParameters('FaqDetail').detail?.faq ?? {};
  return (
    <SheetPage title=" Frequently Asked Questions" onBack={navigation.goBack}>
      <ScrollView contentContainerStyle={styles.content}>
        <CustomText accessibilityRole="header" desc={question} h3 bold textColor={colorSchemes.blackTwo} />
        <CustomText desc="Answer:" h5 bold textColor={colorSchemes.appButtonTheme} />
        <CustomText desc={answer} h5 regular textColor={colorSchemes.greyBlack} />
      </ScrollView>
    </SheetPage>
  );
}

const styles = StyleSheet.create({ content: { gap: 14, padding: 20 } });
