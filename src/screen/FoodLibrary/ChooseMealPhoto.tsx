import { FormPage } from '@/components/FormPage';
import { useAppNavigation } from '@/routes';
import { ParticipantName } from '@/shared/participant/ParticipantName';
import { PhotoSources } from './PhotoSources';

/** Takes or picks a picture, with which the form for the meal opens. */
export default function ChooseMealPhoto() {
  const navigation = useAppNavigation();
  return (
    <FormPage title="Add your food Item" below={<ParticipantName />} onBack={navigation.goBack}>
      <PhotoSources large onChosen={(picture) => navigation.replace('AddFoodItemPhoto', { type: 'Add', picture })} />
    </FormPage>
  );
}
