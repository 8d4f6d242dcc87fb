/*
 * Shows one document of a chat on a page of its own, with a header to go back or share. The link
 * from the route gives the title, the address for the viewer and what is shared.
 */
import { StyleSheet, View } from 'react-native';
import { EmptyState } from '@/components/EmptyState';
import { HeaderControl } from '@/components/HeaderControl';
import { ScreenHeader } from '@/components/ScreenHeader';
import { colorSchemes } from '@/components/theme';
import { webAddress } from '@/components/WebPage/webAddress';
import { documentName } from '@/domain/chat/chatMessages';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { PdfView } from '@/shared/files/PdfView';
import { PreparingToShare } from '@/shared/files/PreparingToShare';
import { useSharing } from '@/shared/files/useSharing';

/** One document over the whole page, under its name. */
export default function ChatDocument() {
  const navigation = useAppNavigation();
  const { link } = useRouteParameters('ChatAssetViewer');
  // Anything but a string becomes an empty one, so the calls below are given a string in each
  // case.
  const address = typeof link === 'string' ? link : '';
  // If this yields nothing, a notice takes the viewer's place and the header stays.
  const uri = webAddress(address);
  // The button is gone while sharing is set, so a second tap can't begin another share.
  const { share, sharing, preparing } = useSharing(address);
  return (
    <View style={styles.page}>
      <ScreenHeader
        title={documentName(address)}
        onBack={navigation.goBack}
        right={!sharing && <HeaderControl icon="share-variant" label="Share" onPress={share} />}
      />
      {uri ? <PdfView uri={uri} /> : <EmptyState text="This document couldn't be loaded." />}
      <PreparingToShare visible={preparing} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.whiteFour },
});
