interface LocationPermission {
  granted: boolean;
  canAskAgain: boolean;
  /** The phone tells no more than the area, some kilometres wide. */
  onlyArea?: boolean;
}

export interface Position {
  lat: number;
  lng: number;
}

/** Failures carry a `code` text such as "E_LOCATION_TIMEOUT". */
export interface DeviceLocation {
  permission(): Promise<LocationPermission>;
  askPermission(): Promise<LocationPermission>;
  servicesOn(): Promise<boolean>;
  /** Has the system ask for network-based location where that is off; rejects when the user declines. */
  turnOn(): Promise<void>;
  lastKnown(maxAgeMs?: number): Promise<Position | null>;
  current(accuracy: 'balanced' | 'high'): Promise<Position>;
}
