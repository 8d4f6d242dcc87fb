import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { colorSchemes } from '@/components/theme';
import { Tick } from '@/components/fields/Tick';
import { Thumbnail } from '@/components/Thumbnail';

interface PersonRowProps {
  name: string;
  detail: string;
  /** An empty text draws a plain mark; without one there is no room for a picture. */
  picture?: string;
  /** For a row that chooses: a tap anywhere on it does. */
  chosen?: boolean;
  onPress?: () => void;
  /** For a row that can be taken out of its list. */
  onRemove?: () => void;
}

/** Somebody in a list: picture, name, one line more, and a mark. */
export function PersonRow({ name, detail, picture, chosen, onPress, onRemove }: PersonRowProps) {
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityRole={chosen === undefined ? (onPress ? 'button' : undefined) : 'checkbox'}
        accessibilityLabel={`${name}, ${detail}`}
        aria-checked={chosen}
        disabled={!onPress}
        onPress={onPress}
        style={styles.person}
      >
        {picture !== undefined && <Thumbnail source={picture} size={40} />}
        <View style={styles.words}>
          <CustomText desc={name} h5 bold numberOfLines={2} textColor={colorSchemes.blackTwo} />
          <CustomText desc={detail} p2 regular numberOfLines={1} textColor={colorSchemes.brownishGrey} />
        </View>
        {chosen !== undefined && <Tick on={chosen} />}
      </Pressable>
      {onRemove && <IconButton icon="close" label={`Remove ${name}`} size={22} onPress={onRemove} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 68,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderColor: colorSchemes.lightBlack,
  },
  person: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 2, paddingVertical: 10 },
});
