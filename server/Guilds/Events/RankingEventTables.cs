using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Server;

internal sealed class RankingEventTables : ITables
{
    public RankingEventRuleRow RankingEventRule { get; set; } = new();

    public GuildBattleEventClassResponse[] RankingEventClass { get; set; } = [];

    public RankingEventRewardRow[] RankingEventReward { get; set; } = [];
}

internal sealed class RankingEventRuleRow
{
    public string Name { get; set; } = "";

    /// <summary>For a won battle.</summary>
    public int WinPoint { get; set; }

    /// <summary>What a resident guild of the lowest rank earns in a battle, on average. Each rank above adds as much.</summary>
    public int ResidentGp { get; set; }

    public QuorinAssetSourceResponse EntryHeader { get; set; } = null!;

    public QuorinAssetSourceResponse OpenHeader { get; set; } = null!;

    public QuorinAssetSourceResponse CloseHeader { get; set; } = null!;
}

internal sealed class RankingEventRewardRow : GuildBattleEventRewardDetailResponse
{
    /// <summary>For a place at the end; otherwise for the number of tournaments fought.</summary>
    public bool IsForPlace { get; set; }
}
