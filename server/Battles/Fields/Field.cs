using System.Collections;

namespace Solvane.Server.Battles;

/// <summary>
/// A simulation and the people who watch it. A mode writes its course as a <see cref="Script"/>, which stands still while somebody
/// loads or nobody is there. Calls reach a field between its steps, through <see cref="Do{T}"/>.
/// </summary>
internal abstract class Field(string id, Simulation simulation)
{
    /// <summary>States, questions and frames travel on streams of their own, and only a pause keeps them in order.</summary>
    protected const int Gap = 2 * Simulation.StepMilliseconds;

    private const int RepeatMilliseconds = 5000;

    /// <summary>In all, or somebody who comes again and again would hold the others up for ever.</summary>
    private const int LoadingMilliseconds = 30_000;

    private const int DesertedMilliseconds = 5 * 60_000;

    private readonly Lock gate = new();
    private readonly List<Seat> seats = [];
    private readonly List<Routine> errands = [];
    private Routine? script;
    private bool stoodStill = true;
    private long lastWatched;

    public string Id => id;

    public Simulation Simulation => simulation;

    /// <summary>Milliseconds since the field was opened.</summary>
    public long Now { get; private set; }

    public bool IsClosed { get; private set; }

    /// <summary>Those who are still in the fight, here or away.</summary>
    public IEnumerable<Seat> Seats => seats.Where(static seat => !seat.IsLeaving);

    /// <summary>Whether the script waits for people. A mode whose clock runs whoever watches says no.</summary>
    protected virtual bool StandsStill => Seats.Any(static seat => seat.Presence == Presence.Loading) || !Seats.Any(static seat => seat.Presence == Presence.Present);

    public T Do<T>(Func<T> command)
    {
        lock (gate)
        {
            return command();
        }
    }

    public void Do(Action command)
    {
        lock (gate)
        {
            command();
        }
    }

    /// <summary>Also the seat of one who is on the way out.</summary>
    public Seat? SeatOf(uint uid) => seats.FindLast(seat => seat.Uid == uid);

    /// <summary>Gives a seat to the connection that has got its join record. An earlier connection has no say any more.</summary>
    public void Connect(Seat seat, BattleConnection connection)
    {
        if (seat.Connection is { } earlier && earlier != connection)
        {
            earlier.Seat = null;
        }

        // The wait for somebody who hadn't come yet took nothing from the time that they need now.
        seat.AwaitedFor = seat.Connection is null ? 0 : seat.AwaitedFor;
        (connection.Seat, seat.Connection) = (seat, connection);
        (seat.Presence, seat.HasMissedSomething, seat.NeedsBriefing) = (Presence.Loading, false, false);
    }

    /// <summary>The client has built its scene.</summary>
    public void Prepared(Seat seat)
    {
        if (seat.HasMissedSomething)
        {
            Dismiss(seat);
            return;
        }

        (seat.Presence, seat.NeedsBriefing) = (Presence.Present, true);
    }

    /// <summary>Clients repeat their answers, so only the one that is awaited ends the question. But any shows that the client is back, if it has missed nothing.</summary>
    public void Answer(Seat seat, int type, long answerId)
    {
        if (seat.Question is { } question && (question.Type, question.Id) == (type, answerId))
        {
            seat.Question = null;
        }

        if (seat is { Presence: Presence.Away, HasMissedSomething: false })
        {
            seat.Presence = Presence.Present;
        }
    }

    public void Lose(BattleConnection connection) => Do(() =>
    {
        if (connection.Seat is { } seat && seat.Connection == connection)
        {
            seat.Presence = Presence.Away;
        }
    });

    public void Step() => Do(() =>
    {
        if (IsClosed)
        {
            return;
        }

        Now += Simulation.StepMilliseconds;
        seats.ForEach(Attend);
        script ??= new(Script());
        TellIfTimePasses();
        if (!stoodStill)
        {
            script.Advance();
        }

        foreach (var errand in errands.ToArray())
        {
            errand.Advance();
        }

        errands.RemoveAll(static errand => errand.IsDone);
        SendChoices(simulation.Report);
        lastWatched = !stoodStill || seats.Exists(static seat => seat.Presence != Presence.Away && !seat.IsLeaving) ? Now : lastWatched;
        IsClosed = errands.Count == 0 && (script.IsDone || (seats.Count > 0 && !Seats.Any()) || Now - lastWatched > DesertedMilliseconds);
    });

