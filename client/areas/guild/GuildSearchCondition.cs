using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.User;
using Solvane.Tools;

namespace Solvane.Quorin.Areas.Guild.Scripts;

/// <summary>What a player or a guild looks for. An entry of 0 is any time.</summary>
public sealed record GuildSearchCondition
{
    public const string Key = "Solvane.Quorin.Logics.Guild.GuildSearchCondition";

    public int BattleEntryId1 { get; init; }

    public int BattleEntryId2 { get; init; }

    public Experience Experience { get; init; }

    public Atmosphere Atmosphere { get; init; }

    public bool AutoJoin { get; init; }

    public bool IsRecruitFighter { get; init; }

    public bool IsRecruitSorcerer { get; init; }

    public bool IsRecruitHunter { get; init; }

    public bool IsRecruitHealer { get; init; }

    /// <summary>The last search for guilds.</summary>
    public static GuildSearchCondition Load() => PreferenceStoreEx.GetSerializableObject<GuildSearchCondition>(Key) ?? new();

    /// <summary>What a guild offers.</summary>
    public static GuildSearchCondition Of(GuildResponse guild) => new GuildSearchCondition
    {
        BattleEntryId1 = guild.BattleEntry1 ?? 0,
        BattleEntryId2 = guild.BattleEntry2 ?? 0,
        Atmosphere = guild.Atmosphere,
        Experience = guild.Experience,
        AutoJoin = guild.AllowAutoApproval,
    }.With(new(guild.IsRecruitFighter, guild.IsRecruitSorcerer, guild.IsRecruitHunter, guild.IsRecruitHealer));

    /// <summary>What a player wishes for.</summary>
    public static GuildSearchCondition Of(RequestGuildInviteSettingsResponse wish) => new GuildSearchCondition
    {
        BattleEntryId1 = wish.BattleEntryId,
        BattleEntryId2 = wish.BattleEntryId2,
        Atmosphere = wish.Atmosphere,
        Experience = wish.Experience,
        AutoJoin = wish.AllowAutoJoin,
    }.With(new(wish.IsRecruitFighter, wish.IsRecruitSorcerer, wish.IsRecruitHunter, wish.IsRecruitHealer));

    public WantedRoles GetRoles() => new(IsRecruitFighter, IsRecruitSorcerer, IsRecruitHunter, IsRecruitHealer);

    public GuildSearchCondition With(WantedRoles roles) =>
        this with { IsRecruitFighter = roles.Fighter, IsRecruitSorcerer = roles.Sorcerer, IsRecruitHunter = roles.Hunter, IsRecruitHealer = roles.Healer };

    public void Save() => PreferenceStoreEx.SetSerializableObject(Key, this);
}

public readonly record struct WantedRoles(bool Fighter, bool Sorcerer, bool Hunter, bool Healer)
{
    public static readonly WantedRoles All = new(true, true, true, true);

    public bool[] ToArray() => [Fighter, Sorcerer, Hunter, Healer];
}
