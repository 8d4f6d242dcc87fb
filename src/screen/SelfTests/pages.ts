export { default as NewDeviceReading } from './SelfTestMenu';
export { default as DeviceReading } from './TypeReading';
