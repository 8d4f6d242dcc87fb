import { useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { ScaleEnumB, ScaleMeterBlack } from '@/components/pickers/ScaleMeterBlack';
import { ScrollPicker } from '@/components/pickers/ScrollPicker';
import { SpokenText } from '@/components/SpokenText';
import { Waiting } from '@/components/Waiting';
import { colorSchemes } from '@/components/theme';
import { webAddress } from '@/components/WebPage/webAddress';
import { answersBefore, isCompleted } from '@/domain/assessments/answers';
import { headerNames, nameOf, nutritionNames } from '@/domain/assessments/names';
import { backInWalk, beginWalk, chooseOption, takeNumbers } from '@/domain/assessments/scaleWalk';
import type { ScaleWalk } from '@/domain/assessments/scaleWalk';
import { useAppNavigation, useRouteParameters } from '@/routes';
import type { AssessmentOption } from '@/services/records';
import { AbortableHeader } from '@/shared/assessments/AbortableHeader';
import { CustomSlider } from '@/shared/assessments/CustomSlider';
import { handIn, heldAssessment, keepAnswers } from '@/shared/assessments/exchange';
import { NextArrow } from './NextArrow';
import { OptionButtons } from '@/shared/assessments/OptionButtons';

const kinds = {
  stress: { titles: headerNames, result: 'SuccessScreen' },
  nutrition: { titles: nutritionNames, result: 'NutritionSuccessScreen' },
} as const;

const people = Array.from({ length: 100 }, (_, place) => place + 1);

/** A questionnaire whose questions the store holds: a question a page, answered by a tap. */
function OptionQuestionnaire({ kind, opensFromList }: { kind: keyof typeof kinds; opensFromList: boolean }) {
  const navigation = useAppNavigation();
  const [record] = useState(() => heldAssessment(kind));
  const [walk, setWalk] = useState(() => beginWalk(record));
  const [sending, setSending] = useState(false);
  const { titles, result } = kinds[kind];
  const { questions, position } = walk;
  const question = questions[position];
  const id = record.assessment?.id ?? '';
  const asksNumbers = question !== undefined && !question.optionList;

  /** What is given here, and what is taken back by going back, the phone keeps so. */
  const move = (to: ScaleWalk) => {
    setWalk(to);
    keepAnswers(id, to.answers);
  };
  const take = async (step: ReturnType<typeof chooseOption>) => {
    move(step.walk);
    if (!step.handIn) return;
    setSending(true);
    const answer = await handIn(kind, id, [...step.handIn]);
    setSending(false);
    const progress = answer.ok ? answer.body.previousResponse : undefined;
    // Whoever has gone to the list finds the result opened from there.
    if (isCompleted(progress) && navigation.isFocused()) navigation.replace(result, { assessmentData: progress });
  };
  const choose = (option: AssessmentOption) => {
    if (!sending) void take(chooseOption(walk, option));
  };
  const back = () => {
    if (sending) return;
    const before = backInWalk(walk);
    if (before) move(before);
    else navigation.goBack();
  };
  const abort = () => {
    if (!sending && id) {
      // Without the question in view: a refused hand-in must not be completed by leaving.
      const before = answersBefore(walk.answers, questions, position);
      keepAnswers(id, before);
      void handIn(kind, id, before);
    }
    if (opensFromList) navigation.navigate('AssessmentType');
    else navigation.replace('AssessmentType');
  };

  const picture = webAddress(question?.link ?? undefined);
  return (
    <View style={styles.page}>
      <AbortableHeader
        phoneBackLeaves
        desc={nameOf(titles, question?.questionCategory)}
        backHandler={back}
        onAbort={abort}
      />
      <CustomSlider data={questions} currentQ={position} />
      <SpokenText text={question?.question ?? ''} />
      {question && (
        <ScrollView key={question.alias} contentContainerStyle={styles.content}>
          {picture && (
            <Image accessible={false} source={{ uri: picture }} resizeMode="contain" style={styles.picture} />
          )}
          <CustomText
            accessibilityRole="header"
            desc={question.question}
            h4
            semibold
            center
            textColor={colorSchemes.white}
          />
          {Boolean(question.questionNote) && (
            <CustomText desc={question.questionNote ?? ''} p2 regular center textColor="rgba(255,255,255,0.8)" />
          )}
          {asksNumbers ? (
            <>
              <View style={styles.badge}>
                <CustomText desc={`${walk.quarters / 4} ℓ`} h3 bold textColor={colorSchemes.appThemeblue} />
              </View>
              <View style={styles.ruler}>
                <ScaleMeterBlack
                  scaleType={ScaleEnumB.weightInLiters}
                  secondTime
                  weightIndex={walk.quarters}
                  accessibilityLabel="Quarters of a litre"
                  onChoose={(quarters) => setWalk((now) => ({ ...now, quarters: Number(quarters) }))}
                />
              </View>
              {questions[position + 1] && !questions[position + 1]?.optionList && (
                <>
                  <CustomText
                    desc={questions[position + 1]?.question}
                    h4
                    semibold
                    center
                    textColor={colorSchemes.white}
                  />
                  <ScrollPicker
                    accessibilityLabel="People"
                    dataSource={people}
                    selectedIndex={walk.people - 1}
                    wrapperHeight={80}
                    scrollerWidth={100}
                    itemHeight={50}
                    wrapperBackground="transparent"
                    borderColor={colorSchemes.white}
                    onValueChange={(count) => setWalk((now) => ({ ...now, people: count }))}
                  />
                </>
              )}
              <NextArrow disabled={sending} onPress={() => void take(takeNumbers(walk))} />
            </>
          ) : (
            <OptionButtons
              options={question.optionList}
              isChosen={({ options }) => options === walk.chosen[question.alias]}
              onChoose={choose}
            />
          )}
        </ScrollView>
      )}
      {sending && <Waiting over colour={colorSchemes.white} />}
    </View>
  );
}

export function StressAssessmentScreen() {
  const { data } = useRouteParameters('StressAssessmentScreen');
  return <OptionQuestionnaire kind="stress" opensFromList={data !== undefined} />;
}

export function NutritionAssessmentScreen() {
  const { data } = useRouteParameters('NutritionAssessmentScreen');
  return <OptionQuestionnaire kind="nutrition" opensFromList={data !== undefined} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.appThemeblue },
  content: { width: '88%', alignSelf: 'center', alignItems: 'center', gap: 16, paddingVertical: 20 },
  picture: { width: 60, height: 50 },
  badge: { paddingHorizontal: 20, paddingVertical: 8, borderRadius: 16, backgroundColor: colorSchemes.white },
  ruler: { alignSelf: 'stretch' },
});
