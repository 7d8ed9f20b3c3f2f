/*
 * Runs one timeline from loading to disposal. The constructor turns the items into effects;
 * StartTimeline loads them all, announces the start, waits for other timelines if the skill pauses
 * the battle, plays them and disposes of the player a while later. A second subscription waits
 * beside that chain for the end of all effects and calls OnEndTimeline, which resumes the battle
 * and releases the gauges, so a timeline can end while its effects still linger. PlayAll makes a
 * player for each timeline added to the visual model.
 */
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;

namespace Solvane.Quorin.Areas.Battle.Components.EffectTimelinePlayer;

/// <summary>Loads the effects of a timeline, plays each at its time, and disposes of them and itself when they have faded.</summary>
public sealed partial class EffectTimelinePlayer : DisposableLogicBase
{
    private const float LingerSeconds = 5.5f;
    private const float OthersLimitSeconds = 3;

    private static readonly Logger logger = new(nameof(EffectTimelinePlayer));

    private readonly IBattleFieldPresenter view;
    private readonly IPresentationEffect[] effects;
    private readonly SerialDisposable pauseButtonHider = new();
    private readonly AsyncSubject<Unit> disposed = new();
    /// <summary>
    /// Guards OnEndTimeline, which can be reached by the effects' end, by a failure and by
    /// disposal.
    /// </summary>
    private bool isEnd;

    public EffectTimelinePlayer(IBattleFieldPresenter field, EffectTimeline timeline)
    {
        (view, Timeline) = (field, timeline);
        // Read into an array at once, because creating effects has side effects and the later
        // steps must all meet the same instances.
        effects = [.. timeline.Items.SelectMany(CreateEffects)];
        Array.ForEach(effects, LifetimeDisposables.Add);
        LifetimeDisposables.Add(pauseButtonHider);
    }

    public EffectTimeline Timeline { get; }

    /// <summary>Lets who keeps the player forget it.</summary>
    public IObservable<Unit> OnDisposed => disposed;

    /// <summary>Plays every timeline that the view's battle begins, until the result is disposed. A reset breaks off those that play.</summary>
    public static IDisposable PlayAll(IBattleFieldPresenter field)
    {
        var (visual, players) = (field.Model.Visual, new CompositeDisposable());
        return new CompositeDisposable(
            visual.PlayingTimelines.ObserveAdd().Subscribe(added =>
            {
                // Kept in players so that a reset can break it off. Clear disposes what is inside
                // but leaves the collection usable for later timelines.
                var player = new EffectTimelinePlayer(field, added.Value).AddTo(players);
                player.OnDisposed.Subscribe(_ => players.Remove(player));
                player.StartTimeline();
            }),
            visual.OnResetPlayingTimelineAsObservable.Subscribe(_ => players.Clear()),
            players);
    }

    public void StartTimeline()
    {
        var lifetime = LifetimeDisposables;
        if (Timeline.RequirePause)
        {
            view.Model.Pause(stopOperate: false, stopSkillReserve: false, stopSkillPrepare: true);
            // A player that is disposed before its end, for instance by a reset, would otherwise
            // leave the battle paused.
            lifetime.Add(Disposable.Create(OnEndTimeline));
        }

        All(static effect => effect.LoadAsync())
            .Do(_ =>
            {
                Timeline.NotifyStart();
                // Runs when every effect has loaded but before the wait for other timelines, so
                // the effects can prepare themselves for that time.
                Array.ForEach(effects, static effect => effect.WaitForPlay());
            })
            .SelectMany(_ => WaitForOthersAsync())
            .SelectMany(_ => All(static effect => effect.PlayAsync()))
            .Delay(LingerSeconds)
            .Subscribe(_ => Dispose(), Fail)
            .AddTo(lifetime);
        All(static effect => effect.EndAsObservable()).Subscribe(_ => OnEndTimeline(), error => logger.Exception(error)).AddTo(lifetime);
    }

    protected override void Dispose(bool disposing)
    {
        base.Dispose(disposing);
        // The player owns its timeline and disposes of it too; only then are the keepers told.
        Timeline.Dispose();
        disposed.OnNext(Unit.Default);
        disposed.OnCompleted();
    }

    /// <summary>
    /// Defer calls the step on subscription and turns an exception thrown by it into an error of
    /// the sequence, which then reaches the handlers in StartTimeline.
    /// </summary>
    private IObservable<Unit> All(Func<IPresentationEffect, IObservable<Unit>> step) =>
        Observable.WhenAll(effects.Select(effect => Observable.Defer(() => step(effect))));

    /// <summary>What holds the battle begins only when it has the field to itself.</summary>
    private IObservable<Unit> WaitForOthersAsync()
    {
        if (!Timeline.RequirePause || view.Model.IsIgnoreWaitingSpecialEffect)
        {
            return Observable.ReturnUnit();
        }

        var playing = view.Model.Visual.PlayingTimelines;
        // The present count is given at once, so a timeline that is already alone does not wait.
        // With three playing, the counts 3 and 2 are passed over and 1 lets it begin. After the
        // time limit it begins regardless.
        return playing.ObserveCountChanged(notifyCurrentCount: true)
            .Where(count => count <= 1 && playing.Contains(Timeline))
            .ToUnit()
            .Amb(Observable.Timer(OthersLimitSeconds).Do(static _ => logger.Warning("Timeout Other Timelines Before Special Skill")).ToUnit())
            .Take(1);
    }

    /// <summary>The timeline ends all the same, or the battle would wait for it and its gauges would stay behind.</summary>
    private void Fail(Exception error)
    {
        logger.Exception(error);
        OnEndTimeline();
        Dispose();
    }

    private void OnEndTimeline()
    {
        if (isEnd)
        {
            return;
        }

        // Set before anything is notified, so that a listener who disposes of the player during
        // NotifyEnd does not run the ending twice.
        isEnd = true;
        // Stops following the field camera first, or a later change of it could hide the screen UI
        // that is shown again below.
        pauseButtonHider.Disposable = null;
        if (Timeline.RequirePause)
        {
            view.Model.Resume(resumeOperate: true, resumeSkillReserve: false, resumeSkillPrepare: false);
            view.ShowScreenUI(true);
        }

        Timeline.NotifyEnd();
        Timeline.ApplyReservedParameters();
        if (Timeline.CommandSkill is { } skill)
        {
            logger.VerboseFormat("OnEndTimeline for HistoryId={0}, ExecutorId={1}, CommandSkillId={2}", Timeline.ExecutionId, Timeline.ExecutorId, skill.CommandSkillId);
        }
    }
}
