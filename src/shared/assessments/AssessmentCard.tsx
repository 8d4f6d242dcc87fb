import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import type { ButtonProps } from '@/components/Button';
import { colorSchemes } from '@/components/theme';

interface AssessmentCardProps {
  /** Tells a screen reader which assessment a button belongs to. */
  title: string;
  buttons: readonly Pick<ButtonProps, 'label' | 'kind' | 'onPress'>[];
  /** Shows the labels in capitals. */
  capitals?: boolean;
  children: ReactNode;
}

/** An assessment in a list, and what can be done next with it. */
export const AssessmentCard = ({ title, buttons, capitals = false, children }: AssessmentCardProps) => (
  <View style={styles.card}>
    {children}
    <View style={styles.buttons}>
      {buttons.map(({ label, ...button }) => (
        <Button
          key={label}
          label={capitals ? label.toUpperCase() : label}
          accessibilityLabel={`${label}: ${title}`}
          {...button}
          style={styles.button}
        />
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: 12, padding: 16, borderRadius: 18, backgroundColor: colorSchemes.white },
  buttons: { flexDirection: 'row', gap: 10 },
  button: { flex: 1, paddingHorizontal: 8 },
});
