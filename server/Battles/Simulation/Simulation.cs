using Solvane.Share.HubResponses.Battle;

namespace Solvane.Server.Battles;

/// <summary>
/// Two sides fighting, a tenth of a second at a time. It knows no waves, no winner and no network: a mode adds the members, steps it,
/// and passes its reports on. The same seed and commands give the same battle.
/// </summary>
internal sealed class Simulation(BattleBook book, int seed, Arena arena = Arena.Quest)
{
    public const int StepMilliseconds = 100;

    private const int Certain = 10_000;

    private readonly List<Member> members = [];
    private readonly List<(int At, Action Action)> planned = [];
    private int lastMemberId;
    private int lastExecutionId;
    private int lastHistoryId;
    private long lastTick;

    public BattleBook Book => book;

    public Arena Arena => arena;

    public Random Random { get; } = new(seed);

    /// <summary>The milliseconds that waits, recasts and status effects count. They pass twice as fast at double speed.</summary>
    public int Now { get; private set; }

    /// <summary>The milliseconds that players have watched. Skills play for a length of these.</summary>
    public int GlobalNow { get; set; }

    /// <summary>In milliseconds. It stops at 0; what follows is the mode's affair.</summary>
    public int TimeLeft { get; set; }

    public BattleSpeedType Speed { get; set; }

    /// <summary>Multiplies all damage, in basis points.</summary>
    public int DamageRate { get; set; } = 10_000;

    /// <summary>What is added to the damage of some elements, in basis points.</summary>
    public Dictionary<Elements, int> ElementBonuses { get; } = [];

    /// <summary>Is added to the chance of every support skill, in basis points.</summary>
    public int SupportBoost { get; set; }

    /// <summary>How many enemies the field has room for.</summary>
    public int EnemyPlaces { get; set; } = 5;

    /// <summary>Those on the field, living or not.</summary>
    public IReadOnlyList<Member> Members => members;

    public IEnumerable<BattlePlayer> Players => members.OfType<BattlePlayer>();

    public IEnumerable<BattleEnemy> Enemies => members.OfType<BattleEnemy>();

    /// <summary>The milliseconds until the last skill has played.</summary>
    public int BusyFor => Math.Max(0, members.Select(static member => member.BusyUntil).DefaultIfEmpty().Max() - GlobalNow);

    /// <summary>What has happened since the last <see cref="TakeReport"/>.</summary>
    public Report Report { get; private set; } = new();

    private int Rate => Speed == BattleSpeedType.x2 ? 2 : 1;

    public Member? Find(int id) => members.Find(member => member.Id == id);

    public IEnumerable<Member> On(BattleFieldSide side) => members.Where(member => member.Side == side);

    /// <summary>Whether nobody of a side stands, or will stand up or act again unaided.</summary>
    public bool IsDown(BattleFieldSide side) => On(side).All(static member => member.IsDown);

    /// <summary>The fight is decided, so nobody's waiting skill will come.</summary>
    public void CallOff() => Array.ForEach([.. Players], static player => player.CallOff());

    public T Add<T>(T member)
        where T : Member
    {
        members.Add(member);
        member.Enter();
        return member;
    }

    public void Remove(Member member)
    {
        members.Remove(member);
        Report.Changed.Remove(member);
        member.Leave();
    }

    /// <summary>Fires the support skills that open a wave, and those that open a battle for whoever is new.</summary>
    public void BeginWave() => members.ForEach(static member => member.BeginWave());

    /// <summary>Takes the enemies off the field and calls off what the others were preparing.</summary>
    public void EndWave()
    {
        foreach (var enemy in Enemies.ToArray())
        {
            Remove(enemy);
        }

        members.ForEach(static member => member.EndWave());
    }

    /// <param name="mayAct">False only lets time pass, so that the skills that are playing come to their end.</param>
    public void Step(bool mayAct = true)
    {
        GlobalNow += StepMilliseconds;
        Now += StepMilliseconds * Rate;
        TimeLeft = Math.Max(0, TimeLeft - (StepMilliseconds * Rate));
        while (planned.FindIndex(plan => plan.At <= GlobalNow) is >= 0 and var due)
        {
            var action = planned[due].Action;
            planned.RemoveAt(due);
            action();
        }

        foreach (var member in members.ToArray())
        {
            if (member is { IsOnField: true, IsDead: false })
            {
                member.PassTime();
            }

            // Nobody acts behind a skill that takes the whole screen.
            if (mayAct && member is { IsOnField: true, IsDead: false } && Report.PausingExecutionId is null)
            {
                member.Act();
            }
        }
    }

    /// <summary>Closes the report. It has a frame if anything in a frame has changed.</summary>
    /// <param name="isRunning">False tells clients that their waits and recasts stand still.</param>
    public Report TakeReport(bool isRunning = true)
    {
        var report = Report;
        Report = new();
        if (report.NeedsFrame)
        {
            report.Close(++lastTick, new FieldResponse
            {
                IsGlobalTimerRunning = true,
                IsInteractiveTimerRunning = isRunning && report.PausingExecutionId is null,
                RamainTimeLimitMilliseconds = TimeLeft,
                GlobalTimeCounterRate = 1,
                InteractiveTimeCounterRate = Rate,
                BattleSpeedType = Speed,
            });
        }

        return report;
    }

    /// <summary>Puts every member into the next frame.</summary>
    public void ReportEverybody()
    {
        Report.IsFrameWanted = true;
        members.ForEach(static member => member.MarkChanged());
    }

    /// <summary>Does something after so many milliseconds of watching.</summary>
    public void Later(int milliseconds, Action action) => planned.Add((GlobalNow + milliseconds, action));

    /// <param name="rate">In basis points.</param>
    public bool Chance(int rate) => rate >= Certain || (rate > 0 && Random.Next(Certain) < rate);

    public int NextMemberId() => ++lastMemberId;

    public int NextExecutionId() => ++lastExecutionId;

    public int NextHistoryId() => ++lastHistoryId;
}

/// <summary>Which of a skill's costs and times hold.</summary>
internal enum Arena
{
    Quest,
    Colosseum,
    GuildBattle,
}
