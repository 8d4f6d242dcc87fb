export { default as WeightTracker } from './WaysToWeigh';
export { default as BluetoothDevices } from './BluetoothScales';
export { default as QuenbyDataView } from './QuenbyWeighing';
export { default as Details } from './WeighingDetails';
export { default as History } from './WeightHistory';
export { default as Devices } from './ScaleTrial';
export { default as QuenbySettings } from './QuenbySettings';
export { default as DataViewV2 } from './BridgeTrial';
