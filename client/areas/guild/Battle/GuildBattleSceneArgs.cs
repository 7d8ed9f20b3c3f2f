using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.GuildBattle.Presenters;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Share.Responses.Battle;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

public sealed class GuildBattleTopSceneArgs() : SolvaneSceneArgsBase(SceneNames.GuildBattleTop);

/// <param name="entries">The times at which the guild fights now.</param>
public sealed class GuildBattleEntrySceneArgs(int[] entries) : PopupSceneArgsBase(SceneNames.GuildBattleEntry)
{
    public int[] Entries => entries;
}

public sealed class GuildBattlefieldReservationSceneArgs() : SolvaneSceneArgsBase(SceneNames.GuildBattleFieldReservation);

public sealed class GuildBattleReadySceneArgs() : SolvaneSceneArgsBase(SceneNames.GuildBattleReady);

public sealed class GuildBattleReadyDeckSelectSceneArgs() : SolvaneSceneArgsBase(SceneNames.GuildBattleReadyDeckSelet);

public sealed class GuildBattleDeckSelectSceneArgs() : SolvaneSceneArgsBase(SceneNames.GuildBattleDeckSelectScene);

public sealed class GuildBattleDeckContentDeckEditSceneArgs(RoleType roleType) : SceneArgsBase(SceneNames.GuildBattleDeckContentDeckEdit)
{
    public RoleType RoleType => roleType;

    public DeckTabType InitialTab { get; set; } = DeckTabType.Character;
}

public sealed class GuildBattleContentDeckSelectSceneArgs(RoleType roleType) : SolvaneSceneArgsBase(SceneNames.GuildBattleDeckContentDeckSelect)
{
    public RoleType RoleType => roleType;
}

public sealed class GuildBattleMoveFieldSceneArgs() : SolvaneSceneArgsBase(SceneNames.GuildBattleMoveField);

/// <summary>It answers whether the player stays.</summary>
public sealed class ChangedMoveFieldSceneArgs() : PopupSceneArgsBase(SceneNames.ChangedMoveFieldScene);

public sealed class GuildBattleResultSceneArgs() : SolvaneSceneArgsBase(SceneNames.GuildBattleResult)
{
    /// <summary>A past match; without one the latest battle is shown.</summary>
    public int? MatchId { get; set; }

    /// <summary>The battle of the past match.</summary>
    public int BattleNo { get; set; }

    /// <summary>The tournament ends with the battle.</summary>
    public bool IsFinalBattle { get; set; }

    /// <summary>The player has seen the rewards, and doesn't again when they come back.</summary>
    public bool ViewedRewardPopup { get; set; }
}

/// <param name="playerInfo">The player.</param>
/// <param name="commandSkill">What each of the player's skills has earned.</param>
public sealed class GuildBattlePersonalResultSceneArgs(PersonalResultPlayerPresenterArgs playerInfo, GuildBattleCommandSkillRankingResponse[] commandSkill)
    : SolvaneSceneArgsBase(SceneNames.GuildBattlePersonalResult)
{
    public PersonalResultPlayerPresenterArgs PlayerInfo => playerInfo;

    public GuildBattleCommandSkillRankingResponse[] CommandSkill => commandSkill;
}

public sealed class GuildBattleRewardListSceneArgs(GuildBattleModel model) : SolvaneSceneArgsBase(SceneNames.GuildBattleRewardList)
{
    public GuildBattleModel Model => model;
}

public sealed class GuildBattleHistorySceneArgs() : SolvaneSceneArgsBase(SceneNames.GuildBattleHistory);

/// <param name="jobPoint">All that the battle has brought.</param>
/// <param name="detail">Where the points come from.</param>
/// <param name="battleNo">Which of the tournament's battles it was.</param>
public sealed class GuildBattleRewardPopupSceneArgs(long jobPoint, GuildBattleJobPRewardResponse[] detail, int battleNo)
    : PopupSceneArgsBase(SceneNames.GuildBattleResultRewardPopup)
{
    public long JobPoint => jobPoint;

    public GuildBattleJobPRewardResponse[] Detail => detail;

    public int BattleNo => battleNo;
}

/// <param name="goisuResults">A member's feats in a battle.</param>
/// <param name="jobId">As what they have fought.</param>
public sealed class GuildBattleGoisuResultPopupSceneArgs(GoisuResultResponse[] goisuResults, int jobId) : PopupSceneArgsBase(SceneNames.GuildBattleGoisuResultPopup)
{
    public GoisuResultResponse[] GoisuResults => goisuResults;

    public int JobId => jobId;
}

/// <param name="ranking">The guild's place in the tournament.</param>
/// <param name="detail">What it brings.</param>
public sealed class GuildBattleRankingRewardPopupSceneArgs(int ranking, GuildBattleRewardResponse[] detail)
    : PopupSceneArgsBase(SceneNames.GuildBattleResultRankingRewardPopup)
{
    public int Ranking => ranking;

    public GuildBattleRewardResponse[] Detail => detail;
}

/// <param name="stampInfo">The stamp that the player gets now.</param>
public sealed class GuildBattleLoginStampSceneArgs(GuildBattleStampResultResponse stampInfo) : PopupSceneArgsBase(SceneNames.GuildBattleLoginStamp)
{
    public GuildBattleStampResultResponse StampInfo => stampInfo;
}

/// <param name="stampInfo">The card as it is.</param>
public sealed class RecentlyGuildBattleLoginStampSceneArgs(GuildBattleLoginStampResponse stampInfo) : PopupSceneArgsBase(SceneNames.RecentlyGuildBattleLoginStamp)
{
    public GuildBattleLoginStampResponse StampInfo => stampInfo;
}
