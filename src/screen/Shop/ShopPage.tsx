import { FormPage } from '@/components/FormPage';
import type { FormPageProps } from '@/components/FormPage';
import { isODELUser, isPomuUser } from '@/domain/people/partners';
import { LogoHeader } from '@/shared/partner/LogoHeader';
import { useAppSelector } from '@/store';

/** A page of the shop. For the people of two partners the logo stands in place of its title. */
export function ShopPage({ title, ...page }: FormPageProps) {
  const showsLogo = useAppSelector(({ product }) => isODELUser(product) || isPomuUser(product));
  return showsLogo ? (
    <FormPage {...page} below={<LogoHeader hideBack backHandler={() => undefined} />} />
  ) : (
    <FormPage {...page} title={title} />
  );
}
