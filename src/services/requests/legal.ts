import { settings } from '@/platform/settings';
import { ask, listOf } from '../ask';
import type { LegalSection } from '../records';

const files = { terms: 'TOS.json', privacy: 'Privacy++Policy.json' };

/** The sections of the terms of use or of the privacy policy. */
export const getLegalDocument = (kind: keyof typeof files) =>
  ask(`${settings.contentBaseUrl}/${files[kind]}`, listOf<LegalSection>());
