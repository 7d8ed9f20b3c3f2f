using Solvane.Share.Logics;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Server.Battles;

/// <summary>Calls guilds together against monsters. A guild has one raid at a time.</summary>
internal sealed class Raids(
    Session session, Guilds guilds, BattleFields fields, BattleBook book, RaidTables tables, Companions companions, Players players, TalkRooms rooms, Random random)
    : IAnswers<IRagnarok>
{
    private Guild Own => guilds.Own(session.Player);

    public static ChatRoomId RoomOf(long guildId) => new(guildId, RaidField.MatchId, ChatRoomIdType.GuildBattleFieldA);

    /// <summary>None while the guild has no raid with a place for the player.</summary>
    public GuildBattleGuildEndPointResponse? GetCurrentRagnarokBattleAsync() =>
        RunningOf(Own) is { } raid && raid.Do(() => raid.SeatOf(session.Uid)) is not null ? new() { EndPoint = fields.EndPoint, BattleFieldId = raid.Id } : null;

    public void CreateRagnarokBattleAsync()
    {
        var guild = Own;
        if (RunningOf(guild) is not null)
        {
            return;
        }

        // People go first, above all the one who calls.
        GuildPlace[] places =
        [
            .. guild.Uids.OrderByDescending(uid => uid == session.Uid).ThenByDescending(static uid => uid >= Players.UidBase).ThenByDescending(guilds.PowerOf)
                .Zip(PlayerPositionExtentions.OrderdPlayerPositions(), PlaceOf),
        ];
        var rank = companions.RankOf(places);
        var room = RoomOf(guild.Id);
        rooms.SetMembers(room, places.Select(static place => place.Uid), guild.Name);
        fields.Open(new RaidField(
            new(guild.Id, guild.Name, places),
            companions.Fill(random.Next(), rank, leastPower: 0, places)[0].Select(static member => member.Loadout),
            tables.RaidWave,
            rank,
            book,
            random.Next(),
            () => fields.TakeTurnAsync(() => rooms.Close(room))));
    }

    private RaidField? RunningOf(Guild guild) => fields.All<RaidField>().FirstOrDefault(raid => raid.GuildId == guild.Id && !raid.IsOver);

    private GuildPlace PlaceOf(uint uid, PlayerPosition position)
    {
        var deck = players.Peek(uid)!.GuildBattleDeck;
        return new(uid, GuildBattleFieldType.Ace, position, deck.Role, deck.Id);
    }
}
