using Solvane.Server.Battles;
using Solvane.ServiceDefinitions.Api;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildBattle;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>Preparing for guild battles, coming to them and looking back at them.</summary>
internal sealed class GuildBattleAnswers(
    Session session, Guilds guilds, GuildRecords guildRecords, Tournaments tournaments, ResidentBattles residents, GuildBattleRecords records, GuildBattleRewards rewards,
    GuildBattleStamps stamps, PlayerRecords users, Profiles profiles, DeckRecords decks, Players players, BattleFields fields)
    : IAnswers<IGuildBattle>, IAnswers<IUser>
{
    private Guild Own => guilds.Own(session.Player);

    public GuildBattleTopResponse GetTopStatusAsync(bool withStampInfo)
    {
        var guild = Own;
        residents.Prepare(guild);
        tournaments.DrawIfDue(guild);
        tournaments.Look(guild, session.Uid);
        return new()
        {
            Matching = records.MatchingOf(guild),
            LastMatching = records.LastMatchingOf(guild)!,
            CurrentGuildBattleDeck = decks.Of(session.Player, session.Player.GuildBattleDeck),
            CurrentWeek = records.Week,
            StampInfo = stamps.CardOf(session.Player),
            GuildBattleReward = rewards.ToRecord(),
            WeeklyResults = records.WeeklyResultsOf(guild),
            GuildBattleMovieUrl = "",
        };
    }

    /// <summary>None while there is no field to join.</summary>
    public GuildBattleGuildEndPointResponse? GetCurrentGuildBattleAsync() => tournaments.Enter(Own, session.Uid, out var isFirstTime) is not { } field ? null : new()
    {
        EndPoint = fields.EndPoint,
        BattleFieldId = field,
        StampResult = isFirstTime ? stamps.Press(session.Player) : null!,
    };

    /// <summary>The fields open for whoever comes first, so there is nothing to do.</summary>
    public void CreateGuildBattleAsync()
    {
    }

    public UserResponse UpdateAutoChangeRoleAsync(bool permitted)
    {
        session.Player.Section<GuildSoldier>().IsFlexible = permitted;
        return users.Own(session.Player);
    }

    public UserResponse UpdateGuildBattleRoleAsync(RoleType role)
    {
        Refusal.Unless(role != RoleType.None && Enum.IsDefined(role));
        session.Player.Section<GuildSoldier>().Role = role;
        return users.Own(session.Player);
    }

    public UserResponse UpdateGuildBattleDeckAsync(RoleType role, int id)
    {
        session.Player.Section<DeckBox>().GuildBattleIds[role] = session.Player.GetDeck(role, id).Id;
        return users.Own(session.Player);
    }

    public UserResponse UpdateEnabledNotifyGuildBattleStartAsync(bool on)
    {
        session.Player.Settings.NotifyBeforeGuildBattle = on;
        return users.Own(session.Player);
    }

    public GuildBattleMoveFieldResponse MoveGuildBattleFieldAsync(GuildBattleFieldType fieldType, PlayerPosition pos) => Move(Own, session.Uid, fieldType, pos);

    public GuildBattleMoveFieldResponse MoveGuildBattleFieldByManagerAsync(uint uid, GuildBattleFieldType fieldType, PlayerPosition pos) =>
        Move(guilds.Managed(session.Player), uid, fieldType, pos);

    public GuildBattleMoveFieldCountResponse MoveCountSinceLastAccessAsync(GuildBattleFieldType currentField, PlayerPosition pos)
    {
        var guild = Own;
        var (moves, field, position) = tournaments.Look(guild, session.Uid);
        return new() { Count = moves, IsMoveOwnPosition = field != GuildBattleFieldType.None && (field, position) != (currentField, pos), Matching = records.MatchingOf(guild) };
    }

    public GuildBattleReservedFieldResponse ReserveGuildBattleFieldAsync(bool secondEntry, GuildBattleFieldType fieldType, PlayerPosition pos) =>
        Reserve(Own, session.Uid, secondEntry, fieldType, pos);

    public GuildBattleReservedFieldResponse ReserveGuildBattleFieldByManagerAsync(uint uid, bool secondEntry, GuildBattleFieldType fieldType, PlayerPosition pos) =>
        Reserve(guilds.Managed(session.Player), uid, secondEntry, fieldType, pos);

    public GuildUserReservedFieldResponse[] GetUserReservedFieldsAsync() =>
    [
        .. Own.Members.Select(static member => new GuildUserReservedFieldResponse
        {
            Uid = member.Uid,
            ReservedFieldType = member.Field,
            ReservedFieldPos = member.Position,
            ReservedFieldType2 = member.Field2,
            ReservedFieldPos2 = member.Position2,
        }),
    ];

    public GuildBattleResultResponse GetResultInfoAsync(int matchId, int battleNo)
    {
        var guild = Own;
        return tournaments.DecidedOf(guild.Id).FirstOrDefault(battle => battle.Tournament.Id == matchId && battle.Duel.BattleNo == battleNo) is { Duel: not null } battle
            ? records.ResultOf(guild, session.Uid, battle.Tournament, battle.Duel)
            : throw Refusal.Because("找不到這場公會戰的紀錄。");
    }

    /// <summary>Of the last battle that is over.</summary>
    public GuildBattleResultResponse GetLastMatchingInfoAsync()
    {
        var guild = Own;
        return tournaments.LastOf(guild.Id) is var (tournament, duel)
            ? records.ResultOf(guild, session.Uid, tournament, duel)
            : throw Refusal.Because("公會還沒有打過公會戰。");
    }

    public GuildBattleResultSummaryResponse[] GetLast10Async() => records.HistoryOf(Own);

    /// <summary>The members with what they have last taken into battle, and where they stood.</summary>
    public GuildBattleLastDeckResponse[] GetLastDeckAsync(long guildId)
    {
        var guild = guilds.Peek(guildId) ?? throw Refusal.Because("這個公會已經解散了。");
        var (last, fought) = (tournaments.All(guildId).FirstOrDefault()?.Of(guildId), tournaments.LastOf(guildId)?.Tournament.Of(guildId));
        return
        [
            .. guild.Uids.Select(uid => players.Peek(uid)!).Select(member => new GuildBattleLastDeckResponse
            {
                CurrentDeck = profiles.WithJobs(member, fought?.FighterOf(member.Uid)?.Deck ?? profiles.DeckOf(member, member.GuildBattleDeck)),
                UserResponse = users.User(member),
                Field = last?.FighterOf(member.Uid)?.Field ?? GuildBattleFieldType.None,
            }),
        ];
    }

    private GuildBattleMoveFieldResponse Move(Guild guild, uint uid, GuildBattleFieldType field, PlayerPosition position)
    {
        tournaments.Move(guild, uid, field, position);
        guilds.Announce(guild);
        tournaments.Look(guild, session.Uid);
        return new() { Matching = records.MatchingOf(guild), Result = ReserveFieldResultType.Change };
    }

    private GuildBattleReservedFieldResponse Reserve(Guild guild, uint uid, bool isSecond, GuildBattleFieldType field, PlayerPosition position)
    {
        var result = Reservations.Change(guild, uid, isSecond, field, position);
        guilds.Announce(guild);
        return new() { Guild = guildRecords.Of(guild, session.Uid), Result = result };
    }
}
