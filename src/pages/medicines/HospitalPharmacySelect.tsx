/*
 * Offers a form two linked choices, a campus and then one of its pharmacies, and shows the
 * pharmacy's address as a fixed text. The form owns the values and the option lists; this
 * component asks it to load, drop and change them. Picking a campus empties the pharmacy, and the
 * changed `hospitalId` then makes the second effect load the pharmacies that belong to it.
 */
import { useEffect } from 'react';
import { isSame, RecordField, TextField, type RecordFormScreen } from '../../common';
import type { HlHospitalDTO, HlPharmacyDTO } from '../hospital/records';

/** What a form keeps of a campus and one of its pharmacies. */
export interface PharmacyChoice {
  hospitalId: number | '';
  hospitalName: string;
  pharmacyId: number | '';
  pharmacyName: string;
  pharmacyAddr: string;
}

export interface PharmacyOptions {
  hospitals: HlHospitalDTO;
  pharmacies: HlPharmacyDTO;
}

/**
 * Spread into each change of campus, so that no pharmacy of the former campus stays in the form.
 */
const noPharmacy = { pharmacyId: '', pharmacyName: '', pharmacyAddr: '' } as const;
export const noPlace = { hospitalId: '', hospitalName: '', ...noPharmacy } as const;

interface Props {
  form: Pick<
    RecordFormScreen<PharmacyChoice, unknown, PharmacyOptions>,
    'state' | 'options' | 'named' | 'changeFields' | 'dropOptions' | 'loadOptions'
  >;
}

/** The campus of a document, and the pharmacy there. */
export function HospitalPharmacySelect({ form }: Props) {
  const { hospitalId, pharmacyAddr } = form.state.fields;
  useEffect(() => form.loadOptions('hospitals', '/biz/hl/hospital/list'), [form]);
  useEffect(() => {
    // An empty id sends no request, since there is no campus to ask about yet.
    if (hospitalId) form.loadOptions('pharmacies', '/biz/hl/pharmacy/list', { hospitalId });
  }, [form, hospitalId]);

  const takeCampus = (campus: HlHospitalDTO) => {
    // Picking the current campus again keeps the pharmacy that was already chosen under it.
    if (isSame(campus.hospitalId, hospitalId)) return;
    form.changeFields({ hospitalId: campus.hospitalId, hospitalName: campus.hospitalName, ...noPharmacy });
    // Without this the old campus's pharmacies could still be picked while the new ones load.
    form.dropOptions('pharmacies');
  };
  const takePharmacy = ({ pharmacyId, pharmacyName, pharmacyAddr: lies }: HlPharmacyDTO) =>
    form.changeFields({ pharmacyId, pharmacyName, pharmacyAddr: lies });
  const campuses = form.named('hospitals', '/biz/hl/hospital/getHospitalByName', 'hospitalName', takeCampus);
  const pharmacies = form.named('pharmacies', '/biz/hl/pharmacy/getPharmacyByName', 'pharmacyName', takePharmacy, {
    filters: { hospitalId },
    under: ['hospitals'],
  });
  return (
    <>
      <RecordField
        label="院区名称"
        required
        kind="Hospital"
        placeholder="请选择院区"
        noRows="请先添加院区"
        {...campuses}
      />
      <RecordField
        label="药房名称"
        required
        kind="Pharmacy"
        placeholder={campuses.value ? '请选择药房' : '请选择院区'}
        {...pharmacies}
        {...(hospitalId ? { noRows: '请先添加药房' } : { noRows: '请先选择院区', rows: [] })}
      />
      <TextField label="药房位置" required fixed placeholder="请选择药房" value={pharmacyAddr} />
    </>
  );
}
