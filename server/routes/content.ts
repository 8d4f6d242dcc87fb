import type { FastifyInstance } from 'fastify';
import { appFaq, referralFaq } from '../data/faq';
import { pages, privacy, terms } from '../data/legal';
import { talkFiles } from '../data/talkFiles';
import { breathingTone, pdf } from '../files';
import { html } from '../html';
import { Refusal } from '../refusal';
import { entryIn, parameter, type Server } from '../service';

/** Documents, pictures and web pages that anyone may read. */
export function content(app: FastifyInstance, { world }: Server) {
  app.get('/content/TOS.json', () => terms);
  app.get('/content/Privacy++Policy.json', () => privacy);
  app.get('/content/FAQ/QV_Questions.json', () => appFaq);
  app.get("/content/Referral+FAQ'S.json", () => referralFaq);
  app.get('/content/pay-later/images/pay_in_3/interstitial_1.jpg', (_, reply) =>
    reply.redirect('/content/pictures/payInThree.jpg'),
  );
  app.get('/content/breathing.wav', (_, reply) => reply.type('audio/wav').send(breathingTone()));
  app.get('/content/report.pdf', (_, reply) =>
    reply
      .type('application/pdf')
      .send(
        pdf('Your report', [
          'This page stands for the report of an assessment.',
          'The real one holds your answers and what follows from them.',
        ]),
      ),
  );
  app.get('/content/talk/:name', (request, reply) => {
    const file = entryIn(talkFiles, parameter(request, 'name').split('_').at(-1) ?? '');
    if (!file) throw new Refusal(404, 'There is no such file.');
    return reply.type(file.type).send(file.content());
  });
  app.get('/content/uploads/:id/*', (request, reply) => {
    const upload = world.uploads.get(parameter(request, 'id'));
    if (!upload) throw new Refusal(404, 'There is no such file.');
    return reply.type(upload.type).send(upload.data);
  });
  app.get('/site/:page', (request, reply) => {
    const page = entryIn(pages, parameter(request, 'page')) ?? {
      title: 'Quorvellin',
      text: ["This page stands for one of the maker's web pages."],
    };
    const body = `<h1>${page.title}</h1>${page.text.map((text) => `<p>${text}</p>`).join('')}`;
    return reply.type('text/html').send(html(page.title, body));
  });
}
