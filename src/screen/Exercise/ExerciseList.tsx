import { endOfDay } from 'date-fns/endOfDay';
import { SectionList, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { EmptyState } from '@/components/EmptyState';
import { LoadNotice } from '@/components/LoadNotice';
import { ScreenHeader } from '@/components/ScreenHeader';
import { Switch } from '@/components/fields/Switch';
import { colorSchemes } from '@/components/theme';
import { usePresentDay } from '@/components/useNow';
import { useOnFocus } from '@/components/useOnFocus';
import { begun } from '@/domain/media/exerciseFlow';
import { exerciseCompleteMessages, exerciseRoutineCompleteMessages } from '@/domain/media/exerciseMessages';
import { durationRange } from '@/domain/media/exercises';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { showToast } from '@/services/notices';
import type { ExerciseItem } from '@/services/records';
import { ParticipantName } from '@/shared/participant/ParticipantName';
import { useAppDispatch, useAppSelector } from '@/store';
import { setExerciseRestMessages, setExerciseRoutineMessages, storeAllExercises, storeMove } from '@/store/actions';
import { isCoach } from '@/store/selectors';
import { ExerciseRow } from './ExerciseRow';
import { useRoutine } from './useRoutine';

/** The exercises of a day: what is due, what is done, and the way into each of them. */
export default function ExerciseList() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const { selectedDate } = useRouteParameters('ExerciseList');
  const today = usePresentDay();
  const user = useAppSelector((state) => state.auth.user);
  const coach = useAppSelector(isCoach);
  const date = selectedDate === undefined ? today : new Date(selectedDate);
  const routine = useRoutine(date);
  const { value, sections, exercises, facts } = routine;
  // A coach looks at what the participant does, as at a day to come.
  const canLog = !coach && date <= endOfDay(today);

  useOnFocus(() => {
    dispatch(setExerciseRestMessages(exerciseCompleteMessages));
    dispatch(setExerciseRoutineMessages(exerciseRoutineCompleteMessages));
  });

  const markAll = () => {
    captureEvent('ExerciseList_Mark_Routine_As_Done_clicked', user);
    return routine.toggleAll();
  };

  const begin = (exercise: ExerciseItem) => {
    dispatch(storeAllExercises(exercises));
    dispatch(storeMove({ current: exercise, status: begun(exercise, facts, exercises) }));
    navigation.navigate('Exercise');
  };

  const showFilm = ({ name, classification, videoUrl, videoId }: ExerciseItem) => {
    captureEvent('Exercise_Fitness_Video_played', { videoName: name, videoClassification: classification });
    const url = videoUrl?.trim();
    const id = videoId?.trim();
    if (url) navigation.navigate('VideoPlayer', { videoUrl: url });
    else if (id) {
      const videoData = { name, fitness: { name, domainClass: 'Isometric' } };
      navigation.navigate('YoutubeVideoPlayer', { videoData, videoId: id });
    } else showToast('Video not found!');
  };

  const content = () => {
    if (routine.nobody) return <EmptyState text="Open a participant to see their exercises." />;
    if (!value) return <LoadNotice load={routine} failure="Your exercises couldn't be loaded." />;
    if (exercises.length === 0) return <EmptyState text="No exercises are planned for this day." />;
    return undefined;
  };
  const instead = content();

  return (
    <View style={styles.page}>
      <ScreenHeader title="Exercise" below={<ParticipantName />} onBack={navigation.goBack} />
      {instead ? (
        <View style={styles.middle}>{instead}</View>
      ) : (
        <SectionList
          sections={sections}
          keyExtractor={(exercise, place) => `${exercise.category} ${exercise.id} ${place}`}
          initialNumToRender={15}
          maxToRenderPerBatch={10}
          stickySectionHeadersEnabled={false}
          contentContainerStyle={styles.list}
          renderSectionHeader={({ section: { section, index } }) =>
            section || index === 0 ? (
              <View style={styles.heading}>
                <CustomText accessibilityRole="header" desc={section} h4 bold textColor={colorSchemes.appThemeblue} />
                {index === 0 && (
                  <CustomText
                    desc={durationRange(facts.routineTimeInMin)}
                    p2
                    semibold
                    textColor={colorSchemes.greyBlack}
                  />
                )}
              </View>
            ) : null
          }
          renderItem={({ item, index, section }) => (
            <ExerciseRow
              exercise={item}
              last={index === section.data.length - 1}
              onPlay={() => (canLog ? begin(item) : showFilm(item))}
              onTick={canLog ? () => routine.toggle(item) : undefined}
            />
          )}
        />
      )}
      {canLog && (
        <View style={styles.bar}>
          <CustomText desc="Mark routine as done" h5 semibold textColor={colorSchemes.blackTwo} />
          <Switch label="Mark routine as done" on={routine.done} disabled={exercises.length === 0} onChange={markAll} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.white },
  middle: { flex: 1, justifyContent: 'center' },
  list: { paddingTop: 8, paddingBottom: 16 },
  heading: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  bar: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
    borderTopWidth: 1,
    borderTopColor: colorSchemes.lightGray,
  },
});
