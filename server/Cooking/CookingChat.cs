namespace Solvane.Server;

/// <summary>The room in which those around a pot talk. It is for the guild and its allies.</summary>
internal sealed class CookingChat(CookingEvent cooking, Guilds guilds, TalkRooms rooms) : IHears<GuildJoined>, IHears<GuildLeft>, IHears<GuildBreaksUp>, IHears<UnionChanged>
{
    public void Open(Player player, long guildId)
    {
        if (!rooms.IsIn(CookingRecords.RoomOf(guildId), player.Uid))
        {
            Fill(guilds.Peek(guildId)!);
        }
    }

    public void Hear(GuildJoined happening) => Refresh(happening.Guild);

    public void Hear(GuildLeft happening) => Refresh(happening.Guild);

    public void Hear(GuildBreaksUp happening) => rooms.Close(CookingRecords.RoomOf(happening.Guild.Id));

    public void Hear(UnionChanged happening)
    {
        foreach (var guild in guilds.All)
        {
            Refresh(guild);
        }
    }

    private void Refresh(Guild guild)
    {
        if (rooms.Peek(CookingRecords.RoomOf(guild.Id)) is not null)
        {
            Fill(guild);
        }
    }

    private void Fill(Guild guild) =>
        rooms.SetMembers(CookingRecords.RoomOf(guild.Id), cooking.AlliesOf(guild).SelectMany(id => guilds.Peek(id)!.Uids), guild.Name);
}
