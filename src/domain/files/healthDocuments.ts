import { timeText } from '../time/timeText';

/** What the locker lists as reports; prescriptions have a list of their own. */
export const reportKinds = ['LABREPORT', 'DIETLOG', 'PROGRAMSPECIFICFILE', 'MISCELLANEOUS', 'CGMREPORT'] as const;

export type RecordType = 'prescription' | 'labreport';

export const recordTypeOf = ({ fileType }: { fileType?: readonly string[] }): RecordType =>
  fileType?.includes('PRESCRIPTION') ? 'prescription' : 'labreport';

/** When a document was stored, in the phone's own time: "March 3rd 2024, 4:07 pm". */
export const uploadTime = (uploadedAt: string | undefined) => timeText(uploadedAt, 'MMMM do yyyy, h:mm aaa');

/** The name under which a picture from the gallery is stored; other files keep their own. */
export const galleryName = (time: Date, name: string) => `${time.toISOString()}_${name}`;
