/*
 * Lets people change their own profile, picture and password, and put their account on hold, take
 * it back, empty it or delete it. These changes first get the person from requireSelf, by an id in
 * the path or an e-mail address in the request, and then alter that object in place. Emptying and
 * deleting go through forget, which clears the world of the person's records. A hold and a
 * deletion also end the person's sessions.
 */
import type { FastifyRequest } from 'fastify';
import type { CarePersonRequest, ContactUsRequest, ProfileEditRequest } from '@/services/records';
import { hashed, isPassword } from '../passwords';
import type { Person } from '../people';
import { Refusal } from '../refusal';
import { forget } from '../removal';
import { done, parameter, query, recordIn, required, textOf, type Service } from '../service';
import { dropUpload, keepUpload } from '../uploads';

/** Changes of a profile. Coaches read those of their participants; only the person changes the own one. */
export const profileChanges: Service = (app, { world, sessions }) => {
  const named = (request: FastifyRequest) => sessions.requireSelf(request, parameter(request, 'person'));

  app.put('/participant/:person', (request) => {
    const person = named(request);
    const sent = recordIn<ProfileEditRequest>(request, 'firstName', 'middleName', 'lastName', 'mobileNumber');
    const [firstName, middleName, lastName] = [sent.firstName, sent.middleName, sent.lastName].map(String);
    Object.assign(person.profile, { firstName, middleName, lastName });
    // A typed number proves nothing, so it isn't one to sign in with.
    person.contactNumber = textOf(sent, 'mobileNumber');
    return done();
  });
  app.put('/carePerson/:person', (request) => {
    const person = named(request);
    const sent = recordIn<CarePersonRequest>(request, 'carePersonEmail', 'mobile', 'participantRelationship');
    // Replaces the whole record. A mobile that can't be read as a number is kept as 0: "98 76"
    // gives NaN, and so 0.
    person.profile.participantCarePerson = {
      carePersonEmail: textOf(sent, 'carePersonEmail'),
      mobile: Number(textOf(sent, 'mobile')) || 0,
      participantRelationship: textOf(sent, 'participantRelationship'),
    };
    return done();
  });

  const changePicture = (request: FastifyRequest, address: (person: Person) => string | null) => {
    const person = sessions.requireSelf(request, query(request, 'email'));
    // Must be read before the next line overwrites it, as it leads to the old file.
    const before = person.profile.profilePictureURL;
    // The new address is worked out before anything changes: if storing the picture throws, the
    // old address and its file both stay.
    person.profile.profilePictureURL = address(person);
    dropUpload(world, before ?? '');
    return done();
  };
  app.post('/locker/picture', (request) =>
    changePicture(request, () => keepUpload(world, request, 'file', ['picture'])),
  );
  app.delete('/locker/picture', (request) => changePicture(request, () => null));
};

/** Passwords, letters to the maker, and accounts that are put on hold, come back or end. */
export const accounts: Service = (app, { world, sessions }) => {
  const own = (request: FastifyRequest) => sessions.requireSelf(request, query(request, 'email'));

  app.post('/changePasswordV2', (request) => {
    const person = sessions.requireSelf(request, required(request, 'email'));
    const wanted = required(request, 'newPassword');
    // Being signed in is not enough here: the current password must fit too, and nothing is
    // changed before it does.
    if (!isPassword(textOf(request.body, 'currentPassword'), person.password)) {
      throw new Refusal(401, 'This is not your current password.');
    }
    person.password = hashed(wanted);
    return done();
  });
  app.post('/contact', (request) => {
    const needed: (keyof ContactUsRequest)[] = ['firstName', 'lastName', 'email', 'message'];
    for (const field of needed) required(request, field);
    return done();
  });
  app.post('/feedback', (request) => {
    if (!query(request, 'message').trim()) throw new Refusal(400, 'There is nothing to send.');
    return done();
  });

  // Sets the flag and the status together, so that they can't disagree. The chat goes by the flag,
  // and takes no messages in the threads of a participant on hold.
  const hold = (person: Person, suspended: boolean) => {
    person.suspended = suspended;
    person.profile.userStatus = suspended ? 'SUSPENDED' : 'ACTIVE';
  };
  app.post('/suspendAccount', (request) => {
    const person = own(request);
    hold(person, true);
    // This silences open chat connections too, as they look the session up again for each message.
    sessions.endAll(person.profile.email);
    return done();
  });
  app.get('/reactiveSuspendAccount', (request) => {
    hold(own(request), false);
    return done();
  });
  app.post('/deleteAccount', (request) => {
    const person = own(request);
    forget(world, person);
    // forget takes the person off the world's list but leaves the object as it was, so the address
    // can still be read here.
    sessions.endAll(person.profile.email);
    return done();
  });
  /** Begins anew, with the same ways to sign in and nothing else. */
  app.post('/deleteSuspendedAccount', (request) => {
    const person = own(request);
    const isEmpty = person.status === 203 && !person.suspended;
    // The answer to an earlier request may have got lost.
    if (isEmpty) return done();
    // Has to come after the check for an empty account. That one isn't on hold either, so a
    // repeated request would end in this 409.
    if (!person.suspended) throw new Refusal(409, 'This account is not on hold.');
    forget(world, person);
    const { mobile, partnerShortCode, source } = person.profile;
    const { password, signsInWith } = person;
    // Takes the same e-mail address, so the old account must be gone from the world by now.
    const empty = world.register(person.profile.email);
    Object.assign(empty.profile, { mobile, partnerShortCode, source });
    // The password goes over as the stored hash, so the person's old password still fits.
    Object.assign(empty, { password, signsInWith });
    return done();
  });
};
