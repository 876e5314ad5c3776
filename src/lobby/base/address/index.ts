export * from './AddressForm';
export * from './address';
