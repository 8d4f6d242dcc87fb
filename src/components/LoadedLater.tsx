import { Component, createElement, lazy, Suspense } from 'react';
import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenLoader } from '@/navigation/catalogue';
import { logErrorToConsole } from '@/services/errorLog';
import { EmptyNotice } from './EmptyNotice';
import { Spinner } from './Spinner';
import { colorSchemes } from './theme';

/** What was opened so far, by name. */
const opened = new Map<string, ComponentType>();

function componentOf(name: string, load: ScreenLoader): ComponentType {
  const component = opened.get(name) ?? lazy(load);
  opened.set(name, component);
  return component;
}

interface GuardProps {
  name: string;
  children: ReactNode;
}

/** Keeps a page that fails, or can't be loaded, from taking the app with it. */
class Guard extends Component<GuardProps, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch(error: unknown) {
    // What could not be fetched is fetched anew the next time.
    opened.delete(this.props.name);
    logErrorToConsole(error, { id: null, screenName: this.props.name, functionClass: 'render' });
  }

  tryAgain = () => this.setState({ failed: false });

  override render() {
    if (!this.state.failed) return this.props.children;
    return (
      <View style={styles.page}>
        <EmptyNotice
          text="This page could not be opened. Check your internet connection and try again."
          action={{ label: 'Try again', onPress: this.tryAgain }}
        />
      </View>
    );
  }
}

function Waiting() {
  return (
    <View style={styles.page}>
      <Spinner />
    </View>
  );
}

interface PageProps {
  name: string;
  load: ScreenLoader;
}

const Page = ({ name, load }: PageProps) => createElement(componentOf(name, load));

interface LoadedLaterProps extends PageProps {
  /** Appears together with the page. */
  children?: ReactNode;
}

/** A page whose code is fetched when it is first opened. */
export function LoadedLater({ name, load, children }: LoadedLaterProps) {
  return (
    <Guard name={name}>
      <Suspense fallback={<Waiting />}>
        <Page name={name} load={load} />
        {children}
      </Suspense>
    </Guard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colorSchemes.white },
});
