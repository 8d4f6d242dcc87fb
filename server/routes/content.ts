import type { FastifyInstance } from 'fastify';
import { pages, privacy, terms } from '../data/legal';
import { html } from '../html';
import { picture } from '../pictures';
import { Refusal } from '../refusal';
import { parameter } from '../service';

/** Documents, pictures and web pages that anyone may read. */
export function content(app: FastifyInstance) {
  app.get('/content/TOS.json', () => terms);
  app.get('/content/Privacy++Policy.json', () => privacy);
  app.get('/content/pictures/:name', (request, reply) => {
    const drawn = picture(parameter(request, 'name').replace(/\.svg$/, ''));
    if (!drawn) throw new Refusal(404, 'There is no such picture.');
    return reply.type('image/svg+xml').send(drawn);
  });
  app.get('/site/:page', (request, reply) => {
    const page = pages[parameter(request, 'page')] ?? { title: 'Quorvellin', text: ['This page stands for one of the maker\'s web pages.'] };
    const body = `<h1>${page.title}</h1>${page.text.map((text) => `<p>${text}</p>`).join('')}`;
    return reply.type('text/html').send(html(page.title, body));
  });
}
