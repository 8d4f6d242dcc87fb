/** The fields of the product slice that decide whose logo a person sees. */
interface LogoFacts {
  source?: string | null;
  profileDetails?: { partnerShortCode?: string | null } | null;
  remoteSourceList?:
    readonly ({ partnerShortCode?: string | null; cobrandingLogoURL?: string | null } | null | undefined)[] | null;
}

/** The address of the co-branding logo of the person's partner, or nothing. */
export function partnerLogoAddress({ source, profileDetails, remoteSourceList }: LogoFacts): string | undefined {
  const code = (source || profileDetails?.partnerShortCode)?.toLowerCase();
  if (!code) return undefined;
  const partner = remoteSourceList?.find((entry) => entry?.partnerShortCode?.toLowerCase() === code);
  return partner?.cobrandingLogoURL || undefined;
}
