/** One section of the terms of service or of the privacy policy. */
export interface LegalSection {
  title: string;
  /** "Section 1", "Griv" and "Disc" are drawn in their own way, all others alike. */
  type: string;
  /** One text for each paragraph. */
  description: string[];
}
