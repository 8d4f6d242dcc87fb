type CommunicationTypes = readonly string[] | null | undefined;

function reaches(types: CommunicationTypes, wanted: 'CHAT' | 'APPOINTMENT' | 'both'): boolean {
  if (!types || types.includes('UI_MANAGED')) return true;
  const chat = types.includes('CHAT');
  const appointment = types.includes('APPOINTMENT');
  if (wanted === 'both') return chat && appointment;
  return wanted === 'CHAT' ? chat && !appointment : appointment && !chat;
}

export const isChatOnly = (types: CommunicationTypes) => reaches(types, 'CHAT');
export const isAppointmentOnly = (types: CommunicationTypes) => reaches(types, 'APPOINTMENT');
export const isChatAndAppointments = (types: CommunicationTypes) => reaches(types, 'both');

/** Whether a participant may write to this member of the care team. */
export const chatAllowed = (types: CommunicationTypes) => isChatAndAppointments(types) || isChatOnly(types);

/** Whether a participant may book a session with this member of the care team. */
export const bookingAllowed = (types: CommunicationTypes) => isChatAndAppointments(types) || isAppointmentOnly(types);
