import { Spinner } from '@/components/Spinner';
import { colorSchemes, themeColour } from '@/components/theme';
import { useAppSelector } from '@/store';
import { isIndigoEdition } from '@/store/selectors';
import { StatusPage } from './StatusPage';

/** Shown until it is known which screens the person gets. */
export default function Loading() {
  const indigo = useAppSelector(isIndigoEdition);
  return (
    <StatusPage
      colour={themeColour(indigo)}
      message="Just a moment, we're loading your data. Thanks!"
      text={{ h4: true, regular: true }}
      width="70%"
      above={<Spinner colour={colorSchemes.white} />}
    />
  );
}
