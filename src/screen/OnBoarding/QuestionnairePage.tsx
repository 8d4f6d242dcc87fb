import { useEffect, useEffectEvent, useRef } from 'react';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useIsSmallPhone } from '@/components/appWindow';
import { AnswerBubble, QuestionBubble } from '@/components/conversation/Bubbles';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { KeyboardRoom } from '@/components/keyboard/KeyboardRoom';
import { TellingPopup } from '@/components/popups/TellingPopup';
import { SpokenText } from '@/components/SpokenText';
import { colorSchemes } from '@/components/theme';
import { useAppSelector } from '@/store';
import { isIndigoEdition } from '@/store/selectors';
import { NextRing } from './NextRing';

const steps = {
  1: 'Getting to know you',
  2: 'Assessing your lifestyle and preferences',
  3: 'Understanding your disease history',
};

/** A question of the talk, and its answer once there is one. */
interface TalkRow {
  key: string;
  question: string;
  lines: readonly string[];
  /** Draws a pencil beside the answer. */
  onChange?: () => void;
  disabled?: boolean;
}

interface QuestionnairePageProps {
  step: keyof typeof steps;
  onBack?: () => void;
  rows: readonly TalkRow[];
  /** The question that is to be answered now. */
  open?: string;
  /** Lets an answer stand out that is changed after all are given. */
  dimmed?: boolean;
  /** What follows from the answers. */
  result?: ReactNode;
  /** What the open question is answered with. */
  control?: ReactNode;
  onNext: () => void;
  message?: string;
  onMessageRead: () => void;
}

/** Above and below the talk; on a small phone it is half of that. */
const MARGIN = 12;

/** One step of the questionnaire: the talk, below it what the open question needs, and the ring that leads on. */
export function QuestionnairePage({
  step,
  onBack,
  rows,
  open,
  dimmed = false,
  result,
  control,
  onNext,
  message,
  onMessageRead,
}: QuestionnairePageProps) {
  const indigo = useAppSelector(isIndigoEdition) && step !== 1;
  const colour = indigo ? colorSchemes.indigo : colorSchemes.qvBlue;
  const isSmall = useIsSmallPhone();
  const margin = isSmall ? MARGIN / 2 : MARGIN;
  const talk = useRef<ScrollView>(null);
  const places = useRef(new Map<string, { y: number; height: number }>());
  const heights = useRef({ window: 0, content: 0 });

  /** Keeps the open question right above its control, whatever opens below it. */
  const showOpen = () => {
    const place = open === undefined ? undefined : places.current.get(open);
    const { window, content } = heights.current;
    const end = place && dimmed ? place.y + place.height + margin : content;
    talk.current?.scrollTo({ y: Math.max(Math.min(end - window, place?.y ?? end), 0), animated: true });
  };
  const opened = useEffectEvent(showOpen);
  useEffect(() => opened(), [open]);

  return (
    <View style={[styles.page, { backgroundColor: colour }]}>
      <View style={[styles.header, isSmall && styles.high]}>
        <View style={styles.rule} />
        <View style={[styles.pill, { backgroundColor: colour }]}>
          {onBack && (
            <IconButton
              icon="arrow-left"
              label="Back"
              size={24}
              colour={colorSchemes.white}
              onPress={onBack}
              style={styles.back}
            />
          )}
          <View style={styles.titles}>
            <CustomText desc={`Step ${step} of 3`} p1 bold center textColor={colorSchemes.white} />
            <CustomText desc={steps[step]} p3 regular center textColor={colorSchemes.white} />
          </View>
        </View>
      </View>
      <SpokenText text={rows.find(({ key }) => key === open)?.question ?? ''} />
      <KeyboardRoom style={styles.body}>
        <ScrollView
          ref={talk}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          onLayout={({ nativeEvent }) => {
            heights.current.window = nativeEvent.layout.height;
            showOpen();
          }}
          onContentSizeChange={(_, height) => {
            heights.current.content = height;
            showOpen();
          }}
          style={styles.talk}
          contentContainerStyle={[styles.rows, { paddingVertical: margin }]}
        >
          {rows.map(({ key, question, lines, onChange, disabled }) => (
            <View
              key={key}
              onLayout={({ nativeEvent }) => places.current.set(key, nativeEvent.layout)}
              style={[styles.row, dimmed && key !== open && styles.dim]}
            >
              <QuestionBubble onColour text={question} />
              {lines.length > 0 && <AnswerBubble onColour lines={lines} onChange={onChange} disabled={disabled} />}
            </View>
          ))}
          {result !== undefined && <View style={dimmed && styles.dim}>{result}</View>}
        </ScrollView>
        {control !== undefined && <View style={[styles.control, !isSmall && styles.apart]}>{control}</View>}
        <NextRing question={open} onPress={onNext} />
      </KeyboardRoom>
      <TellingPopup text={message} onRead={onMessageRead} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { marginTop: 10, alignItems: 'center', justifyContent: 'center' },
  high: { marginTop: 4 },
  rule: { position: 'absolute', left: 0, right: 0, top: '50%', height: 1, backgroundColor: '#ccc' },
  pill: {
    width: 290,
    minHeight: 50,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: '#ccc',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  back: { height: 48 },
  titles: { flexShrink: 1, paddingVertical: 4, paddingRight: 10 },
  body: { flex: 1 },
  talk: { flex: 1 },
  rows: { flexGrow: 1, justifyContent: 'flex-end', gap: 12, paddingHorizontal: 12 },
  row: { gap: 8 },
  dim: { opacity: 0.3 },
  control: { flexShrink: 1, paddingHorizontal: 12 },
  apart: { paddingTop: 4 },
});
