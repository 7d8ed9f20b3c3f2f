using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Tutorial;

namespace Solvane.Server;

/// <summary>How far players are in the lessons.</summary>
internal sealed class TutorialRecords(Hooks hooks) : IFills<InitialUserDataResponse>
{
    /// <summary>The scripted beginning is over. Its player parts stay out: clients would apply them to a player they don't have yet.</summary>
    public static UserTutorialResponse Ended() => new()
    {
        MainTutorialStatus = MainTutorialStatus.End,
        OpenFunctionStatus = TutorialOpenFunctionStatus.All,
        GatherTutorialStatus = GatherTutorialStatus.End,
        AccessoryTutorialStatus = AccessoryTutorialStatus.End,
        GuildTutorialStatus = GuildTutorialStatus.End,
        ColosseumTutorialStatus = ColosseumTutorialStatus.End,
        AccessoryDissolutionTutorialStatus = AccessoryDissolutionTutorialStatus.End,
        QuestJoiningTutorialStatus = QuestJoiningTutorialStatus.End,
        MultiPlayTutorialStatus = MultiPlayTutorialStatus.End,
        ReviewTutorialStatus = ReviewTutorialStatus.End,
        GuildBattleTutorialStatus = GuildBattleTutorialStatus.End,
        TicketQuestTutorialStatus = TicketQuestTutorialStatus.End,
    };

    /// <summary>Areas fill in the lessons that they keep.</summary>
    public UserTutorialResponse Of(Player player) => hooks.Fill(player, Ended());

    public void Fill(Player player, InitialUserDataResponse record) => record.UserTutorialResponse = Of(player);
}
