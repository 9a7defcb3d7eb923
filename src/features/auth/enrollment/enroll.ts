import { fetchApi } from '@/api/fetchApi';
import { getErrorResponse, ResponseError } from '@/library';
import { type EnrollForm, toEnrollment } from './enrollmentForm';

/**
 * Adapts the server's error response to this form. The response is written for a web page, on which the account is
 * below the message, and the field for the tax id is called `ssn`.
 */
function adaptErrorToForm(body: string): string {
  const message = 'We were unable to verify the ownership of the account specified';
  return body.replace(`${message} below`, message).replace('"ssn"', '"tin"');
}

/** Creates the member's account for online banking. Rejects with an error that the form can display. */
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
