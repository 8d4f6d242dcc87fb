/*
 * Shows pictures of portion sizes, grouped under category headings, from one loaded guide. The
 * spinner and the "No records" text both need an empty list, so neither takes the place of
 * pictures that are already there.
 */
import { Image, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { EmptyState } from '@/components/EmptyState';
import { FormPage } from '@/components/FormPage';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { useLoaded } from '@/components/useLoaded';
import { useAppNavigation } from '@/routes';
import { getPortionGuide } from '@/services/requests/food';

/** Pictures that show how much a portion is. */
export default function PortionGuide() {
  const navigation = useAppNavigation();
  const guide = useLoaded('guide', getPortionGuide, { onFocus: true });
  // A value that is still undefined counts as an empty list, so a load that ends without one shows
  // "No records", just as an empty guide does.
  const groups = guide.value ?? [];
  return (
    <FormPage title="Portion/Size Guide" onBack={navigation.goBack}>
      {guide.loading && groups.length === 0 && <Spinner />}
      {!guide.loading && groups.length === 0 && <EmptyState text="No records" />}
      {groups.map(({ category = '', src }, place) => (
        <View key={place} style={styles.group}>
          <CustomText accessibilityRole="header" desc={category} h5 bold textColor={colorSchemes.black} />
          {src?.map((uri) => (
            <Image
              key={uri}
              source={{ uri }}
              accessibilityLabel={category}
              resizeMode="contain"
              style={styles.picture}
            />
          ))}
        </View>
      ))}
    </FormPage>
  );
}

/**
 * The height is fixed because React Native does not take the size of a remote image from its
 * address.
 */
const styles = StyleSheet.create({
  group: { gap: 10 },
  picture: { height: 96, alignSelf: 'stretch' },
});
