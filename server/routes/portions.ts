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
  for (const [folder, ending, type] of [
    ['portions', 'png', 'image/png'],
    ['assessments', 'png', 'image/png'],
    ['pictures', 'jpg', 'image/jpeg'],
  ] as const) {
    app.get(`/content/${folder}/:name.${ending}`, (request, reply) => {
      const name = parameter(request, 'name');
      try {
        if (/^[a-z-]+$/i.test(name)) {
          return reply.type(type).send(readFileSync(join(content, folder, `${name}.${ending}`)));
        }
      } catch {
        // told below
      }
      throw new Refusal(404, 'There is no such picture.');
    });
  }
}
