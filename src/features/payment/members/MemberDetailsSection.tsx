/*
 * Lists the members of an order on the payment page, between the order's prescription and its
 * notes. Each member becomes a card that opens the item sheet. The state behind that sheet belongs
 * to the parent, and this section just hands the setters and the ref on to the cards. The
 * prescription and the notes wait until loading has ended.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import type { ComponentProps } from 'react'
import { EventNames } from '@/analytics/eventNames'
import type { OrderDetail } from '@/core/api/estimationRecords'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { Card } from '@/features/payment/Card'
import { EditLink } from '@/features/payment/EditLink'
import { memberKey } from '@/features/payment/members/memberKey'
import { MemberSummaryCard } from '@/features/payment/members/MemberSummaryCard'
import { SpecialInstructionsSection } from '@/features/payment/members/SpecialInstructionsSection'
import { UploadPrescription } from '@/features/payment/members/UploadPrescription'
import { shimmerStyle } from '@/features/payment/orderSummaryStyles'
import { Section } from '@/features/payment/Section'

/**
 * Picked from the card's own props, so that the types stay in step. The setter for the open flag
 * is declared apart because the card knows it as `setShow`.
 */
type MemberDetailsSectionProps = Pick<
  ComponentProps<typeof MemberSummaryCard>,
  'setBottomSheetSelectedMember' | 'testsDetailsBottomSheetRef' | 'isRequestCanBeScheduled'
> & {
  members?: OrderDetail[]
  isLoading?: boolean
  setShowTestsDetails: (isShown: boolean) => void
}

/** The members of the order, with their tests and checkups. */
export function MemberDetailsSection(props: MemberDetailsSectionProps) {
  // `forEach` is what remains after the named props, and it is spread on every card. A prop added
  // to the type reaches the cards too, unless it is taken out here.
  const { members = [], isLoading, setShowTestsDetails, ...forEach } = props
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  // If the remote config lacks any part of this path, the notes stay hidden.
  const hasInstructions =
    useRemoteConfig().remoteConfig.ORDER_SUMMARY_PAGE_CONFIG?.specialInstructions?.enable
  // The order's own prescription and notes come with its first member.
  const { prescriptionFile, textPrescription } = members[0]?.tests ?? {}
  // This edit link passes no member, so it leads to the page for all of them, while the link in
  // the sheet names one. `pop: false` tells React Navigation not to go back to a member page that
  // is already in the stack.
  return (
    <Section
      title="Order Summary"
      isLoading={isLoading}
      screenName={RouteNames.NEW_PAYMENT_SUMMARY}
      action={
        <EditLink
          subject="members"
          event={EventNames.editMemberCtaClicked}
          onPress={() => navigation.navigate(RouteNames.MEMBER_DETAILS, undefined, { pop: false })}
        />
      }
    >
      {!isLoading && prescriptionFile?.fileName && (
        <UploadPrescription
          isPaymentPage
          deleteEnabled={false}
          prescriptionFileName={prescriptionFile.fileName}
        />
      )}
      <Card isLoading={isLoading} shimmerStyle={shimmerStyle(120)}>
        {members.map((member, index) => (
          <MemberSummaryCard
            key={memberKey(member)}
            member={member}
            index={index}
            setShow={setShowTestsDetails}
            {...forEach}
          />
        ))}
      </Card>
      {!isLoading && hasInstructions && (
        <SpecialInstructionsSection specialInstructionText={textPrescription} />
      )}
    </Section>
  )
}
