/*
 * Runs readNdef and getTechList over tables whose rows pair an input with what is expected.
 * Records are matched in part, so a row names just the fields it is about, while tag names must be
 * equal in full.
 */
import { getTechList, readNdef } from './ndef';

/**
 * Gives UTF-8, in which "ü" and "ß" take two bytes each, so the "Grüße" row also proves the
 * decoding.
 */
const bytes = (text: string) => [...new TextEncoder().encode(text)];

test.each([
  [
    { tnf: 1, type: [85], payload: [2, ...bytes('tavo.example')] },
    { recordType: 'URI', uri: 'https://www.tavo.example' },
  ],
  [{ tnf: 1, type: 'U', payload: [0x0d, ...bytes('files.example')] }, { uri: 'ftp://files.example' }],
  [{ tnf: 1, type: 'U', payload: [0x23, ...bytes('sn:1')] }, { uri: 'urn:nfc:sn:1' }],
  [
    { tnf: 1, type: 'T', payload: [2, ...bytes('enGrüße')] },
    { recordType: 'TEXT', text: 'Grüße' },
  ],
  [
    { tnf: 2, type: 'text/plain', payload: bytes('hello') },
    { mimeType: 'text/plain', text: 'hello' },
  ],
  [
    { tnf: 2, type: 'image/png', payload: [1] },
    { mimeType: 'image/png', text: undefined },
  ],
  [
    { tnf: 2, type: 'application/vnd.wfa.wsc', payload: [0x10, 0x0e, 0, 8, 0x10, 0x45, 0, 4, ...bytes('Home')] },
    { wifi: { name: 'Home' } },
  ],
  [
    { tnf: 9, type: 'X' },
    { format: undefined, recordType: undefined },
  ],
  [{}, { format: undefined }],
])('a record %j says %j', (record, words) => expect(readNdef(record)).toMatchObject(words));

// Without techTypes the single tech is listed, and without either the answer is "Ndef".
test.each([
  [{ techTypes: ['android.nfc.tech.NfcV', 'android.nfc.tech.NdefFormatable'] }, ['NfcV', 'NdefFormatable']],
  [{ tech: 'iso15693' }, ['iso15693']],
  [{}, ['Ndef']],
])('a tag %j can do %j', (tag, names) => expect(getTechList(tag)).toEqual(names));
