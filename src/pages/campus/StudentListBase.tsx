/*
 * Draws the star and the invitation button of a student's row and turns a press on either into a
 * request that flips one flag. Both presses go through switchFlag, which builds the body, asks
 * first where a question is set, and hands the rest to switchRow. The message shown afterwards
 * follows the flag in the server's answer, not the value that was asked for.
 */
import { confirm, constants, IconButton, RowButton } from '../../common';
import type { CollectionStaffDTO, StudentFacts } from './records';
import { SwitchListBase } from './SwitchListBase';

type Flag = 'collectionStaff' | 'inviteStaff';

type Row = StudentFacts & Partial<Record<Flag, 'Y' | 'N' | null>>;

/** What an enterprise is told once it has switched a flag on or off. */
const told: Record<Flag, [on: string, off: string]> = {
  collectionStaff: ['加入收藏成功', '取消收藏成功'],
  inviteStaff: ['邀请面试完成', '取消邀请成功'],
};

/** Students whom the user's enterprise can bookmark and invite. */
export abstract class StudentListBase<Student extends Row, Filters extends object> extends SwitchListBase<
  Student,
  Filters
> {
  override idKey = 'staffId' as const;
  /** Asked before a flag is switched. */
  questions: Partial<Record<Flag, string>> = {};

  /** Tells the server which link is changed. */
  linkOf(_student: Student, _flag: Flag): object {
    return { enterpriseId: constants.loginUser?.enterpriseId };
  }

  private switchFlag(student: Student, flag: Flag) {
    // "Y" is sent as "N"; "N", null and a missing flag are all sent as "Y". The flag stands last,
    // so that nothing from linkOf can replace it.
    const body = {
      staffId: student.staffId,
      ...this.linkOf(student, flag),
      [flag]: student[flag] === 'Y' ? 'N' : 'Y',
    };
    const send = () =>
      this.switchRow<CollectionStaffDTO>(student, '/biz/collection/staff/add', body, (link) => {
        const [on, off] = told[flag];
        return link[flag] === 'Y' ? on : off;
      });
    const question = this.questions[flag];
    // A flag without a question, or with an empty one, is switched at once.
    if (question) confirm(question, send);
    else send();
  }

  star(student: Student) {
    const icon = student.collectionStaff === 'Y' ? fullStar : emptyStar;
    return <IconButton name="收藏" icon={icon} onPress={() => this.switchFlag(student, 'collectionStaff')} />;
  }

  inviteButton(student: Student) {
    const isInvited = student.inviteStaff === 'Y';
    return (
      <RowButton
        text={isInvited ? '取消邀请' : '邀请面试'}
        look={isInvited ? 'delete' : 'edit'}
        icon={isInvited ? uninviteIcon : inviteIcon}
        onPress={() => this.switchFlag(student, 'inviteStaff')}
      />
    );
  }
}

/**
 * These can stand below the class because its methods read them only when called, after the module
 * has run.
 */
const fullStar = require('../../assets/icon/iconfont/star_full.png');
const emptyStar = require('../../assets/icon/iconfont/star.png');
const inviteIcon = require('../../assets/icon/iconfont/invite.png');
const uninviteIcon = require('../../assets/icon/iconfont/uninvite.png');
