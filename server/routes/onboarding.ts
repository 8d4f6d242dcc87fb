import type { ExerciseLogRequest, GuestParticipant } from '@/services/records';
import { hormonalMedicines, medicines } from '../data/medicines';
import { dateIn } from '../days';
import { takeOver } from '../guests';
import { Refusal } from '../refusal';
import { routineOn, saveRoutineLog } from '../routines';
import { lifePlans } from './lifePlans';
import { done, query, recordIn, required, zoneOf, type Service } from '../service';

/** The questionnaire, medicines to choose from and exercise routines. */
export const onboarding: Service = (app, server) => {
  const { world, sessions } = server;
  lifePlans(app, server);

  app.get('/medicine/info', (request) => {
    const typed = query(request, 'medicinename').trim().toLowerCase();
    return (typed === '' ? hormonalMedicines : medicines)
      .filter(([name]) => name.toLowerCase().includes(typed))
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

  /** Whoever takes the risk assessment tells about themselves; a session may have no account yet. */
  app.post('/participant/v2/guest/create', (request) => {
    const guest = recordIn<GuestParticipant>(request, 'email');
    const email = required(request, 'email');
    if (email.toLowerCase() !== sessions.emailOf(request)) {
      throw new Refusal(403, 'Nobody can do this for somebody else.');
    }
    takeOver(world.find(email) ?? world.register(email), guest, dateIn(zoneOf(request), Date.now()));
    return done();
  });
};
