export { default as NewDeviceReading } from './NewDeviceReading';
export { default as DeviceReading } from './DeviceReading';
