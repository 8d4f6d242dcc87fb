/*
 * Shows one web address as a full page under a close button, with a spinner until the page has
 * loaded. Every navigation is passed up to the caller, which decides what it means, and the close
 * button and the web page's own escape end in the same onClose.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/IconButton';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { WebPage } from '@/components/WebPage';
import type { PageState } from '@/components/WebPage/types';

interface PayLaterPagesProps {
  address: string;
  onNavigation: (state: PageState) => void;
  onClose: () => void;
}

/** The pages on which an order is paid in instalments, in place of the cart. */
export function PayLaterPages({ address, onNavigation, onClose }: PayLaterPagesProps) {
  // Never set back, so further pages opened during the same visit appear without the spinner.
  const [loaded, setLoaded] = useState(false);
  return (
    <View style={styles.page}>
      <IconButton icon="close" label="Close" size={28} onPress={onClose} style={styles.close} />
      {!loaded && <Spinner />}
      <WebPage
        url={address}
        title="Pay in 3"
        onLoaded={() => setLoaded(true)}
        onNavigation={onNavigation}
        onEscape={onClose}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.white },
  close: { alignSelf: 'flex-end', width: 56, height: 56 },
});
