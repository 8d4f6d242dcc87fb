/** One record of a tag, as the phone hands it out. */
export interface NdefContent {
  tnf?: number;
  type?: readonly number[] | string;
  payload?: readonly number[];
}

const formats = [
  'EMPTY',
  'WELL_KNOWN',
  'MIME_MEDIA',
  'ABSOLUTE_URI',
  'EXTERNAL_TYPE',
  'UNKNOWN',
  'UNCHANGED',
  'RESERVED',
] as const;

const recordTypes: Partial<Record<string, string>> = {
  T: 'TEXT',
  U: 'URI',
  Sp: 'SMART_POSTER',
  ac: 'ALTERNATIVE_CARRIER',
  Hc: 'HANDOVER_CARRIER',
  Hr: 'HANDOVER_REQUEST',
  Hs: 'HANDOVER_SELECT',
};

/** The beginnings of addresses that one byte stands for, by its value. */
const prefixes = [
  ...['', 'http://www.', 'https://www.', 'http://', 'https://', 'tel:', 'mailto:', 'ftp://anonymous:anonymous@'],
  ...['ftp://ftp.', 'ftps://', 'sftp://', 'smb://', 'nfs://', 'ftp://', 'dav://', 'news:', 'telnet://', 'imap:'],
  ...['rtsp://', 'urn:', 'pop:', 'sip:', 'sips:', 'tftp:', 'btspp://', 'btl2cap://', 'btgoep://', 'tcpobex://'],
  ...['irdaobex://', 'file://', 'urn:epc:id:', 'urn:epc:tag:', 'urn:epc:pat:', 'urn:epc:raw:', 'urn:epc:', 'urn:nfc:'],
];

const WIFI = 'application/vnd.wfa.wsc';
const SSID = 0x1045;
const CREDENTIAL = 0x100e;

const asText = (bytes: readonly number[]) => new TextDecoder().decode(new Uint8Array(bytes));

/** The network's name within a credential: fields of a name, a length and a value follow each other. */
function networkName(bytes: readonly number[]): string | undefined {
  for (let place = 0; place + 4 <= bytes.length;) {
    const word = (at: number) => (bytes[at] ?? 0) * 256 + (bytes[at + 1] ?? 0);
    const [name, length] = [word(place), word(place + 2)];
    const value = bytes.slice(place + 4, place + 4 + length);
    if (name === SSID) return asText(value);
    if (name === CREDENTIAL) return networkName(value);
    place += 4 + length;
  }
  return undefined;
}

interface NdefText {
  format?: string;
  recordType?: string;
  uri?: string;
  text?: string;
  mimeType?: string;
  /** The network of a Wi-Fi record; its key is never read out. */
  wifi?: { name: string };
}

/** What a record says, in words. */
export function readNdef({ tnf = -1, type = '', payload = [] }: NdefContent): NdefText {
  const typeText = typeof type === 'string' ? type : String.fromCharCode(...type);
  const found: NdefText = { format: formats[tnf], recordType: recordTypes[typeText] };
  if (found.format === 'WELL_KNOWN' && typeText === 'U') {
    return { ...found, uri: (prefixes[payload[0] ?? 0] ?? '') + asText(payload.slice(1)) };
  }
  if (found.format === 'WELL_KNOWN' && typeText === 'T') {
    // The first byte tells how long the language's name is that stands before the text.
    return { ...found, text: asText(payload.slice(1 + ((payload[0] ?? 0) & 0x3f))) };
  }
  if (found.format !== 'MIME_MEDIA') return found;
  if (typeText === WIFI) return { ...found, mimeType: typeText, wifi: { name: networkName(payload) ?? '---' } };
  return { ...found, mimeType: typeText, text: typeText.startsWith('text') ? asText(payload) : undefined };
}

const ANDROID = 'android.nfc.tech.';

/** What a tag can do, by the phone's names. */
export const getTechList = ({ techTypes, tech }: { techTypes?: string[]; tech?: string }) =>
  (techTypes ?? [tech ?? 'Ndef']).map((name) => name.replace(ANDROID, ''));
