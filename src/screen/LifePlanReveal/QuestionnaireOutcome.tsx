import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { useLoaded } from '@/components/useLoaded';
import { useAppNavigation } from '@/routes';
import Loading from '@/shared/status/Loading';
import { store, useAppDispatch, useAppSelector } from '@/store';
import { messageClickedData } from '@/store/actions';
import { isIndigoEdition } from '@/store/selectors';
import { signOut } from '@/store/signOut';
import { findOutcome } from './outcome';
import { wayIntoApp } from './wayIntoApp';
import { VideoBannerView } from './VideoBannerView';

/** Tells what came of the questionnaire where the plan wasn't made at once. */
export default function QuestionnaireOutcome() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const indigo = useAppSelector(isIndigoEdition);
  const { value, loading, failure, reload } = useLoaded('outcome', () =>
    findOutcome(store.getState().onBoardingReducer),
  );
  const enter = wayIntoApp(navigation);

  if (loading && !value) return <Loading />;

  const { eligible, message, feedback, points = [] } = value ?? { eligible: false, message: failure };
  const text = (desc: string) => <CustomText desc={desc} h5 regular textColor={colorSchemes.white} />;
  const goOn = async () => {
    if (await enter()) dispatch(messageClickedData(true));
  };
  return (
    <View style={[styles.page, { backgroundColor: indigo ? colorSchemes.indigo : colorSchemes.qvBlue }]}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {eligible && <VideoBannerView />}
        {message ? (
          <CustomText accessibilityRole="header" desc={message} h4 bold center textColor={colorSchemes.white} />
        ) : null}
        {points.map((point, place) => (
          <View key={point} style={styles.point}>
            {text(`${place + 1}-`)}
            <View style={styles.pointText}>{text(point.trim())}</View>
          </View>
        ))}
        {feedback ? <CustomText desc={feedback} h5 semibold center textColor={colorSchemes.white} /> : null}
        <View style={styles.buttons}>
          {eligible && <Button label="Continue" onPress={goOn} />}
          {!value && <Button label="Try again" onPress={reload} />}
          {!eligible && (
            <Button
              label="Log out"
              kind={!value ? 'link' : 'filled'}
              colour={!value ? colorSchemes.white : undefined}
              onPress={() => signOut()}
            />
          )}
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, justifyContent: 'center', gap: 20, padding: 24 },
  point: { flexDirection: 'row', gap: 10 },
  pointText: { flex: 1 },
  buttons: { gap: 8, marginTop: 12, paddingHorizontal: 32 },
});
