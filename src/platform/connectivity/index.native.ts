import NetInfo from '@react-native-community/netinfo';

/** Tells the present state of the connection and each change of it. */
export const onConnectivityChange = (listener: (connected: boolean) => void): (() => void) =>
  NetInfo.addEventListener(({ isConnected }) => {
    if (isConnected !== null) listener(isConnected);
  });

/** A phone has the whole app at hand. */
export const savesData = () => false;
