export { default as ChoosePlan } from './PlansOnSale';
export { default as PlanDetail } from './PlanDetail';
export { default as CartDetail } from './PlanCart';
export { default as DeviceDetail } from './DeviceDetail';
export { default as DeviceCart } from './DeviceCart';
export { default as SubscriptionSuccess } from './PlanBought';
export { default as ProductSuccess } from './DeviceBought';
