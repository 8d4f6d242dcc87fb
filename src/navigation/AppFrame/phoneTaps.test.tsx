import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { FINAL, useStep } from '@/components/finalStep';
import { takesSecondTap } from './phoneTaps';

interface PhoneView {
  /** How the framework keeps it. */
  drawn: unknown;
  parent?: PhoneView;
}

jest.mock('react-native/src/private/webapis/dom/nodes/specs/NativeDOM', () => ({
  __esModule: true,
  default: {
    linkRootNode: () => ({}),
    measure: () => undefined,
    getParentNode: ({ parent }: PhoneView) => parent?.drawn,
  },
}));

type TellTouch = (drawn: unknown, event: string, touch: object) => void;

/** Draws with the renderer of phones onto views that only a test sees, and touches them. */
function phone() {
  const named = new Map<string, unknown>();
  let tellTouch: TellTouch = () => undefined;
  const nothing = () => undefined;
  const same = (view: PhoneView) => view;
  const nativeFabricUIManager = {
    createNode(_tag: number, _name: string, _root: number, props: { nativeID?: string } | null, drawn: unknown) {
      if (props?.nativeID) named.set(props.nativeID, drawn);
      return { drawn };
    },
    appendChild: (parent: PhoneView, view: PhoneView) => (view.parent = parent),
    cloneNodeWithNewChildren: same,
    cloneNodeWithNewChildrenAndProps: same,
    cloneNodeWithNewProps: same,
    createChildSet: () => [],
    appendChildToSet: nothing,
    completeRoot: nothing,
    setIsJSResponder: nothing,
    registerEventHandler: (handler: TellTouch) => (tellTouch = handler),
  };
  Object.assign(globalThis, { nativeFabricUIManager });

  const library = 'react-native/Libraries/Renderer';
  const bubbling = (name: string) => ({ phasedRegistrationNames: { bubbled: name, captured: `${name}Capture` } });
  jest
    .requireActual<{ register: (name: string, describe: () => object) => void }>(
      `${library}/shims/ReactNativeViewConfigRegistry`,
    )
    .register('View', () => ({
      uiViewClassName: 'View',
      validAttributes: { nativeID: true },
      bubblingEventTypes: { topTouchStart: bubbling('onTouchStart'), topTouchEnd: bubbling('onTouchEnd') },
    }));
  const { render } = jest.requireActual<{ render: (tree: ReactNode, root: number) => void }>(
    `${library}/implementations/ReactFabric-dev`,
  );

  return {
    show: (tree: ReactNode) => render(<View onStartShouldSetResponderCapture={takesSecondTap}>{tree}</View>, 1),
    tap(name: string, timestamp: number, pageX = 100) {
      const touch = { pageX, pageY: 100, timestamp, identifier: 1 };
      tellTouch(named.get(name), 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] });
      tellTouch(named.get(name), 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] });
    },
  };
}

const Payment = ({ onPress }: { onPress: () => void }) => (
  <Pressable nativeID={useStep(FINAL)} onPress={onPress}>
    <View nativeID="Pay" />
  </Pressable>
);

test('quick taps press the same control, but none that has come to stand there', () => {
  const { show, tap } = phone();
  const pressed: string[] = [];
  const control = (name: string, content = name, step?: string) => (
    <Pressable key={name} nativeID={step} onPress={() => pressed.push(content)}>
      <View key={content} nativeID={content} />
    </Pressable>
  );

  show(control('More', '1'));
  tap('1', 1000);
  show(control('More', '2'));
  tap('2', 1150);
  show(control('More', '3'));
  tap('3', 1300);
  expect(pressed.splice(0)).toEqual(['1', '2', '3']);

  show(control('Send'));
  tap('Send', 1600);
  tap('Send', 1900);
  expect(pressed).toEqual([]);
  tap('Send', 2300);
  show(control('Record'));
  tap('Record', 2400, 160);
  show(control('Stop'));
  tap('Stop', 2801, 160);
  expect(pressed.splice(0)).toEqual(['Send', 'Record', 'Stop']);

  show(control('Next', 'Height', 'height'));
  tap('Height', 3000);
  show(control('Next', 'Weight', 'weight'));
  tap('Weight', 3200);
  expect(pressed.splice(0)).toEqual(['Height']);

  show(control('Save'));
  tap('Save', 5000);
  show(control('Profile', 'Logout', FINAL));
  tap('Logout', 5800);
  expect(pressed).toEqual(['Save']);
  // Whoever means it taps again.
  tap('Logout', 6600);
  expect(pressed.splice(0)).toEqual(['Save', 'Logout']);

  // A cart that takes five seconds to come.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(20_000);
  show(control('Buy'));
  tap('Buy', 20_000);
  clock.mockReturnValue(25_000);
  show(<Payment onPress={() => pressed.push('Pay')} />);
  clock.mockReturnValue(25_900);
  tap('Pay', 25_900);
  expect(pressed).toEqual(['Buy']);
  clock.mockReturnValue(26_600);
  tap('Pay', 26_600);
  expect(pressed.splice(0)).toEqual(['Buy', 'Pay']);

  // A payment that was broken off: whoever means to pay again may do so at once, also after a tap on the empty page.
  const comesBack = (milliseconds: number) => {
    clock.mockReturnValue(milliseconds);
    show(<Payment onPress={() => pressed.push('Pay')} />);
  };
  show(<View nativeID="Waiting" />);
  tap('Waiting', 28_600);
  comesBack(40_000);
  tap('Pay', 40_300);
  expect(pressed).toEqual(['Pay']);
  // It fails at once, and comes back between two slow taps.
  show(<View />);
  comesBack(40_900);
  tap('Pay', 41_200);
  expect(pressed).toEqual(['Pay']);
});
