import type { CareTeamMember } from '@/services/records';

type Row = [id: string, name: string, specialization: string, role: string, types: string[] | null];

const rows: Row[] = [
  ['coach-meera', 'Meera Krishnan', 'Health Coach', 'Navigator', ['CHAT', 'APPOINTMENT']],
  ['coach-arjun', 'Arjun Nair', 'Nutritionist', 'Nutritionist', ['CHAT', 'APPOINTMENT']],
  ['coach-farida', 'Dr. Farida Sheikh', 'Doctor', 'Doctor', ['APPOINTMENT']],
  ['coach-dev', 'Dev Patil', 'Exercise Coach', 'Exercise Coach', ['CHAT']],
];

/** The coaches of a participant, each with a thread to write in. */
export const careTeamOf = (participant: string): (CareTeamMember & { id: string })[] =>
  rows.map(([id, name, specialization, role, communicationTypes]) => ({
    id,
    name,
    user_image: `/content/pictures/${id.replace('coach-', '')}.svg`,
    specialization,
    role,
    communicationTypes,
    threadId: `${participant}-${id}`,
    senderId: participant,
    receiverId: id,
    senderLastSeen: null,
    receiverLastSeen: null,
    unread: id === 'coach-arjun' ? 1 : 0,
  }));
