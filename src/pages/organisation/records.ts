/** An organisation, the grouping above tenants. */
export interface OrgDTO {
  orgId: number;
  orgName: string;
  orgAbbreviation: string;
  orgSort: number;
}

/** A worker of the tenant, apart from the login accounts. */
export interface PortalStaffDTO {
  staffId: number;
  staffName: string;
  staffSex: 'M' | 'L';
  staffTel: string;
  /** The points balance, written by the points mall. */
  pointTotalValue?: number;
  /** "Y" when the member belongs to the shift that the list was asked for. */
  selected?: string;
}