    public void Close() => Do(() => IsClosed = true);

    public void Fail() => Do(() =>
    {
        seats.ForEach(static seat => seat.Send(BattleFieldStreams.OnError, "The battle has failed."));
        IsClosed = true;
    });

    /// <summary>The course of the battle, from the first person's being ready to the end. See <see cref="Routine"/> for what it yields.</summary>
    protected abstract IEnumerable Script();

    /// <summary>Tells a client that has just reported ready the field's state. Its buttons, a frame and the open question follow.</summary>
    protected abstract void Brief(Seat seat);

    protected abstract void SendQuestion(Seat seat, Question question);

    /// <summary>Wraps the report's frame into the mode's own record, and sends that to all.</summary>
    protected abstract void SendFrame(Report report);

    /// <param name="uid">Who is expected. The script waits for them a while.</param>
    /// <param name="player">Their figure, which is on the field.</param>
    protected Seat AddSeat(uint uid, BattlePlayer player)
    {
        seats.Add(new(this, uid, player) { Presence = Presence.Loading });
        return seats[^1];
    }

    /// <summary>Runs a script beside the field's own, also while that stands still. The field stays open for it.</summary>
    protected void Meanwhile(IEnumerable errand) => errands.Add(new(errand));

    protected void Tell<T>(BattleStream<T> stream, T message)
    {
        foreach (var seat in Seats)
        {
            seat.Send(stream, message);
        }
    }

    protected static IEnumerable Wait(int milliseconds)
    {
        for (var waited = 0; waited < milliseconds; waited += Simulation.StepMilliseconds)
        {
            yield return null;
        }
    }

    /// <summary>Asks everybody, and waits for those who are here.</summary>
    protected IEnumerable Ask(Question question) => AwaitAnswers(Put(question, Seats));

    /// <summary>Asks without waiting.</summary>
    protected Seat[] Put(Question question, params IEnumerable<Seat> asked)
    {
        Seat[] all = [.. asked];
        foreach (var seat in all)
        {
            (seat.Question, seat.AskedAt) = (question, Now);
            if (seat.Presence == Presence.Present)
            {
                SendQuestion(seat, question);
            }
        }

        return all;
    }

    protected static IEnumerable AwaitAnswers(params Seat[] asked)
    {
        // One who leaves meanwhile has questions of their own.
        var wasLeaving = Array.ConvertAll(asked, static seat => seat.IsLeaving);
        var open = asked.Where((seat, index) => seat.Question is not null && seat.IsLeaving == wasLeaving[index]);
        while (open.Any(static seat => seat.Presence != Presence.Away))
        {
            yield return null;
        }

        foreach (var seat in open)
        {
            if (seat.Question!.IsImportant)
            {
                Outrun(seat);
            }

            seat.Question = null;
        }
    }

    /// <summary>
    /// One step of the fight. When a skill takes the whole screen, everybody is asked to watch it, and then the mode goes on.
    /// </summary>
    /// <param name="pauseType">The mode's sync type for such skills.</param>
    /// <param name="resume">Announces the fighting state again.</param>
    /// <param name="mayAct">False only lets time pass.</param>
    /// <param name="patience">The milliseconds for which the field waits for somebody who doesn't answer.</param>
    protected IEnumerable Play(int pauseType, Func<IEnumerable> resume, bool mayAct = true, int patience = Question.DefaultPatience)
    {
        simulation.Step(mayAct);
        var report = simulation.TakeReport();
        if (report.PausingExecutionId is not { } execution)
        {
            Publish(report);
            yield return null;
            yield break;
        }

        // A client that has the question first knows what the frame is.
        var asked = Put(new(pauseType, execution) { IsImportant = false, Patience = patience }, Seats);
        yield return Wait(Gap);
        Publish(report);
        yield return AwaitAnswers(asked);
        yield return resume();
    }

