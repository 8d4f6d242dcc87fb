/*
 * Shows the texts of a banner as cards, with a button below that starts a chat. Banner and chat
 * handler both come as route parameters, and the page copes without either: it then has no cards,
 * or a button that does nothing.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { LinkedText } from '@/components/LinkedText';
import { ScreenHeader } from '@/components/ScreenHeader';
import { cardShadow, colorSchemes } from '@/components/theme';
import { isKZTUser } from '@/domain/people/partners';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { useAppSelector } from '@/store';

/** Explains the phone's health platform, in the words of the remote configuration. */
export default function HealthConnectDetails() {
  const navigation = useAppNavigation();
  const { healthConnectBanner, handleChat } = useRouteParameters('HealthConnectDetails');
  // Changes the button's label only; the handler is the same for both.
  const hasCoordinator = useAppSelector((state) => isKZTUser(state.product));
  const details = healthConnectBanner?.details;
  // Anything but an array counts as no cards, since map would throw on it. An entry without a text
  // becomes an empty card.
  const cards = Array.isArray(details) ? (details as { text?: string }[]) : [];
  // The cards have no id, so their place is the key; the list isn't reordered here. The footer
  // stands outside the ScrollView and stays in view however long the texts are.
  return (
    <View style={styles.page}>
      <ScreenHeader title="Details" onBack={navigation.goBack} />
      <ScrollView contentContainerStyle={styles.cards}>
        {cards.map(({ text = '' }, place) => (
          <View key={place} style={styles.card}>
            <LinkedText
              desc={text}
              phrase={{ text: 'Tap here', onPress: () => navigation.navigate('Settings') }}
              h5
              regular
              textColor={colorSchemes.blackTwo}
            />
          </View>
        ))}
      </ScrollView>
      <View style={styles.footer}>
        <Button
          label={`Start chat with ${hasCoordinator ? 'Health Co-ordinator' : 'Health Coach'}`}
          icon="chat-outline"
          onPress={() => handleChat?.(navigation)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.whiteFour },
  cards: { gap: 14, padding: 20 },
  card: { padding: 18, borderRadius: 18, backgroundColor: colorSchemes.white, ...cardShadow },
  footer: { paddingHorizontal: 24, paddingVertical: 16 },
});
