using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

internal sealed class GuildTables : ITables
{
    /// <summary>The calendar's name for the times at which guilds fight.</summary>
    public const string BattleKind = "GuildBattle";

    public GuildRankMasterResponse[] GuildRank { get; set; } = [];

    public GuildTitleRow[] GuildTitle { get; set; } = [];

    public ResidentGuildRow[] ResidentGuild { get; set; } = [];

    public ResidentGuildLineRow[] ResidentGuildLine { get; set; } = [];

    public GuildPromptRow[] GuildPrompt { get; set; } = [];

    public GuildPromptBannerRow[] GuildPromptBanner { get; set; } = [];

    /// <summary>An entry's id is its hour and minute, with 2400 for midnight, since 0 means none.</summary>
    public static int EntryIdAt(TimeSpan start) => (start.Hours * 100) + start.Minutes is > 0 and var id ? id : 2400;

    public void Complete(GameTables tables)
    {
        var rule = tables.Of<CalendarTables>().Calendar.Single(static rule => rule.Kind == BattleKind);
        tables.Master.GuildBattleEntryMastekrResponse = [.. Enumerable.Range(0, (int)(1.Days() / rule.Every))
            .Select(number => rule.Occasion(number).From.TimeOfDay)
            .Select(start => new GuildBattleEntryMasterResponse { EntryId = EntryIdAt(start), FromTime = start, ToTime = start + rule.Lasts })];
        foreach (var banner in GuildPromptBanner)
        {
            banner.ImageBytes = File.ReadAllBytes(Path.Combine(tables.ContentFolder, "resources", banner.Picture + ".svg"));
        }
    }
}

/// <summary>A title with what a guild must have reached for it.</summary>
internal sealed class GuildTitleRow : GuildTitleMasterResponse
{
    public int Members { get; set; }

    public int Wins { get; set; }

    public int Likes { get; set; }

    public bool IsEarnedBy(Guild guild) => guild.GreatestSize >= Members && guild.Wins >= Wins && guild.Likes >= Likes;
}

/// <summary>A guild that the residents have founded before any person came.</summary>
internal sealed class ResidentGuildRow
{
    public long Id { get; set; }

    public string Name { get; set; } = "";

    /// <summary>The master, the sub-master, then the others.</summary>
    public uint[] Members { get; set; } = [];

    public GuildRank Rank { get; set; }

    public int Wins { get; set; }

    public int Losses { get; set; }

    public int Entry { get; set; }

    public Atmosphere Atmosphere { get; set; }

    public Experience Experience { get; set; }

    public bool AdmitsAtOnce { get; set; }

    /// <summary>Without any it doesn't recruit.</summary>
    public RoleType[] Roles { get; set; } = [];

    /// <summary>Guilds with the same number above 0 are allied.</summary>
    public int Union { get; set; }

    /// <summary>Its members have stopped coming.</summary>
    public bool IsAway { get; set; }

    public string Message { get; set; } = "";

    public string RecruitComment { get; set; } = "";

    public string UnionAppeal { get; set; } = "";
}

/// <summary>What was said in a guild of residents before any person came, in its order.</summary>
internal sealed class ResidentGuildLineRow : ResidentLineRow
{
    public long Guild { get; set; }

    /// <summary>The guild's allies heard it too.</summary>
    public bool IsForUnion { get; set; }

    public uint Speaker { get; set; }
}

/// <summary>On the map, the first value is the rank from which the suggestion comes.</summary>
internal sealed class GuildPromptRow : GuildPromptMasterResponse
{
    public int MostShowings { get; set; }
}

internal sealed class GuildPromptBannerRow : GuildPromptBannerResponse
{
    /// <summary>The path of a picture that ships with the game.</summary>
    public string Picture { get; set; } = "";
}
