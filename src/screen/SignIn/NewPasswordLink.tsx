import { Button } from '@/components/Button';
import { useAppNavigation } from '@/routes';

/** The way back in for whoever has registered by e-mail. */
export function NewPasswordLink({ colour }: { colour: string }) {
  const navigation = useAppNavigation();
  return (
    <Button
      label="Forgot your password?"
      kind="link"
      colour={colour}
      onPress={() => navigation.navigate('ForgotPassword')}
    />
  );
}
