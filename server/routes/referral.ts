import { createHash } from 'node:crypto';
import type { ReferralContent } from '@/services/records';
import { personIn, type Service } from '../service';

/** The invitation that somebody can send on. */
export const referral: Service = (app, server) => {
  app.get('/generateReferral/:person', (request): ReferralContent => {
    const { profile, referred } = personIn(server, request);
    const code = createHash('sha256').update(profile.id).digest('hex').slice(0, 8).toUpperCase();
    const referralUrl = `${request.protocol}://${request.host}/?referall=${code}`;
    const invitation = `I look after my health with Tavo.fit: a plan for every day, and coaches who answer. Come along: ${referralUrl}`;
    return {
      screenTitle: 'Refer & earn',
      referralHeaderMessage: 'Bring somebody along',
      screenSubTitle: `For everybody who subscribes on your invitation, you both get a free session. Your code is ${code}.`,
      emailTitle: 'Shall we do this together?',
      emailContent:
        'Hello,\n\nI look after my health with Tavo.fit: a plan for every day, and coaches who answer. Come along!',
      referralUrl,
      whatsappContent: invitation,
      otherAppMessage: invitation,
      historyList: referred,
    };
  });
};
