import type { ExerciseLogRequest, GuestParticipant } from '@/services/records';
import { medicines } from '../data/medicines';
import { newPerson } from '../people';
import { Refusal } from '../refusal';
import { routineOn, saveRoutineLog } from '../routines';
import { lifePlans } from './lifePlans';
import { done, open, query, recordIn, required, type Service } from '../service';

/** The questionnaire, medicines to choose from and exercise routines. */
export const onboarding: Service = (app, server) => {
  const { world } = server;
  lifePlans(app, server);

  app.get('/medicine/info', (request) => {
    const typed = query(request, 'medicinename').trim().toLowerCase();
    return medicines
      .filter(([name]) => typed !== '' && name.toLowerCase().includes(typed))
      .map(([drugName, drugForm, packingForm]) => ({ id: drugName.toLowerCase(), drugName, drugForm, packingForm }));
  });

  app.post('/exercise/get/log', (request) => {
    const date = required(request, 'exerciseDate');
    return routineOn(world.get(required(request, 'participantId')), date);
  });
  app.post('/exercise/create/log', (request) => {
    const { participantId, exerciseDate, exercisePlanData } = recordIn<ExerciseLogRequest>(request, 'exerciseDate');
    saveRoutineLog(world.get(participantId), exerciseDate, exercisePlanData);
    return done();
  });

  /** Whoever takes the risk assessment first has no account yet; a known one isn't touched. */
  app.post('/participant/v2/guest/create', open, (request) => {
    const { email, name, gender, dob, mobile, source, partnerShortCode } = recordIn<GuestParticipant>(request);
    if (!email) throw new Refusal(400, 'The request lacks "email".');
    if (world.find(email)) throw new Refusal(409, 'This e-mail address is registered already.');
    const profile = {
      id: `guest-${world.people.length}`,
      email: email.toLowerCase(),
      role: 'user',
      firstName: name,
      gender,
      dob,
      mobile,
      source,
      partnerShortCode,
    };
    world.people.push(newPerson({ profile, status: 203, afterConsent: 403 }));
    return done();
  });
};
