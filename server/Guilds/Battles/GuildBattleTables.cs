using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Server;

internal sealed class GuildBattleTables : ITables
{
    public GuildBattleRuleRow GuildBattleRule { get; set; } = new();

    public GuildBattleRewardRow[] GuildBattleReward { get; set; } = [];

    /// <summary>A card has a stamp for each row.</summary>
    public GuildBattleStampRow[] GuildBattleStamp { get; set; } = [];

    public void Complete(GameTables tables)
    {
        var rule = tables.Of<CalendarTables>().Calendar.Single(static rule => rule.Kind == GuildTables.BattleKind);
        if (rule.Lasts != Tournament.Duration || rule.Every < Tournament.Duration + Tournament.DrawnBefore)
        {
            throw new FormatException($"Calendar.tsv: a {rule.Kind} lasts {Tournament.Duration}, and the next one is drawn {Tournament.DrawnBefore} before it begins.");
        }
    }
}

internal sealed class GuildBattleRuleRow
{
    /// <summary>Further battles of a week count neither for it nor for the guild's rank.</summary>
    public int WeeklyBattles { get; set; }

    /// <summary>The points that a member earns for each point of their power, where no field has decided.</summary>
    public double GpPerPower { get; set; }

    /// <summary>
    /// Against residents, people's guilds fight with at least so much of their opponents' mean power. It is well above 100 because new
    /// players have fewer skills.
    /// </summary>
    public int SyncPercent { get; set; }

    /// <summary>What a companion on a free place has of the members' mean power.</summary>
    public int CompanionPercent { get; set; }

    /// <summary>Where nobody comes against residents, so much of the points that a lifted power promises is earned. So it pays to come.</summary>
    public int AbsentPercent { get; set; }

    public int EntryJobPoint { get; set; }

    public int WinJobPoint { get; set; }

    public int KillJobPoint { get; set; }

    /// <summary>However many somebody strikes down.</summary>
    public int MostKillJobPoint { get; set; }

    /// <summary>A won battle's points for the guild's union.</summary>
    public int UnionPoint { get; set; }
}

internal enum GuildBattleRewardKind
{
    /// <summary>For all members of a guild that has won.</summary>
    Guild,

    /// <summary>For those who have come.</summary>
    Entry,

    /// <summary>For those who have come and won.</summary>
    Win,

    /// <summary>For the members of the winner's allies.</summary>
    Union,

    /// <summary>For those who have come, by the number of fields that their guild has won.</summary>
    FieldWin,

    /// <summary>The same, by the field on which they stood if that was won.</summary>
    FieldType,

    /// <summary>For all members, by the guild's place in the tournament.</summary>
    Place,
}

internal sealed class GuildBattleRewardRow : GuildBattleRewardResponse
{
    public GuildBattleRewardKind Kind { get; set; }

    /// <summary>The number of fields, the field or the place that the reward asks for.</summary>
    public int Number { get; set; }
}

internal sealed class GuildBattleStampRow
{
    public int StampNum { get; set; }

    /// <summary>None for a stamp without one.</summary>
    public Reward? Reward { get; set; }
}
