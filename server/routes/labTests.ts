import { randomUUID } from 'node:crypto';
import type { CollectionAddress } from '@/services/records';
import { placeOfPinCode } from '../data/pinCodes';
import { bookedTime, cancelLabTest, labSlots, latestLabBooking, moveLabTest, ownLabBooking } from '../labTests';
import { addressIn, askerNamed } from '../buyers';
import { Refusal } from '../refusal';
import { done, parameter, personIn, recordIn, required, type Service } from '../service';

/** Lab tests: where samples are collected, when, and what became of a booking. */
export const labTests: Service = (app, server) => {
  const { world, sessions, messages } = server;

  app.get('/lab/serviceablepin/:pin/lab', (request) => {
    const place = placeOfPinCode(parameter(request, 'pin'));
    if (!place) throw new Refusal(404, 'No lab comes to this place.');
    return place;
  });
  app.post('/useraddress', (request) => {
    const sent = recordIn<CollectionAddress>(request, 'userId');
    const address = addressIn(request);
    const { collectionAddresses } = askerNamed(server, request, sent.userId);
    // Whoever sends it again, because the answer got lost, keeps the one that stands.
    const known = collectionAddresses.find((one) => one.address === address);
    if (known) return known;
    const kept = { ...sent, address, id: randomUUID() };
    collectionAddresses.push(kept);
    return kept;
  });
  app.get('/lab/getSlots', (request) => labSlots(world, world.get(sessions.emailOf(request))));
  app.put('/lab/rescheduleSlot', (request) => {
    moveLabTest(server, request);
    return done();
  });
  app.get('/labtest/latest/:person', (request) => latestLabBooking(personIn(server, request)));
  app.get('/lab/cancel/:person/:order', (request) => {
    askerNamed(server, request, parameter(request, 'person'));
    cancelLabTest(ownLabBooking(server, request, parameter(request, 'order')));
    return done();
  });
  app.post('/lab/addtocalender/createorupdate', (request) => {
    const booking = ownLabBooking(server, request, required(request, 'orderId'));
    messages.send(sessions.emailOf(request), `Invitation: ${required(request, 'title')}, ${bookedTime(booking)}`);
    return done();
  });
};
