import type { RecordType } from '@/domain/files/healthDocuments';
import type { Catalogue } from '@/routes';

declare module '@/routes' {
  interface Routes {
    DocumentsUpload: object | undefined;
    HealthRecorder: object | undefined;
    HealthRecorderViewer: {
      recType: RecordType;
      /** Of the document's file. */
      link: string;
      /** The ending of the file's name; "pdf" is read, anything else is a picture. */
      viewType: string;
      name: string;
      reportId: string;
      updatedTime: string;
    };
    MyReportScreen: undefined;
  }
}

export const healthRecordRoutes: Catalogue = {
  DocumentsUpload: () => import('./HealthRecordsMenu'),
  HealthRecorder: () => import('./StoredDocuments'),
  HealthRecorderViewer: () => import('./DocumentPage'),
  MyReportScreen: () => import('./ReportByEmail'),
};
