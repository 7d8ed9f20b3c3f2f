namespace Solvane.Server.Battles;

/// <summary>A raid ends with its guild.</summary>
internal sealed class RaidEnds(BattleFields fields, TalkRooms rooms, World world) : IHears<GuildBreaksUp>
{
    public void Hear(GuildBreaksUp happening)
    {
        rooms.Close(Raids.RoomOf(happening.Guild.Id));
        foreach (var raid in fields.All<RaidField>().Where(raid => raid.GuildId == happening.Guild.Id))
        {
            world.AfterCommit(raid.Fail);
        }
    }
}
