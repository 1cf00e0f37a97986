/*
 * Loads the members of one department with their scores in one course, lets each score be typed
 * over, and saves them together. `fieldsOf` keeps a copy of what was loaded before anything can be
 * edited. Saving sends that copy and the edited scores as two lists of the same shape, both made
 * by `entriesOf`. The save button stands in the header instead of below the fields.
 */
import { StyleSheet, Text, View } from 'react-native';
import {
  CommonStyles,
  EmptyRowViewComponent,
  IconButton,
  Input,
  isNumber,
  Line,
  RecordFormScreen,
  type ApiResponse,
  type Check,
  type Routes,
} from '../../common';
import type { ScoreDTO } from './records';

interface ClassScores {
  scores: ScoreDTO[];
}

/**
 * Null and empty text both count as no score.
 */
const hasScore = ({ score }: ScoreDTO) => !!score;

/** Enters the scores of a whole department in one course. */
export class ScoreMgrAdd extends RecordFormScreen<ClassScores, Routes['ScoreMgrAdd']> {
  override title = '录成绩';
  /**
   * The record edited here is a whole department, so its key is the department's id from the route
   * and not the id of a score.
   */
  override idKey = 'selDepartmentId' as const;
  override path = '/biz/score';

  /** What the server held when the form opened. */
  private before: object[] = [];

  override initialRecord(): ClassScores {
    return { scores: [] };
  }

  override getPath() {
    return `${this.path}/get_same_department_staff_score`;
  }

  /**
   * Asks for everybody in one page of 1500, as the form has no means to load a second one. The
   * route's `selDepartmentId` goes out as `departmentId`.
   */
  override getBody() {
    const { courseId, selDepartmentId: departmentId } = this.params;
    return { currentPage: 1, pageSize: 1500, departmentId, courseId };
  }

  /** Null is an empty department. */
  override loadRecordCallBack(reply: ApiResponse<object>) {
    super.loadRecordCallBack({ ...reply, data: reply.data ?? [] });
  }

  /**
   * `entriesOf` builds new objects, so later typing cannot reach into `before`. Both lists start
   * from the same members in the same order.
   */
  override fieldsOf(members: object) {
    const scores = members as ScoreDTO[];
    this.before = this.entriesOf(scores);
    return { scores };
  }

  /**
   * The course comes from the route, so it is set even for a member without a score. Typed text
   * becomes a number, "85" to 85, and a blank one becomes null.
   */
  private entriesOf(scores: ScoreDTO[]) {
    return scores.map((member) => ({
      courseId: this.params.courseId,
      userId: member.userId,
      scoreId: member.scoreId,
      score: hasScore(member) ? Number(member.score) : null,
    }));
  }

  /**
   * Makes one check for each member, with the name in the message to show whose score is meant. A
   * blank score passes, because it is saved as null. Text such as "abc" has to be stopped here, as
   * `entriesOf` would turn it into NaN.
   */
  override checks({ scores }: ClassScores): Check[] {
    return scores.map((member) => [
      hasScore(member) && !isNumber(member.score),
      `${member.staffName ?? ''}成绩不是数字`,
    ]);
  }

  override savePath() {
    return `${this.path}/save_same_department_staff_score`;
  }

  override saveBody({ scores }: ClassScores) {
    // Each entry names whose it is; the department isn't told.
    return {
      selDepartmentId: undefined,
      newStaffScoreList: this.entriesOf(scores),
      oldStaffScoreList: this.before,
    };
  }

  /**
   * Finds the member by identity, so it must be the very object from the current fields. That
   * object is replaced by a copy instead of being changed, and the other rows keep theirs.
   */
  private changeScore(member: ScoreDTO, score: string) {
    const { scores } = this.state.fields;
    this.changeFields({ scores: scores.map((other) => (other === member ? { ...member, score } : other)) });
  }

  override renderRightItem() {
    const icon = require('../../assets/icon/iconfont/save.png');
    return <IconButton name="保存" icon={icon} isBusy={this.isSaving} onPress={this.saveRecord} />;
  }

  /**
   * Takes away the inherited buttons, since `renderRightItem` already offers saving.
   */
  override renderButtons() {
    return null;
  }

  private scoreInput(member: ScoreDTO) {
    return (
      <>
        <Text>成绩：</Text>
        <Input
          style={[CommonStyles.inputTextStyleTextStyleNoWidth, styles.input]}
          placeholder="请输入成绩"
          inputMode="numeric"
          value={String(member.score ?? '')}
          onChangeText={(score) => this.changeScore(member, score)}
        />
      </>
    );
  }

  /**
   * Rows are keyed by `jobUserId` and not by `scoreId`, which is null for everyone without a score
   * and would not tell them apart.
   */
  override renderFields() {
    const { scores } = this.state.fields;
    return (
      <>
        <View style={CommonStyles.bodyViewStyle}>
          <Line label="课程名称" value={this.params.courseName} />
        </View>
        {scores.map((member) => (
          <View key={member.jobUserId} style={styles.member}>
            <Line label="学员名称" value={member.staffName} badge={this.scoreInput(member)} />
          </View>
        ))}
        {!scores.length && <EmptyRowViewComponent title="部门没有人啊" />}
      </>
    );
  }
}

const styles = StyleSheet.create({
  member: { paddingHorizontal: 10, paddingBottom: 8 },
  input: { width: 110 },
});
