import { randomUUID } from 'node:crypto';
import { instantOf } from '@/domain/time/dateWindows';
import { checkNavigator } from '@/domain/people/roles';
import type { HealthRecordUpload } from '@/services/records';
import { Refusal } from '../refusal';
import { done, recordIn, recordsIn, required, textOf, type Service } from '../service';
import { dropUpload, keepUpload } from '../uploads';

/** The health documents of participants: their coaches read them and add to them, only they themselves delete. */
export const documents: Service = (app, { world, sessions }) => {
  app.post('/report/all', (request) => {
    const { fileType, pageNumber, pageSize } = recordIn<{
      fileType?: unknown;
      pageNumber?: unknown;
      pageSize?: unknown;
    }>(request);
    const wanted = Array.isArray(fileType) ? fileType : [];
    const size = Number(pageSize) || 20;
    const first = ((Number(pageNumber) || 1) - 1) * size;
    const content = world
      .get(required(request, 'participantId'))
      .documents.filter((document) => document.fileType?.some((kind) => wanted.includes(kind)))
      .sort((one, other) => instantOf(other.uploadedAt) - instantOf(one.uploadedAt));
    return { content: content.slice(first, first + size) };
  });

  app.post('/report/save', (request) => {
    const { data } = recordIn<{ data: { reportSave?: unknown } }>(request, 'data');
    const [record, ...more] = recordsIn<HealthRecordUpload>(data.reportSave);
    if (!record || more.length > 0) throw new Refusal(400, 'Please send one document at a time.');
    if (!Array.isArray(record.fileType)) throw new Refusal(400, 'Please say what kind of document this is.');
    const { documents: kept } = world.get(textOf(record, 'participantId'));
    // Its answer got lost, and it was sent again.
    if (kept.some(({ uploadedAt, fileName }) => uploadedAt === record.uploadedAt && fileName === record.fileName)) {
      return done();
    }
    const path = keepUpload(world, request, 'files', ['picture', 'pdf']);
    const { id: writer } = world.get(sessions.emailOf(request)).profile;
    kept.push({ ...record, id: randomUUID(), path, uploadedBy: writer, updatedBy: writer } as (typeof kept)[number]);
    return done();
  });

  app.post('/report/delete', (request) => {
    const { reportIds } = recordIn<{ reportIds: unknown }>(request, 'reportIds');
    if (!Array.isArray(reportIds)) throw new Refusal(400, "The request couldn't be read.");
    const owner = world.get(sessions.emailOf(request));
    const isNamed = ({ id }: { id?: string }) => reportIds.includes(id);
    const isForeign = world.people.some((person) => person !== owner && person.documents.some(isNamed));
    if (isForeign || checkNavigator(owner.profile.role)) {
      throw new Refusal(403, 'Only the participant can delete this document.');
    }
    for (const { path } of owner.documents.filter(isNamed)) dropUpload(world, path ?? '');
    owner.documents = owner.documents.filter((document) => !isNamed(document));
    return done();
  });
};
