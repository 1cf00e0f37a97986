import type { ReactNode } from 'react';
import { Card, labelOf, Line, pictureUrl, RowButton, twoDecimals, type Screen } from '../../common';
import { sexes } from '../organisation/records';
import { BoldText } from './BoldText';
import type { StudentFacts } from './records';

interface Props {
  student: StudentFacts;
  /** The screen around, which opens the résumé. */
  list: Pick<Screen, 'open'>;
  /** Stands at the upper right. */
  star?: ReactNode;
  /** Where it isn't the plain word. */
  sex?: string;
  hidesPhone?: boolean;
  /** The position that the student applies for. */
  position?: string;
  /** What the student says to an invitation. */
  attitude?: string;
  /** What stands before 详情. */
  buttons: ReactNode;
}

function ResumeButton({ student: { staffId, electronicPhotos }, list }: Pick<Props, 'student' | 'list'>) {
  const photo = electronicPhotos && { userPhotoUrl: pictureUrl(electronicPhotos) };
  const open = () => list.open('StudentMyInterViewPreview', { staffId, ...photo });
  return <RowButton text="详情" look="detail" icon={require('../../assets/icon/iconfont/detail.png')} onPress={open} />;
}

/** A student as enterprises see one in their lists. */
export const StudentCard = ({
  student,
  list,
  star,
  sex = labelOf(sexes, student.staffSex),
  hidesPhone,
  position,
  attitude,
  buttons,
}: Props) => (
  <Card
    buttons={
      <>
        {buttons}
        <ResumeButton student={student} list={list} />
      </>
    }
  >
    {position !== undefined && <Line label="申请岗位" value={position} />}
    <Line label="姓名" value={student.staffName} badge={star} />
    <Line label="性别" value={sex} />
    {!hidesPhone && <Line label="联系电话" value={student.staffTel} />}
    <Line label="专业" value={student.professionalName} />
    <Line
      label="综合绩点"
      value={student.comprehensivePoint ? twoDecimals(student.comprehensivePoint / 100) : null}
      empty="信息尚未完善"
    />
    <BoldText heading="个人荣誉" text={student.personalHonor} />
    <BoldText heading="学院评价" text={student.collegeEvaluation} />
    {attitude && <Line label="学生态度" value={attitude} />}
  </Card>
);
