/** A substitute for the portal, for development and tests. It remembers logins and filed returns. */

export const PASSWORD = 'let me in';
export const OTP = '862073';

/** Passwords that make the portal answer late, not at all, or with errors. */
export const BAD_DAYS: Record<string, PortalAnswer> = {
  'be late': { json: { messages: [{ code: 'PX00000' }] }, loggedIn: true, seconds: 10 },
  'be silent': { seconds: Infinity },
  'say nothing': { json: {} },
  'break down': { status: 500 },
};

type Body = Record<string, string | undefined>;

export interface PortalRequest {
  path: string;
  body: Body;
  /** Whether the request contains the cookie of a completed login. */
  isLoggedIn: boolean;
}

export interface PortalAnswer {
  status?: number;
  json?: unknown;
  pdf?: string;
  /** How many seconds the answer is delayed. */
  seconds?: number;
  /** Whether the login is complete, so that its cookie is valid from now on. */
  loggedIn?: boolean;
}

const says = (code: string, desc: string, more: object = {}): PortalAnswer => ({
  json: { messages: [{ code, desc }], ...more },
});
const OK = 'PX00000';

const CODE_LISTS: Record<string, [code: number, text: string][]> = {
  itr_act: [
    [1, 'Income-tax Act, 1961'],
    [2, 'Companies Act, 2013'],
  ],
  assment_year: [[2024, '2024-25']],
};

const pdfOf = (text: string) =>
  `%PDF-1.4
1 0 obj<</Type/Catalog/Pages 2 0 R>>endobj
2 0 obj<</Type/Pages/Kids[3 0 R]/Count 1>>endobj
3 0 obj<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>>>>>>>endobj
4 0 obj<</Length ${text.length + 33}>>stream
BT /F 14 Tf 60 760 Td (${text}) Tj ET
endstream endobj
trailer<</Root 1 0 R>>
%%EOF
`;

/** Whether a return is an original one, in time or belated (section 139(1) or 139(4)). */
const isOriginal = (json: string) => /"IncomeTaxSec":"?1[12]\b/.test(json);

/** Creates the portal; `prefill` returns the pre-filled data for the user who has logged in. */
export function createPortal(prefill: () => unknown) {
  const filed = new Map<string, Body>();

  const login = ({ entity, pass, otp, otpSourceFlag, transactionId }: Body): PortalAnswer => {
    if (pass !== undefined || otp !== undefined) {
      if (pass && BAD_DAYS[pass]) return BAD_DAYS[pass];
      if (pass !== PASSWORD && otp !== OTP) return says('PX00017', 'Wrong password.');
      return { ...says(OK, 'OK', { panStatus: 'Active', inopCheck: 'N' }), loggedIn: true };
    }
    if (otpSourceFlag) return says(OK, 'OK', { transactionId: transactionId ?? 'T1' });
    return says(OK, 'OK', {
      entity,
      entityType: 'PAN',
      secAccssMsg: 'Blue lotus',
      userConsent: 'Y',
      aadhaarLinkedWithUserId: 'Y',
      aadhaarMobileValidated: 'true',
      mobileNo: btoa('9876543210'),
      email: btoa('office@trust.example'),
      // The PAN of the contact person of the organisation, not of the organisation itself.
      contactPan: 'ABCPD1234E',
    });
  };

  const fileReturn = (body: Body): PortalAnswer => {
    if (!body.json || !JSON.parse(body.json)) return says('PX00021', 'There is no return in the file.');
    const earlier = [...filed].filter(
      ([, { entityNum, ay }]) => entityNum === body.entityNum && ay === body.ay,
    );
    // A transaction number that was already used means that the client sends the same return again, because it got no
    // answer.
    const known = earlier.find(([, { transactionNo }]) => transactionNo === body.transactionNo);
    if (!known && earlier.length > 0 && isOriginal(body.json))
      return says('PX00022', `This return was filed under the number ${earlier[0][0]}. File a revised one.`);
    const ackNum = known?.[0] ?? String(100000000000000 + filed.size + 1);
    filed.set(ackNum, body);
    return says(OK, 'OK', { ackNum, transactionNo: body.transactionNo });
  };

  const codeList = ({ tokenName }: Body, [code, text]: string[]): PortalAnswer => ({
    json: {
      data: (CODE_LISTS[tokenName!] ?? []).map(([value, shown]) => ({ [code]: value, [text]: shown })),
    },
  });

  const documentOf = (name: string, { ackNum }: Body): PortalAnswer =>
    filed.has(ackNum!) ? { pdf: pdfOf(`${name} ${ackNum}`) } : { status: 404 };

  const forAnyone: Record<string, (body: Body) => PortalAnswer> = {
    '/login': login,
    '/dropdown': (body) => codeList(body, body.requiredColumns as unknown as string[]),
  };
  const afterLogin: Record<string, (body: Body) => PortalAnswer> = {
    '/prefill': () => ({ json: prefill() }),
    '/itrweb/auth/v0.1/returns': fileReturn,
    '/itrweb/auth/v0.1/returns/itrv': (body) => documentOf('ITR-V', body),
    '/itrweb/auth/v0.1/returns/pdf': (body) => documentOf('Acknowledgement', body),
    '/verificationservices/auth/saveEntity': ({ ackNum }) =>
      filed.has(ackNum!)
        ? says('DATA_INSERTION_SUCCESS_FLAG', 'OK')
        : says('PX00030', 'There is no return of this number.'),
    '/servicesapi/auth/updateEntity': () => says(OK, 'OK'),
  };

  return {
    /** The filed returns by their acknowledgement numbers. */
    filed,
    answer({ path, body, isLoggedIn }: PortalRequest): PortalAnswer {
      if (forAnyone[path]) return forAnyone[path](body);
      if (!afterLogin[path]) return { status: 404 };
      return isLoggedIn ? afterLogin[path](body) : says('PX00401', 'Log in first.');
    },
  };
}
