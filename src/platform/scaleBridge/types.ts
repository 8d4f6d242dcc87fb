type Figure = number | string | null;

/** What the maker's own part of the app tells of its scale. */
export interface BridgeResult {
  /** "0" while it measures, "1" at the end, "-1" when it has failed. */
  scan?: string;
  /** -1 on an iPhone that lacks the permission. */
  status?: number;
  /** Kilograms. */
  body_weight?: Figure;
  body_bmi?: Figure;
  /** Per cent. */
  body_fat_ratio?: Figure;
  body_fat?: Figure;
  water_content?: Figure;
  lbm?: Figure;
  muscle_weight?: Figure;
  /** Per cent. */
  body_muscle?: Figure;
  bone_mass?: Figure;
  body_protein?: Figure;
  body_bmr?: Figure;
  subcutaneous_fat?: Figure;
  visceralfat?: Figure;
  name?: string;
  device_address?: string;
}

export interface ScaleBridge {
  /** Builds without the maker's part can't use the scale. */
  isThere(): boolean;
  /** Looks for the scale and measures, until it is stopped. */
  quenbyDeviceScan(user: object): unknown;
  stopQuenbyDeviceScan(): void;
  onResult(listener: (result: BridgeResult) => void): () => void;
}
