import { useRef } from 'react';
import type { Answer } from '@/services/ask';
import { uploadFoodPicture } from '@/services/requests/food';

/** Sends the picture of a form once, however often the form itself has to be tried. */
export function usePhotoUpload() {
  const sent = useRef<{ uri: string; answer: Answer<string> }>(undefined);
  return {
    upload: async (uri: string, userId: string) => {
      if (sent.current?.uri === uri) return sent.current.answer;
      const answer = await uploadFoodPicture(uri, userId);
      if (answer.ok) sent.current = { uri, answer };
      return answer;
    },
    /** Once the form is accepted, its picture belongs to that entry. */
    forget: () => {
      sent.current = undefined;
    },
  };
}
