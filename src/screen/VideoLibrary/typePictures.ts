/*
 * Builds a table with one picture address for each type of the four domains when the module loads,
 * and looks addresses up in it.
 */
import { isometricTypes, looselyEqual, pcosTypes, recipeTypes, yogaTypes } from '@/domain/media/library';
import type { LibraryDomain } from '@/domain/media/library';
import { settings } from '@/platform/settings';

/**
 * The keys become part of the file names, so renaming one changes the address of each picture in
 * that domain.
 */
const typesByDomain = { yoga: yogaTypes, isometric: isometricTypes, recipe: recipeTypes, pcos: pcosTypes };

interface TypePicture {
  type: string;
  domain: LibraryDomain;
  url: string;
}

/** The picture of each type, a file of the content store. */
export const videoTpyeImages: TypePicture[] = Object.entries(typesByDomain).flatMap(([domain, types]) =>
  types.map(({ name }) => ({
    type: name,
    domain: domain as LibraryDomain,
    url: `${settings.contentBaseUrl}/library_types/${domain}-${name.toLowerCase().replace(/ /g, '-')}.jpg`,
  })),
);

/**
 * Both type and domain have to match, as two domains may share a type name. Without a match the
 * result is undefined. A yoga type named "Two Words" would have the address ending in
 * `/library_types/yoga-two-words.jpg`.
 */
export const typePicture = (domain: string | undefined, name: string) =>
  videoTpyeImages.find((picture) => looselyEqual(picture.type, name) && looselyEqual(picture.domain, domain))?.url;
