import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { ScreenHeader } from '@/components/ScreenHeader';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { WebPage } from '@/components/WebPage';
import { useAppNavigation, useRouteParameters } from '@/routes';

/** Shows one web page inside the app. */
export default function AppWebView() {
  const navigation = useAppNavigation();
  const { url, title } = useRouteParameters('AppWebView');
  const { height } = useAppWindow();
  const [loaded, setLoaded] = useState(false);
  return (
    <View style={styles.screen}>
      <ScreenHeader title={title} onBack={navigation.goBack} />
      <View style={styles.page}>
        <WebPage url={url} title={title} onLoaded={() => setLoaded(true)} />
        {!loaded && (
          <View style={[styles.spinner, { top: height * 0.4 }]}>
            <Spinner colour="#331597" />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colorSchemes.white },
  page: { flex: 1 },
  spinner: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'none' },
});
