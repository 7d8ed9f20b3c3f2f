/*
 * Finds the step that follows the current one in a tutorial. The guild battle and ticket quest
 * tutorials know only the way from None to End; the others use the search by number in
 * TutorialSteps, with two exceptions for the main tutorial. Asking for the step after End throws
 * NotSupportedException, so a caller has to check for End first.
 */
namespace Solvane.Share.Enums;

/// <summary>The next step of the main tutorial. The first draw and the mission step are no longer part of the way.</summary>
public static class MainTutorialStatusExtensions
{
    /// <summary>
    /// The two named cases jump over InitialGacha (20) and Mission (170). A player who already
    /// stands on one of these still moves on by number: 20 leads to 30, and 170 to 999.
    /// </summary>
    public static MainTutorialStatus Next(this MainTutorialStatus status) => status switch
    {
        MainTutorialStatus.AssetDownload1AndRoleSelection => MainTutorialStatus.AssetDownload2,
        MainTutorialStatus.JobGrow => MainTutorialStatus.End,
        _ => TutorialSteps.Next(status, "チュートリアル終了のたNext無し"),
    };
}

public static class AccessoryTutorialStatusExtensions
{
    public static AccessoryTutorialStatus Next(this AccessoryTutorialStatus status) => TutorialSteps.Next(status, "チュートリアル終了のたNext無し");
}

public static class AccessoryDissolutionTutorialStatusExtensions
{
    public static AccessoryDissolutionTutorialStatus Next(this AccessoryDissolutionTutorialStatus status) =>
        TutorialSteps.Next(status, "チュートリアル終了のたNext無し");
}

public static class ColosseumTutorialStatusExtensions
{
    public static ColosseumTutorialStatus Next(this ColosseumTutorialStatus status) => TutorialSteps.Next(status, "チュートリアル終了のたNext無し");
}

public static class GuildTutorialStatusExtensions
{
    /// <summary>
    /// Goes from 0 to 10, 20 and then 99.
    /// </summary>
    public static GuildTutorialStatus Next(this GuildTutorialStatus status) => TutorialSteps.Next(status);
}

public static class MultiPlayTutorialStatusExtensions
{
    public static MultiPlayTutorialStatus Next(this MultiPlayTutorialStatus status) => TutorialSteps.Next(status);
}

public static class QuestJoiningTutorialStatusExtensions
{
    public static QuestJoiningTutorialStatus Next(this QuestJoiningTutorialStatus status) => TutorialSteps.Next(status);
}

public static class ReviewTutorialStatusExtensions
{
    public static ReviewTutorialStatus Next(this ReviewTutorialStatus status) => TutorialSteps.Next(status);
}

public static class GuildBattleTutorialStatusExtensions
{
    /// <summary>
    /// Throws for any value but None, even an undefined one, which the search by number would move
    /// on.
    /// </summary>
    public static GuildBattleTutorialStatus Next(this GuildBattleTutorialStatus status) =>
        status == GuildBattleTutorialStatus.None ? GuildBattleTutorialStatus.End : throw TutorialSteps.NoNext();
}

public static class TicketQuestTutorialStatusExtensions
{
    public static TicketQuestTutorialStatus Next(this TicketQuestTutorialStatus status) =>
        status == TicketQuestTutorialStatus.None ? TicketQuestTutorialStatus.End : throw TutorialSteps.NoNext();
}

/// <summary>
/// An enum used here needs End as its highest member: End is known by name, and above it Min would
/// find no values and throw InvalidOperationException. An undefined number still moves on, as guild
/// step 15 would to 20.
/// </summary>
internal static class TutorialSteps
{
    private const string EndMessage = "チュートリアル終了のためNext無し";

    /// <summary>
    /// Returns the exception instead of throwing it, so that callers can write throw within an
    /// expression.
    /// </summary>
    public static NotSupportedException NoNext(string message = EndMessage) => new(message);

    /// <summary>The lowest step above this one.</summary>
    public static T Next<T>(T status, string endMessage = EndMessage)
        where T : struct, Enum =>
        status.ToString() == "End"
            ? throw NoNext(endMessage)
            : Enum.GetValues<T>().Where(step => Comparer<T>.Default.Compare(step, status) > 0).Min();
}
