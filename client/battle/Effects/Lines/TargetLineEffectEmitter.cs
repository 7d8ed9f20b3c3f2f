/*
 * Lends out target lines from a stock that Initialize fills. A line is either in running or in
 * freeList: ResetAndStart moves it to the first, and NotifyEndEffect moves it back, whether the
 * effect ended, a member leaves or everything is reset. Apart from that, it keeps the shared flag
 * IsProhibitionPeriod, which ApplicationPause raises and a timer lowers. ResetAndStart doesn't
 * read the flag, so asking it is up to the caller.
 */
using Solvane.Quorin.Features.SpineFigure;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>Keeps the target lines of a battlefield, starts them and takes them back.</summary>
public sealed class TargetLineEffectEmitter : TalmetBehaviour
{
    public const int EffectInitialCapacity = 24;

    private const float ProhibitionSeconds = 0.5f;

    private static readonly Logger logger = new(nameof(TargetLineEffectEmitter));

    private readonly List<TargetLineEffect> running = [];
    private readonly Queue<TargetLineEffect> freeList = new();
    private readonly SerialDisposable prohibition = new();

    [Stored]
    private SceneObject _vfxLineTargetTemplate = null!;

    [Stored]
    private SceneObject _poolRoot = null!;

    /// <summary>No lines are wanted just after a pause or a change of waves, when the figures are not where they belong.</summary>
    public static bool IsProhibitionPeriod { get; private set; }

    [Stored]
    public float CommonOffsetZ { get; set; }

    public void Initialize()
    {
        if (freeList.Count > 0)
        {
            logger.Error("Already initialized");
            return;
        }

        // Create relies on this component being on each copy of the template.
        if (_vfxLineTargetTemplate.GetComponent<TargetLineEffect>() is null)
        {
            logger.Error("Element nothing");
            return;
        }

        for (var i = 0; i < EffectInitialCapacity; i++)
        {
            freeList.Enqueue(Create());
        }

        // The event tells whether the game is paused, while the method takes the opposite.
        Observable.ApplicationPause().Subscribe(isPaused => ApplicationPause(!isPaused)).AddTo(LifetimeDisposables);
    }

    public void ResetAndStart(int ownerId, SpineFigure? ownerFigure, int targetId, SpineFigure? targetFigure, TargetLineColor colorType)
    {
        if (ownerFigure.Alive() is not { } owner || targetFigure.Alive() is not { } target || owner == target)
        {
            logger.Error("Invalid args.");
            return;
        }

        // The stock grows on demand: if all 24 lines are running, a 25th is created, and it joins
        // the free ones when it ends.
        var line = freeList.TryDequeue(out var free) ? free : Create();
        running.Add(line);
        line.ResetAndStart(ownerId, owner, targetId, target, colorType);
    }

    /// <summary>
    /// NotifyEndEffect removes from running, so a copy of the list is walked.
    /// </summary>
    public void ResetAll() => running.ToList().ForEach(NotifyEndEffect);

    public void OnBeforeRemovePartyMember(int removeTargetId) =>
        running.FindAll(line => line.OwnerId == removeTargetId || line.TargetId == removeTargetId).ForEach(NotifyEndEffect);

    public void NotifyEndEffect(TargetLineEffect effect)
    {
        // Removal comes first and guards the rest: a second notice for the same line finds
        // nothing, so the line can't enter the queue twice.
        if (running.Remove(effect))
        {
            effect.Reset();
            freeList.Enqueue(effect);
        }
    }

    public void ForceSetProhibitionPeriod()
    {
        // A pause followed at once by its end raises the flag and starts the timer that lowers it.
        ApplicationPause(isNotPause: false);
        ApplicationPause(isNotPause: true);
    }

    public void ApplicationPause(bool isNotPause)
    {
        IsProhibitionPeriod |= !isNotPause;
        // A pause drops a running timer, and its end starts a full one. After a pause that ends at
        // second 10, the flag falls at 10.5; if another pause comes at 10.2 and ends at 11, it
        // falls at 11.5. An end without a pause before it starts no timer.
        prohibition.Disposable = isNotPause && IsProhibitionPeriod ? Observable.Timer(ProhibitionSeconds).Subscribe(static _ => IsProhibitionPeriod = false) : null;
    }

    protected override void Dispose(bool disposing)
    {
        // A battle that ends within the period must not leave the next one without lines.
        prohibition.Dispose();
        IsProhibitionPeriod = false;
        base.Dispose(disposing);
    }

    private TargetLineEffect Create()
    {
        var line = _vfxLineTargetTemplate.Copy(_poolRoot.Transform).GetComponent<TargetLineEffect>()!;
        line.SceneObject.SetActive(false);
        line.Initialize(this);
        return line;
    }
}
