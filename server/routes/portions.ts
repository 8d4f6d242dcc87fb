import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import type { PortionGuideGroup } from '@/services/records';
import { measures } from '../data/dishes';
import { pictureOfMeasure } from '../foodRecords';
import { Refusal } from '../refusal';
import { parameter } from '../service';

const content = join(__dirname, '..', 'content');

/** How much a portion is, and other drawn pictures that anyone may see. */
export function portions(app: FastifyInstance) {
  app.get('/content/measurement.json', () =>
    Object.entries(measures).map(([name, grams]): PortionGuideGroup => ({
      category: `${name}, about ${grams} g`,
      src: [pictureOfMeasure(name)],
    })),
  );
  for (const folder of ['portions', 'assessments']) {
    app.get(`/content/${folder}/:name.png`, (request, reply) => {
      const name = parameter(request, 'name');
      try {
        if (/^[a-z-]+$/.test(name)) {
          return reply.type('image/png').send(readFileSync(join(content, folder, `${name}.png`)));
        }
      } catch {
        // told below
      }
      throw new Refusal(404, 'There is no such picture.');
    });
  }
}
