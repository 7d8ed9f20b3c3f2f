using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Tutorial;

namespace Solvane.Server;

/// <summary>How far a player is in the lessons that no other area keeps. They are over for whoever was never sent to them.</summary>
internal sealed class TutorialState
{
    public MainTutorialStatus Main { get; set; } = MainTutorialStatus.End;

    public GatherTutorialStatus Gather { get; set; } = GatherTutorialStatus.End;

    public QuestJoiningTutorialStatus Joining { get; set; } = QuestJoiningTutorialStatus.End;

    public MultiPlayTutorialStatus MultiPlay { get; set; } = MultiPlayTutorialStatus.End;

    public ReviewTutorialStatus Review { get; set; } = ReviewTutorialStatus.End;
}

/// <summary>How far players are in the lessons.</summary>
internal sealed class TutorialRecords(Hooks hooks) : IFills<InitialUserDataResponse>
{
    /// <summary>Areas fill in the lessons that they keep. The player parts stay out: clients would apply them to a player they don't have yet.</summary>
    public UserTutorialResponse Of(Player player)
    {
        var state = player.Section<TutorialState>();
        return hooks.Fill(player, new UserTutorialResponse
        {
            MainTutorialStatus = state.Main,
            OpenFunctionStatus = state.Main == MainTutorialStatus.End ? TutorialOpenFunctionStatus.All : TutorialOpenFunctionStatus.None,
            GatherTutorialStatus = state.Gather,
            ColosseumTutorialStatus = ColosseumTutorialStatus.End,
            QuestJoiningTutorialStatus = state.Joining,
            MultiPlayTutorialStatus = state.MultiPlay,
            ReviewTutorialStatus = state.Review,
            TicketQuestTutorialStatus = TicketQuestTutorialStatus.End,
            RoleType = player.Role,
            GachaCharacterId = player.Summons.FirstCharacterId,
        });
    }

    public void Fill(Player player, InitialUserDataResponse record) => record.UserTutorialResponse = Of(player);
}
