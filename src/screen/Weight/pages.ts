export { default as WeightTracker } from './WeightTracker';
export { default as BluetoothDevices } from './BluetoothDevices';
export { default as QuenbyDataView } from './QuenbyDataView';
export { default as Details } from './Details';
export { default as History } from './History';
export { default as Devices } from './ScaleTrial';
export { default as QuenbySettings } from './QuenbySettings';
export { default as DataViewV2 } from './BridgeTrial';
