import { useAppNavigation } from '@/routes';
import { FoodBar } from './FoodBar';

interface CustomFoodFooterProps {
  textname: string;
  screenName: 'FoodSearch';
  /** Handed on as it is. */
  sendprops?: unknown;
}

/** The strip at the lower edge that opens another page of food. */
export function CustomFoodFooter({ textname, screenName, sendprops }: CustomFoodFooterProps) {
  const navigation = useAppNavigation();
  return <FoodBar label={textname} onPress={() => navigation.navigate(screenName, { sendprops })} />;
}
