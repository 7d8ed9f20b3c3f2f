using Solvane.Shared.Enums;

namespace Solvane.Quorin.Areas.Colosseum.Scenes;

public sealed class ColosseumTopSceneArgs() : SolvaneSceneArgsBase(SceneNames.ColosseumTop);

public sealed class ColosseumBattleTopSceneArgs() : SolvaneSceneArgsBase(SceneNames.ColosseumLeagueBattle);

public sealed class ColosseumRewardSceneArgs() : SolvaneSceneArgsBase(SceneNames.ColosseumReward);

public sealed class ColosseumBattleHistorySceneArgs() : SolvaneSceneArgsBase(SceneNames.ColosseumBattleHistory);

public sealed class ColosseumRankingBattleRankingSceneArgs() : SolvaneSceneArgsBase(SceneNames.ColosseumRankingBattleGroupRanking);

public sealed class ColosseumHelpSceneArgs() : SolvaneSceneArgsBase(SceneNames.ColosseumHelp);

public sealed class ColosseumDeckEditSceneArgs() : SolvaneSceneArgsBase(SceneNames.ColosseumDeckEdit);

public sealed class ColosseumTotalPowerCapSelectSceneArgs() : SolvaneSceneArgsBase(SceneNames.ColosseumTotalPowerCapSelect);

public sealed class ColosseumFriendBattleCodeInputSceneArgs() : PopupSceneArgsBase(SceneNames.ColosseumFriendBattleCodeInput);

/// <summary>It answers whether the player has bought a battle.</summary>
public sealed class ColosseumBattleRemainNumShopBuyPopupSceneArgs() : PopupSceneArgsBase(SceneNames.ColosseumBattleRemainNumShopBuyPopup);

/// <param name="battleFieldType">The battle that the way leads on to.</param>
/// <param name="isBattleCodeInput">In a friend battle, the player is to type a code.</param>
/// <param name="battleCode">In a friend battle, the code of an invitation.</param>
public sealed class ColosseumDeckSelectSceneArgs(ColosseumPlayerBattleFieldType battleFieldType, bool isBattleCodeInput = false, string? battleCode = null)
    : SolvaneSceneArgsBase(SceneNames.ColosseumDeckSelect)
{
    public ColosseumPlayerBattleFieldType BattleFieldType => battleFieldType;

    public bool IsBattleCodeInput => isBattleCodeInput;

    public string? BattleCode => battleCode;
}

public sealed class ColosseumBattleResultSceneArgs(ColosseumPlayerBattleFieldType battleFieldType) : SolvaneSceneArgsBase(SceneNames.ColosseumBattleResult)
{
    public ColosseumPlayerBattleFieldType BattleFieldType => battleFieldType;
}
