/**
 * Holds fixed settings, each turned into JSON text once when the module loads, so a reader has to
 * parse a value before using it. `source` fills in the defaults of a list entry and takes the name
 * as key and partner code too. The facts are spread last and therefore win, as '#referral' does
 * over 'Referral Code'. A fact without a default, such as regionConfig, is simply added to its
 * entry.
 */
const source = (name: string, facts: object = {}) => ({
  name,
  key: name,
  selected: false,
  visible: true,
  programCode: null,
  hasPayLoadinDeepLink: false,
  cobrandingLogoURL: '',
  splitSourceBy: '',
  partnerShortCode: name,
  clinicsAssigned: false,
  ...facts,
});

/** Every value is a text, as the service hands them out. */
export const remoteConfig = {
  source_list_dev_qv: JSON.stringify([
    source('QV', { clinicsAssigned: true }),
    source('KZT', { hasPayLoadinDeepLink: true, splitSourceBy: '_', programCode: 'KZTPROGRAM' }),
    source('Referral Code', { partnerShortCode: '#referral' }),
    source('Other', { partnerShortCode: '#other' }),
    source('VIMBRACARE', { regionConfig: { weight: 'lbs', currency: 'USD' } }),
  ]),
  corporateSourceConstants: JSON.stringify({ ruvex: 'RUVEX' }),
  health_connect_banner: JSON.stringify({
    enabled: true,
    bannerImage: '/content/pictures/hills.jpg',
    banners: {
      pre_sync: { title: 'Link Health Connect', subtitle: 'Your steps and sleep then arrive by themselves' },
      post_sync: { title: 'Health Connect is linked', subtitle: 'Your steps and sleep arrive by themselves' },
    },
    details: [
      { text: 'Health Connect collects what your phone and your watch measure: steps, sleep, weight and more.' },
      { text: 'Tap here to choose whether Tavo.fit may read it. You can change your mind at any time.' },
      { text: 'Your care team sees the same figures as you do. Read more at www.tavo.example/site/health-connect' },
    ],
  }),
};
