interface LocationPermission {
  granted: boolean;
  canAskAgain: boolean;
  /** The user allows only an approximate position, accurate to a few kilometres. */
  isApproximate?: boolean;
}

export interface Position {
  lat: number;
  lng: number;
}

/** The functions reject with errors that have a `code`, such as "E_LOCATION_TIMEOUT". */
export interface DeviceLocation {
  permission(): Promise<LocationPermission>;
  askPermission(): Promise<LocationPermission>;
  isOn(): Promise<boolean>;
  /** Asks the user to turn on network-based location if it is off; rejects if they decline. */
  turnOn(): Promise<void>;
  lastKnown(maxAgeMs?: number): Promise<Position | null>;
  current(accuracy: 'balanced' | 'high'): Promise<Position>;
}