    /// <summary>Lets what is being played be seen to its end, while nobody begins anything.</summary>
    protected IEnumerable LetSkillsEnd(int pauseType, Func<IEnumerable> resume)
    {
        while (simulation.BusyFor > 0)
        {
            yield return Play(pauseType, resume, mayAct: false);
        }
    }

    /// <summary>The fight is decided, so what waits is called off, and the last skills are seen.</summary>
    protected IEnumerable EndFight(int pauseType, Func<IEnumerable> resume)
    {
        simulation.CallOff();
        yield return Play(pauseType, resume, mayAct: false);
        yield return LetSkillsEnd(pauseType, resume);
    }

    /// <summary>Sends all that a report holds. A mode that counts deaths or damage reads them here.</summary>
    protected virtual void Publish(Report report)
    {
        SendChoices(report);
        report.Prepared.ForEach(status => Tell(BattleFieldStreams.OnCommandSkillPrepared, status));
        report.EnemyPrepared.ForEach(status => Tell(EnemyBattleFieldStreams.OnEnemySkillPrepared, status));
        report.Summoned.ForEach(enemy => Tell(EnemyBattleFieldStreams.OnSummonedEnemy, enemy.ToRecord()));
        report.Left.ForEach(leaver => Tell(EnemyBattleFieldStreams.OnLeftEnemy, leaver));
        if (report.Frame is not null)
        {
            SendFrame(report);
        }

        foreach (var seat in Seats)
        {
            foreach (var (_, feed) in report.Feeds.Where(feed => feed.Earner == seat.Player))
            {
                seat.Send(BattleFieldStreams.OnBattleFeed2, feed);
            }

            if (seat.Presence == Presence.Away && (report.Summoned.Count + report.Left.Count > 0 || report.Skills.Exists(static skill => skill.LeaveEnemies.Length > 0)))
            {
                Outrun(seat);
            }
        }
    }

    /// <summary>The clocks of those who see the field stand still must stand as well, and the next frame lets them go on.</summary>
    private void TellIfTimePasses()
    {
        if (stoodStill == StandsStill)
        {
            return;
        }

        stoodStill = !stoodStill;
        simulation.Report.IsFrameWanted = true;
        if (stoodStill)
        {
            Publish(simulation.TakeReport(isRunning: false));
        }
    }

    /// <summary>A client that is only silent can't mend itself by reconnecting, so it is sent away to come back.</summary>
    private static void Outrun(Seat seat)
    {
        if (!seat.HasMissedSomething)
        {
            seat.HasMissedSomething = true;
            Dismiss(seat);
        }
    }

    private static void Dismiss(Seat seat) => seat.Send(BattleFieldStreams.OnDisconnected, "The battle has gone on without this client.");

    private static void SendPanel(Seat seat) => seat.Send(BattleFieldStreams.OnSelfParameterUpdated, seat.Player.ToPanel(seat.Uid));

    /// <summary>What answers a tap leaves at once, also while no frames do.</summary>
    private void SendChoices(Report report)
    {
        report.Targets.ForEach(change => Tell(BattleFieldStreams.OnTargetChanged, change));
        report.Targets.Clear();
        foreach (var seat in Seats.Where(seat => report.Panels.Contains(seat.Player)))
        {
            SendPanel(seat);
        }

        report.Panels.Clear();
    }

    private void Attend(Seat seat)
    {
        if (seat.NeedsBriefing)
        {
            // The open question is repeated a moment later, behind the state.
            (seat.NeedsBriefing, seat.AskedAt) = (false, Now + Gap - RepeatMilliseconds);
            Brief(seat);
            SendPanel(seat);
            simulation.ReportEverybody();
        }
        else if (seat.Presence == Presence.Loading)
        {
            seat.AwaitedFor += Simulation.StepMilliseconds;
            if (seat.AwaitedFor >= LoadingMilliseconds)
            {
                seat.Presence = Presence.Away;
            }
        }
        else if (seat.Question is { } question)
        {
            Remind(seat, question);
        }
    }

    private void Remind(Seat seat, Question question)
    {
        var waited = Now - seat.AskedAt;
        if (waited % RepeatMilliseconds == 0)
        {
            SendQuestion(seat, question);
        }

        if (waited >= question.Patience && seat.Presence == Presence.Present)
        {
            seat.Presence = Presence.Away;
        }
    }
}
