import { useAppNavigation } from '@/routes';
import { useAppDispatch } from '@/store';
import { bodyFilters, levelFilters, typeFilters } from '@/store/actions';

/** Opens the search without the filter of an earlier one. */
export function useUnfilteredSearch() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  return () => {
    dispatch(levelFilters([]));
    dispatch(bodyFilters([]));
    dispatch(typeFilters([]));
    navigation.navigate('VideoSearch');
  };
}
