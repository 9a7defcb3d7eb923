import { fetchApi } from '@/api/fetchApi';
import { getErrorResponse, ResponseError } from '@/library';
import { type EnrollForm, toEnrollment } from './enrollmentForm';

/** The server writes for its own web page, where the account stands below the message and the tax number is an SSN. */
function adaptErrorToForm(body: string): string {
  const message = 'We were unable to verify the ownership of the account specified';
  return body.replace(`${message} below`, message).replace('"ssn"', '"tin"');
}

/** Asks the server for the member's access. Rejects with what the form can show. */
export async function enroll(form: EnrollForm): Promise<void> {
  try {
    await fetchApi('enroll', {
      method: 'POST',
      customHeaders: { 'API-Version': '0016' },
      payload: toEnrollment(form),
    });
  } catch (error) {
    const reply = getErrorResponse(error);
    throw reply ? new ResponseError('enrol', { ...reply, bodyString: adaptErrorToForm(reply.bodyString) }) : error;
  }
}
