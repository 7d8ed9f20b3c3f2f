using System.Collections;
using Solvane.Share.HubRequests.Battle.Ragnarok;
using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.HubResponses.Battle.Ragnarok;

namespace Solvane.Server.Battles;

/// <summary>Four of a guild against one wave of monsters after the other.</summary>
internal sealed class RaidField : GuildFight
{
    public const int MatchId = 1;

    private const int WaitMilliseconds = 15_000;
    private const int LengthMilliseconds = 5 * 60_000;
    private const int IntervalMilliseconds = 4000;
    private const int CrowdPatternId = 4;
    private const int BossPatternId = 3;

    private readonly GuildSide guild;
    private readonly RaidWaveRow[][] waves;
    private readonly int level;
    private readonly Func<Task> disband;
    private readonly Dictionary<Seat, int> joinedWaves = [];
    private int wave;

    /// <param name="guild">The guild.</param>
    /// <param name="members">Who stands for it, in the order of their positions.</param>
    /// <param name="rows">The monsters of all waves.</param>
    /// <param name="level">The monsters'.</param>
    /// <param name="book">The rules.</param>
    /// <param name="seed">Of the fight's luck.</param>
    /// <param name="disband">Clears up when all is over. It is called once.</param>
    public RaidField(GuildSide guild, IEnumerable<Loadout> members, IEnumerable<RaidWaveRow> rows, int level, BattleBook book, int seed, Func<Task> disband)
        : base(book, seed, WaitMilliseconds, LengthMilliseconds)
    {
        (this.guild, this.level, this.disband) = (guild, level, disband);
        waves = [.. rows.GroupBy(static row => row.Wave).OrderBy(static wave => wave.Key).Select(static wave => wave.ToArray())];
        foreach (var (position, loadout) in members.Index())
        {
            Enlist(loadout, BattleFieldSide.A, position);
        }

        Enter(0);
    }

    public long GuildId => guild.GuildId;

    protected override int SpecialSkillSync => (int)RagnarokBattleSyncType.SpecialSkill;

    protected override bool IsLastWave => wave == waves.Length - 1;

    public RagnarokBattleJoinResponse Snapshot(Seat seat)
    {
        joinedWaves[seat] = wave;
        return new()
        {
            Field = new()
            {
                MatchId = MatchId,
                FieldType = GuildBattleFieldType.Ace,
                State = StateOf(State),
                StartTimeLimitMilliseconds = WaitingTime,
                RamainTimeLimitMilliseconds = TimeLeft,
                Segment = Progress < 0.5 ? RagnarokBattleSegment.First : RagnarokBattleSegment.Last,
                BattleFieldId = Id,
                IsInitializeChargeTime = WaitingTime > 0,
            },
            MyGuildResponse = new()
            {
                GuildId = guild.GuildId,
                GuildName = guild.Name,
                GpByField = new() { [GuildBattleFieldType.Ace] = 0 },
                Players = [.. Simulation.Players.Select(static player => player.ToRecord())],
            },
            CurrentWaveResponse = WaveRecord(),
            Parameters = BattleBook.Parameters(),
            RagnarokBattleParameters = new() { RightSidePositionPatternId = RightPatternId },
        };
    }

    public RagnarokBattleOnJoinStatusResponse JoinStatus(Seat seat) => new()
    {
        TimeLimit = TimeLeft,
        WaitingTime = WaitingTime,
        ReserveMemberSkillIds = [.. seat.Player.Queue],
        DetailStatusById = Simulation.Players.ToDictionary(static player => player.Id, static player => new RagnarokBattleOnJoinStatusDetailResponse
        {
            IsConnected = player.IsOperated || player.IsResident,
            IsAuto = player.IsAuto,
            IsFriendMemberResurrect = player.CanBeRaisedByFriends,
            ParameterResponse = player.ToParameters(),
        }),
    };

    protected override IEnumerable Script()
    {
        yield return base.Script();
        yield return disband();
    }

    protected override IEnumerable Fight()
    {
        yield return PlayWave();
        while (!IsLastWave && TimeLeft > 0)
        {
            Enter(wave + 1);
            yield return Announce(Phase.WaveInterval);
            Tell(RagnarokBattleFieldStreams.OnWaveChanged, WaveRecord());
            yield return Wait(IntervalMilliseconds);
            yield return PlayWave();
        }
    }

    /// <summary>A client that was loading while the wave changed still has the one before.</summary>
    protected override void Brief(Seat seat)
    {
        if (joinedWaves[seat] != wave)
        {
            joinedWaves[seat] = wave;
            seat.Send(RagnarokBattleFieldStreams.OnWaveChanged, WaveRecord());
        }

        base.Brief(seat);
    }

    protected override void SendState(Seat seat) => seat.Send(RagnarokBattleFieldStreams.OnFieldStateChanged, StateOf(State));

    protected override void SendQuestion(Seat seat, Question question) => seat.Send(
        RagnarokBattleFieldStreams.OnWaitingForClientSync, new RagnarokBattleSyncRequest { SyncType = (RagnarokBattleSyncType)question.Type, SyncId = question.Id });

    protected override void SendFrame(Report report) =>
        Tell(RagnarokBattleFieldStreams.OnBattleFrameProcessed, new RagnarokBattleFrameResponse { BattleFrameResponse = report.Frame!, Enemies = report.Enemies });

    private static RagnarokBattleFieldState StateOf(Phase phase) => phase switch
    {
        Phase.WaitingForStart => RagnarokBattleFieldState.WaitingForStart,
        Phase.WaveInterval => RagnarokBattleFieldState.WaveInterval,
        Phase.Finishing => RagnarokBattleFieldState.Finishing,
        Phase.Finished => RagnarokBattleFieldState.Finished,
        _ => RagnarokBattleFieldState.Battle,
    };

    private IEnumerable PlayWave() => PlayWhile(() => !Simulation.IsDown(BattleFieldSide.B));

    /// <summary>What the members were preparing goes against the next wave.</summary>
    private void Enter(int next)
    {
        wave = next;
        foreach (var enemy in Simulation.Enemies.ToArray())
        {
            Simulation.Remove(enemy);
        }

        foreach (var row in waves[next])
        {
            Simulation.Add(new BattleEnemy(Simulation, new(row.EnemyId, level, row.Position) { Type = row.EnemyType }));
        }
    }

    private RagnarokBattleWaveResponse WaveRecord() => new()
    {
        RagnarokId = MatchId,
        BossGroupId = MatchId,
        WaveId = wave + 1,
        WaveNo = wave + 1,
        PositionPattern = waves[wave][0].EnemyType == EnemyType.Boss ? BossPatternId : CrowdPatternId,
        Enemies = [.. Simulation.Enemies.Select(ToRecord)],
    };

    /// <summary>Clients of a raid don't get the monsters' lines.</summary>
    private static EnemyResponse ToRecord(BattleEnemy enemy)
    {
        var record = enemy.ToRecord();
        record.MessageConditionId = null;
        return record;
    }
}
