/*
 * Answers the requests to found, run and leave a guild. A change to an existing guild starts from
 * Managed, Led or guilds.Own, depending on the right that it needs, so the right is checked before
 * anything is altered. Plain settings are written to the guild here, while changes to members,
 * name and battle times go through Guilds.
 */
using Solvane.Share.Logics;
using Solvane.Share.Responses.Guild;

namespace Solvane.Server;

/// <summary>Founding, running and leaving a guild.</summary>
internal sealed class GuildAnswers(Session session, Guilds guilds, GuildRecords records, ResidentBattles residents, GuildTables tables) : IAnswers<IGuild>
{
    private Guild Managed => guilds.Managed(session.Player);

    public GuildResponse GetGuildAsync(long? guildId)
    {
        // An id that is given wins over the player's own guild. Without an id or a guild the
        // answer is the empty record.
        if ((guildId ?? guilds.Of(session.Uid)?.Id) is not { } id)
        {
            return GuildRecords.None();
        }

        var guild = guilds.Get(id);
        // Battles are prepared for members alone, and before the record is built; looking at
        // another guild doesn't start this.
        if (guild.Has(session.Uid))
        {
            residents.Prepare(guild);
        }

        return records.Of(guild, session.Uid);
    }

    public GuildResponse CreateNewAsync(string guildName, int entryId1, int entryId2)
    {
        Refusal.Unless(guilds.Of(session.Uid) is null, "你已經加入公會了。");
        return records.Of(guilds.Found(session.Player, guildName, entryId1, entryId2), session.Uid);
    }

    public void BreakUpAsync() => guilds.BreakUp(guilds.Led(session.Player));

    public GuildResponse LeaveAsync()
    {
        guilds.Release(guilds.Own(session.Player), session.Uid);
        return GuildRecords.None();
    }

    public GuildResponse DelegateMasterAsync(uint targetUid) => After(guilds.Led(session.Player), guild => guilds.HandOver(guild, targetUid));

    /// <summary>
    /// A null list counts as an empty one.
    /// </summary>
    public GuildResponse ChangeSubMasterAsync(uint[]? targetUids) => After(Managed, guild => guilds.Appoint(guild, session.Player, targetUids ?? []));

    public GuildResponse RemoveMemberAsync(uint targetUid) => After(Managed, guild => guilds.Dismiss(guild, session.Player, targetUid));

    public void UpdateGuildNameAsync(string name) => guilds.Rename(Managed, name);

    public void UpdateMessageAsync(string message) => Managed.Message = PlayerText.Cut(message, TextLimits.GuildMessage);

    public void UpdateTitleAsync(int titleId)
    {
        var guild = Managed;
        // The title must be in the table and earned at this moment; it is checked here when
        // chosen.
        Refusal.Unless(Array.Exists(tables.GuildTitle, title => title.TitleId == titleId && title.IsEarnedBy(guild)), "公會還沒有獲得這個稱號。");
        guild.TitleId = titleId;
    }

    /// <summary>
    /// Managed is evaluated first, so a missing right is refused before a bad value, and the throw
    /// leaves the old setting.
    /// </summary>
    public void UpdateAtmosphereAsync(Atmosphere atmosphere) => Managed.Atmosphere = Enum.IsDefined(atmosphere) ? atmosphere : throw Refusal.Invalid();

    public void UpdateExperienceAsync(Experience experience) => Managed.Experience = Enum.IsDefined(experience) ? experience : throw Refusal.Invalid();

    public void UpdateAllowAutoApprovalAsync(bool allow) => Managed.AdmitsAtOnce = allow;

    public void UpdateAllowSearchTargetAsync(bool allow) => Managed.IsSearchable = allow;

    public void UpdateBattleEntriesAsync(int[]? entryIds)
    {
        // Null passes, as do lists of up to two. Missing places become 0, which is no time: [7]
        // gives 7 and 0, null gives 0 and 0.
        Refusal.Unless(entryIds is not { Length: > 2 });
        var guild = Managed;
        Refusal.Unless(!guilds.IsLedByResident(guild), "公會長會替大家報名最近的一場，\n不用選時段。");
        guilds.SetEntries(guild, entryIds?.ElementAtOrDefault(0) ?? 0, entryIds?.ElementAtOrDefault(1) ?? 0);
    }

    public LikeResponse AddLikeAsync(long feedId)
    {
        var guild = guilds.Own(session.Player);
        // Like runs before TotalLike is read, so the total includes its effect. Swapping the two
        // would give the old total.
        return new() { Like = Guilds.Like(guild, session.Uid, feedId).Likers.Count, TotalLike = guild.Likes };
    }

    /// <summary>
    /// The guild is an argument, so the caller's right is checked before this runs. The record
    /// comes last to show the change.
    /// </summary>
    private GuildResponse After(Guild guild, Action<Guild> change)
    {
        change(guild);
        return records.Of(guild, session.Uid);
    }
}
