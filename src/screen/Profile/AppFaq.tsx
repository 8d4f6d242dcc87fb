import { ScrollView, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { FoldingList } from '@/components/lists/FoldingList';
import { LinkedText } from '@/components/LinkedText';
import { LoadNotice } from '@/components/LoadNotice';
import { SheetPage } from '@/components/SheetPage';
import { colorSchemes } from '@/components/theme';
import { useLoaded } from '@/components/useLoaded';
import { useAppNavigation } from '@/routes';
import { copyAndTell } from '@/services/copyAndTell';
import type { AppFaqGroup } from '@/services/records';
import { getAppFaq } from '@/services/requests/profile';

const Answers = ({ faq }: AppFaqGroup) => (
  <View style={styles.group}>
    {(faq ?? []).map(({ question = '', answer = '' }, place) => (
      <View key={place} style={styles.entry}>
        <CustomText desc={`${place + 1}. ${question}`} p1 semibold textColor={colorSchemes.blackTwo} />
        <LinkedText
          desc={answer}
          p1
          regular
          textColor={colorSchemes.greyBlack}
          onLongPressLink={(link) => void copyAndTell(link)}
        />
      </View>
    ))}
  </View>
);

/** Questions about the app, by subject. */
export default function AppFaq() {
  const navigation = useAppNavigation();
  const groups = useLoaded('questions', getAppFaq);
  return (
    <SheetPage title="FAQ's" onBack={navigation.goBack}>
      <ScrollView contentContainerStyle={styles.content}>
        <LoadNotice load={groups} failure="The questions couldn't be loaded." />
        <FoldingList
          underlined
          entries={(groups.value ?? []).map((group, place) => ({
            key: String(place),
            title: group.type ?? '',
            content: <Answers {...group} />,
          }))}
        />
      </ScrollView>
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingVertical: 12 },
  group: { gap: 16, paddingHorizontal: 16, paddingBottom: 18 },
  entry: { gap: 4 },
});
