namespace Solvane.Quorin.Features.Spectacle.Builder;

/// <summary>A figure on stage with all that hangs on it. It waits, shows off or is summoned.</summary>
public sealed class SkeletonObject : ScriptComponent
{
    private const string SummonName = "summon";
    private const float AppealMix = 0.2f;

    private readonly Subject<SpectacleAnimationType> stateEnds = new();
    private readonly Subject<ClipEvent> events = new();
    private readonly ReactiveProperty<SpectacleAnimationType> currentAnimation = new(SpectacleAnimationType.None);
    private SpectacleSummonReversalType reversalType;
    private Vector3 correctedPosition;

    /// <summary>The figure itself; one that couldn't be built has none and does nothing.</summary>
    public SkeletonAnimation? SkeletonAnimation { get; private set; }

    /// <summary>Further figures that follow its bones.</summary>
    public IReadOnlyList<SkeletonAnimation> Options { get; private set; } = [];

    public IReadOnlyList<SceneObject> Effects { get; private set; } = [];

    public SceneObject? MagicSquare { get; set; }

    public IReadOnlyReactiveProperty<SpectacleAnimationType> CurrentAnimation => currentAnimation;

    /// <summary>Where the figure stands, without the correction that its art needs.</summary>
    public Vector3 RootPosition
    {
        get => Transform.LocalPosition - correctedPosition;
        set => Transform.LocalPosition = value + correctedPosition;
    }

    public void SetUp(
        SkeletonAnimation parent,
        IReadOnlyList<SkeletonAnimation> options,
        IReadOnlyList<SceneObject> effects,
        Vector3 position,
        SpectacleSummonReversalType reversalType)
    {
        (SkeletonAnimation, Options, Effects) = (parent, options, effects);
        (correctedPosition, this.reversalType) = (position, reversalType);
        parent.AnimationEvent += (_, entry) => events.OnNext(entry);
        parent.Completed += (track, _) => Complete(parent.GetAnimation(track));
        if (HasSummon(parent))
        {
            parent.Skeleton!.Data.SetMix(NameOf(SpectacleAnimationType.Wait), SummonName, 0);
            parent.Skeleton.Data.SetMix(SummonName, SummonName, 0);
        }
    }

    /// <param name="isFriendSide">The side on which the figure stands; without one it keeps its direction.</param>
    public void PlayWait(bool? isFriendSide = null)
    {
        if (SkeletonAnimation is not null)
        {
            SetReverse(isFriendSide);
            SetState(SpectacleAnimationType.Wait, true);
        }
    }

    /// <summary>Shows off, at once; the stream gives a value at each end of that and never ends itself.</summary>
    public IObservable<Unit> PlayAppealAsync(bool? isFriendSide, bool withOptions)
    {
        if (SkeletonAnimation is null)
        {
            return Observable.ReturnUnit();
        }

        if (!withOptions)
        {
            HideOptions();
        }

        SetReverse(isFriendSide);
        ChangeDefaultMix(AppealMix);
        SetState(SpectacleAnimationType.Appeal, false);
        return stateEnds.Where(static type => type == SpectacleAnimationType.Appeal).Do(_ => ShowOptions()).ToUnit();
    }

    /// <inheritdoc cref="PlaySummonWithoutReversingAsync"/>
    public IObservable<Unit> PlaySummonAsync(bool isFriendSide) => PlaySummonCoreAsync(isFriendSide);

    /// <summary>Appears, at once. A figure that doesn't know how shows off instead.</summary>
    public IObservable<Unit> PlaySummonWithoutReversingAsync() => PlaySummonCoreAsync(null);

    public void SetState(SpectacleAnimationType animationType, bool loop)
    {
        var name = NameOf(animationType);
        SkeletonAnimation!.SetAnimation(0, name, loop);
        currentAnimation.Value = animationType;
        foreach (var option in Options)
        {
            option.SetAnimation(0, name, true);
        }
    }

    public void SetReverse(bool? isFriendSide)
    {
        if (isFriendSide is { } side)
        {
            var reversing = side ? SpectacleSummonReversalType.ReverseOnFriendSide : SpectacleSummonReversalType.ReverseOnEnemySide;
            Transform.LocalScale = new(reversalType.HasFlag(reversing) ? -1 : 1, 1, 1);
        }
    }

    public void ChangeDefaultMix(float defaultMix)
    {
        foreach (var figure in Options.Prepend(SkeletonAnimation!))
        {
            figure.Skeleton!.Data.DefaultMix = defaultMix;
        }
    }

    /// <summary>Moments at which the figure's clips start something. Without a name, any of them counts.</summary>
    public IObservable<Unit> StartAsObservable(string? name) => Marks(name, "start");

    /// <inheritdoc cref="StartAsObservable"/>
    public IObservable<Unit> EndAsObservable(string? name) => Marks(name, "end");

    private static bool HasSummon(SkeletonAnimation figure) => figure.Skeleton!.Data.FindAnimation(SummonName) is not null;

    private static string NameOf(SpectacleAnimationType type) => type switch
    {
        SpectacleAnimationType.Wait => "wait",
        SpectacleAnimationType.Appeal => "appeal",
        SpectacleAnimationType.Summon => SummonName,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };

    private IObservable<Unit> PlaySummonCoreAsync(bool? isFriendSide)
    {
        if (SkeletonAnimation is null)
        {
            return Observable.ReturnUnit();
        }

        if (!HasSummon(SkeletonAnimation))
        {
            return PlayAppealAsync(isFriendSide, withOptions: false);
        }

        HideOptions();
        SetReverse(isFriendSide);
        SetState(SpectacleAnimationType.Summon, false);
        return stateEnds.Where(static type => type == SpectacleAnimationType.Summon).ToUnit();
    }

    /// <summary>A summoned figure stays as it is; one that has shown off waits again.</summary>
    private void Complete(string? name)
    {
        if (name == SummonName)
        {
            stateEnds.OnNext(SpectacleAnimationType.Summon);
        }
        else if (name == NameOf(SpectacleAnimationType.Appeal))
        {
            SetState(SpectacleAnimationType.Wait, true);
            stateEnds.OnNext(SpectacleAnimationType.Appeal);
        }
    }

    private IObservable<Unit> Marks(string? name, string text) =>
        events.Where(entry => (name is null || entry.Name == name) && entry.Text.Trim() == text).ToUnit();

    private void ShowOptions()
    {
        foreach (var option in Options)
        {
            option.GetComponent<SkeletonChild>()!.Activate();
        }
    }

    private void HideOptions()
    {
        foreach (var option in Options)
        {
            option.GetComponent<SkeletonChild>()!.Disactivate();
        }
    }
}
