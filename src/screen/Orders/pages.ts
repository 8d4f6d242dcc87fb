export { default as SubscriptionAndDevices } from './AllOrders';
export { default as SubscriptionManageMent } from './PlanOrders';
