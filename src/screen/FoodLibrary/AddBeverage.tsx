import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import { useAppNavigation } from '@/routes';
import { FoodBar } from './FoodBar';
import { FoodPage } from './FoodPage';

const sizes = [250, 400, 1000];

/** How many glasses of which size: counted here, and kept nowhere. */
export default function AddBeverage() {
  const navigation = useAppNavigation();
  const [size, setSize] = useState(250);
  const [count, setCount] = useState(1);
  return (
    <FoodPage title="Add Water" onBack={navigation.goBack} bar={<FoodBar label="Add Water" onPress={() => {}} />}>
      <View style={styles.row}>
        <Button
          label=""
          accessibilityLabel="One glass less"
          icon="minus"
          kind="outlined"
          onPress={() => setCount(Math.max(count - 1, 1))}
        />
        <Icon name="cup-water" size={96} colour={colorSchemes.qvBlue} />
        <Button
          label=""
          accessibilityLabel="One glass more"
          icon="plus"
          kind="outlined"
          onPress={() => setCount(count + 1)}
        />
      </View>
      <CustomText
        desc={`${count} ${count === 1 ? 'Glass' : 'Glasses'} / ${count * size} ml`}
        h3
        bold
        center
        textColor={colorSchemes.black}
      />
      <View style={styles.row}>
        {sizes.map((one, place) => (
          <Pressable
            key={one}
            accessibilityRole="radio"
            accessibilityLabel={`${one} ml`}
            aria-checked={one === size}
            onPress={() => setSize(one)}
            style={[styles.size, one === size && styles.chosen]}
          >
            <Icon name="cup-water" size={32 + place * 10} colour={one === size ? colorSchemes.topaz : undefined} />
            <CustomText desc={`${one} ml`} p1 semibold textColor={colorSchemes.black} />
          </Pressable>
        ))}
      </View>
    </FoodPage>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly', gap: 10 },
  size: {
    flex: 1,
    height: 110,
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 8,
    paddingBottom: 12,
    borderWidth: 1.5,
    borderColor: colorSchemes.inputBorderColor,
    borderRadius: 16,
  },
  chosen: { borderColor: colorSchemes.topaz, backgroundColor: colorSchemes.lightPink },
});
