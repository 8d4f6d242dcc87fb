import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { readNdef } from '@/domain/sensor/ndef';
import type { NdefContent } from '@/domain/sensor/ndef';
import { openAddress } from '@/platform/addresses';
import { showAlert } from '@/services/notices';

const Line = ({ text }: { text: string }) => <CustomText desc={text} p1 regular textColor={colorSchemes.greyBlack} />;

/** What one record of a tag says. */
export function NdefMessage({ ndef }: { ndef: NdefContent }) {
  const { format, recordType, uri, text, mimeType, wifi } = readNdef(ndef);
  const open = async (address: string) => {
    // A tag may hold anything; only web, mail and telephone are opened.
    if (!(await openAddress(address))) showAlert('Cannot open uri');
  };
  return (
    <View style={styles.record}>
      {format !== undefined && <Line text={`TNF: ${format}`} />}
      {recordType !== undefined && <Line text={`RTD: ${recordType}`} />}
      {uri !== undefined && (
        <Pressable accessibilityRole="link" onPress={() => void open(uri)} style={styles.link}>
          <CustomText desc={uri} h5 regular textColor={colorSchemes.appThemeblue} style={styles.underlined} />
        </Pressable>
      )}
      {mimeType !== undefined && !wifi && <Line text={mimeType} />}
      {wifi && (
        <>
          <Line text="WIFI_SIMPLE" />
          <Line text={`SSID: ${wifi.name}`} />
          <Line text="Network Key: ••••••••" />
        </>
      )}
      {text !== undefined && <CustomText desc={text} h4 regular textColor={colorSchemes.black} />}
    </View>
  );
}

const styles = StyleSheet.create({
  record: { gap: 6 },
  link: { minHeight: 44, justifyContent: 'center' },
  underlined: { textDecorationLine: 'underline' },
});
