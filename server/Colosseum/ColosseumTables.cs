using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Colosseum;

namespace Solvane.Server;

internal sealed class ColosseumTables : ITables
{
    public ColosseumRuleRow ColosseumRule { get; set; } = new();

    public ColosseumRankUpRewardMasterResponse[] ColosseumRankUpReward { get; set; } = [];

    public ColosseumRankRewardMasterResponse[] ColosseumRankReward { get; set; } = [];

    public ColosseumRankingRewardMasterResponse[] ColosseumRankingReward { get; set; } = [];

    public ColosseumBattleRewardMasterResponse[] ColosseumBattleReward { get; set; } = [];

    public ColosseumBoxRow[] ColosseumBox { get; set; } = [];

    public ColosseumLoseRewardMasterResponse[] ColosseumLoseReward { get; set; } = [];

    public ColosseumWinningRewardMasterResponse ColosseumWinningReward { get; set; } = new();

    public ColosseumDailyBattleRewardMasterResponse[] ColosseumDailyReward { get; set; } = [];

    public ColosseumRankingBattleRemainBattleNumShopInfoReponse[] ColosseumBattlePrice { get; set; } = [];

    public ColosseumRankingBattleMatchingScheduleTimeReponse[] ColosseumSchedule { get; set; } = [];

    public ColosseumSpecialEffectResponse[] ColosseumSpecialEffect { get; set; } = [];

    public ColosseumEnemyRow[] ColosseumEnemy { get; set; } = [];
}

internal sealed class ColosseumRuleRow
{
    /// <summary>The wins in preliminary battles that open the league.</summary>
    public int TutorialWins { get; set; }

    /// <summary>How strong the opponent of a preliminary battle is at most, in hundredths of the player's power.</summary>
    public int TutorialPowerPercent { get; set; }

    public int InitialPoints { get; set; }

    public int WinPoints { get; set; }

    public int LossPoints { get; set; }

    /// <summary>Until so many wins, league battles cost nothing.</summary>
    public int FreeWins { get; set; }

    public int DailyBattles { get; set; }

    /// <summary>The league battles in a season that its rewards ask for.</summary>
    public int SeasonBattles { get; set; }

    public QuorinAssetSourceResponse DailyBanner { get; set; } = new();
}

internal sealed class ColosseumBoxRow
{
    public ColosseumBattleRewardBoxType BoxType { get; set; }

    public string Name { get; set; } = "";

    /// <summary>Its share among the boxes that wins bring.</summary>
    public int Weight { get; set; }

    public QuorinAssetSourceResponse ClosedIcon { get; set; } = new();

    public QuorinAssetSourceResponse OpenIcon { get; set; } = new();
}

/// <summary>One of the enemies who guard a rank.</summary>
internal sealed class ColosseumEnemyRow
{
    public int Rank { get; set; }

    public int Position { get; set; }

    public int EnemyId { get; set; }

    public int Level { get; set; }
}
