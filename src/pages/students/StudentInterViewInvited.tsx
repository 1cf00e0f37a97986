/*
 * Lists invitations for the signed-in student, each as a card with the enterprise and the names of
 * its positions. A press opens the enterprise, not one of the positions.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import { Card, constants, PagedListScreen, rowsOf } from '../../common';
import type { Invitation } from '../campus/records';
import { EnterpriseLine } from './EnterpriseLine';

/** The enterprises that invite the student to an interview. */
export class StudentInterViewInvited extends PagedListScreen<Invitation> {
  override title = '面试邀请';
  override idKey = 'collectionId' as const;
  override path = '/biz/collection/staff';
  override isWhite = true;

  override requestFilters() {
    // The list has no filters of its own to merge in, so these three keys are all that this method
    // adds to a request.
    return { inviteStaff: 'Y', staffId: constants.loginUser?.staffId, qryPosition: 'Y' };
  }

  override renderRow(invitation: Invitation) {
    const { enterpriseId, positionDTOList } = invitation;
    const open = () => this.open('EnterprisePositionDetail', { enterpriseId, refresh: this.callBackFunction });
    // Two positions A and B read as "A | B"; with a single one there is no separator, and an empty
    // list gives an empty text.
    const names = rowsOf(positionDTOList).map(({ positionName }) => positionName);
    return (
      <Pressable role="link" onPress={open}>
        <Card>
          <EnterpriseLine enterprise={invitation}>
            <Text style={styles.positions}>{names.join(' | ')}</Text>
          </EnterpriseLine>
        </Card>
      </Pressable>
    );
  }
}

const styles = StyleSheet.create({ positions: { textDecorationLine: 'underline' } });
