import { FormPage } from '@/components/FormPage';
import { useAppNavigation } from '@/routes';
import { PhotoSources } from './PhotoSources';

/** Takes or picks a picture, with which the form for the meal opens. */
export default function UploadFoodPhoto() {
  const navigation = useAppNavigation();
  return (
    <FormPage title="Add your food Item" onBack={navigation.goBack}>
      <PhotoSources large onChosen={(picture) => navigation.navigate('AddFoodItemPhoto', { type: 'Add', picture })} />
    </FormPage>
  );
}
