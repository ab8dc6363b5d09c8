import { service } from '../../brenn-core/services';

const PLACES = ['above', 'below'];

/** What the portal has to say before a payment, in two places of two lines each; offline it says nothing. */
export const PaymentNotices = () => (
  <>
    {PLACES.map((place) => (
      <div key={place} class="payment-notice">
        <div>{service.getpaymentalert(1)}</div>
        <div>{service.getpaymentalert(2)}</div>
      </div>
    ))}
  </>
);
