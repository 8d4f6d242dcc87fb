/** A file that the person has chosen; `uri` is where its content can be read. */
export interface ChosenFile {
  uri: string;
  name: string;
  type: string;
}

export interface PictureWish {
  /** Larger pictures are made smaller, to so many pixels along their longer side. */
  longestSide?: number;
  /** Cut to a square. */
  square?: boolean;
}
