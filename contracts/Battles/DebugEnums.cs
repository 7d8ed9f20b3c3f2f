/*
 * Tells a MemberSelection whether its Side, its MemberIds or neither applies.
 */
namespace Solvane.Share.HubRequests.Battle.Debug;

public enum MemberSelectionType
{
    All = 1,
    Side = 2,
    Members = 3,
}
