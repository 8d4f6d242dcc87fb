import { StyleSheet } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { EmptyState } from '@/components/EmptyState';
import { LoadFailure } from '@/components/LoadFailure';
import { ListRow } from '@/components/lists/ListRow';
import { LongList } from '@/components/lists/LongList';
import { SheetPage } from '@/components/SheetPage';
import { Waiting } from '@/components/Waiting';
import { colorSchemes } from '@/components/theme';
import { useLoaded } from '@/components/useLoaded';
import { settings } from '@/platform/settings';
import { useAppNavigation } from '@/routes';
import { getClinicServices } from '@/services/requests/clinics';
import { useAppSelector } from '@/store';
import { NOT_A_PATIENT } from './notAPatient';

/** What the participant's clinic offers. */
export default function ClinicServices() {
  const navigation = useAppNavigation();
  const { id, partnerClinicId, partnerSystemPrimaryId } = useAppSelector((state) => state.product.profileDetails);
  const clinic = partnerClinicId || settings.defaultClinicLocationUuid;
  const { value, failure, reload } = useLoaded(clinic, () => getClinicServices(clinic));

  const page = () => {
    if (id && !partnerSystemPrimaryId) return <EmptyState text={NOT_A_PATIENT} />;
    if (value === undefined && failure === undefined) return <Waiting text="Loading services..." />;
    if (value === undefined) {
      return <LoadFailure text="The clinic's services couldn't be loaded." onRetry={reload} />;
    }
    return (
      <LongList
        items={value}
        keyOf={({ appointmentServiceId, uuid }) => String(appointmentServiceId ?? uuid)}
        renderRow={(service) => (
          <ListRow title={service.name ?? ''} onPress={() => navigation.navigate('SlotBooking2', service)} />
        )}
        header={
          <CustomText
            accessibilityRole="header"
            desc={`List of Services(${value[0]?.location?.name ?? ''})`}
            h4
            bold
            textColor={colorSchemes.black}
            style={styles.heading}
          />
        }
      />
    );
  };
  return (
    <SheetPage title="Appointment Service" onBack={navigation.goBack}>
      {page()}
    </SheetPage>
  );
}

const styles = StyleSheet.create({ heading: { paddingHorizontal: 16, paddingTop: 24, paddingBottom: 12 } });
