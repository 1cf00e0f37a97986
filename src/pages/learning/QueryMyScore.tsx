/*
 * Lists the scores of the user who is logged in, with the filters of the course level list. A tap
 * on a card tints it, which serves reading only and sends nothing.
 */
import { Pressable } from 'react-native';
import { Card, constants, Line } from '../../common';
import { CourseLevelListBase } from './CourseLevelListBase';
import type { ScoreDTO } from './records';

export class QueryMyScore extends CourseLevelListBase<ScoreDTO> {
  override title = '我的成绩';
  override idKey = 'scoreId' as const;
  override path = '/biz/score';

  /**
   * A plain field outside the state, so `mark` has to call `forceUpdate` for the tint to show. It
   * holds one course, and each tap replaces the one before.
   */
  private markedCourse?: number;

  override requestFilters() {
    return { ...this.state.filters, userId: constants.loginUser?.userId };
  }

  private mark(courseId: number) {
    this.markedCourse = courseId;
    this.forceUpdate();
  }

  override renderRow({ courseId, courseName, courseLevelName, score }: ScoreDTO) {
    return (
      <Pressable onPress={() => this.mark(courseId)}>
        <Card tint={courseId === this.markedCourse ? 'rgba(203, 65, 57, 0.15)' : undefined}>
          <Line label="课程名称" value={courseName} />
          <Line label="所属职级" value={courseLevelName} />
          <Line label="成绩" value={score} empty="" />
        </Card>
      </Pressable>
    );
  }
}
