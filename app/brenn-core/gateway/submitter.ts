import { heard } from '../../../engine/members';
import { state } from '../return/return-state';
import { getFilePath } from './file-path';
import { gateway } from './state';

// The person who submits the return. Both operations fill and return the same object.

export function returnSubmitBy(entityNum: string, createdBy: string, submittedBy: string) {
  const { personalPAN } = getFilePath();
  return Object.assign(gateway.observationData, {
    entityNum: entityNum || personalPAN,
    createdBy: createdBy || personalPAN,
    submittedBy,
  });
}

/**
 * If a representative assessee submits the return, the given PANs are used. Otherwise the submitter follows from the
 * capacity in which the return is verified.
 */
export const returnSubmitByOffline = heard((submittedBy?: string, entityNum?: string, createdBy?: string) => {
  const { formData } = state;
  if (submittedBy === 'L' && formData.itrType !== 'itr1')
    return Object.assign(gateway.observationData, { entityNum, createdBy, submittedBy: submitterIn('L') });
  const { personalPAN } = getFilePath();
  const capacity =
    formData.verification_Capacity || formData.verification_capacity || formData.Declaration_Capacity;
  return Object.assign(gateway.observationData, {
    entityNum: personalPAN,
    createdBy: personalPAN,
    submittedBy: submitterIn(String(capacity ?? '')),
  });
});

/** The portal's letter for a capacity; the capacity itself if there is none. */
const submitterIn = (capacity: string) => gateway.verificationDropdowns[capacity] ?? capacity;
