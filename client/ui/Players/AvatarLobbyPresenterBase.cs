using Solvane.Quorin.Features.SpineFigure;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.User;
using Solvane.Tools;
using Talmet.Mathematics;

namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>
/// Some other players on a panel, as avatars. They stand around, wave now and then, and every few seconds some of them take a walk.
/// </summary>
public abstract class AvatarLobbyPresenterBase<TArgs, TResponse> : SolvanePresenterBase<TArgs>
{
    private const float FigureScale = 0.5f;
    private const int FadeFrames = 10;
    private const float MoveInterval = 3;
    private const int OrderStep = 10;
    private const int MaxAvatarNum = 5;

    /// <summary>How much lower each figure stands than the one before.</summary>
    private const float Stagger = 0.06f;

    private static readonly Vector3 OutOfSight = new(100, 100, 0);

    /// <summary>One in six waves.</summary>
    private static readonly WeightedSampleSeed<AvatarActionState> waitMotions =
        new([AvatarActionState.LobbyWave, AvatarActionState.LobbyStand], static motion => motion == AvatarActionState.LobbyWave ? 1 : 5);

    private readonly SerialDisposable moveTimer = new();
    private readonly CompositeDisposable subscribedByAvatarEvent = [];
    private List<AvatarFigure> avatars = [];
    private Camera[] touchCameras = [];
    private bool initializing;

    [Stored]
    public PanelBase BasePanel { get; set; } = null!;

    /// <summary>How far a walking avatar comes in a frame.</summary>
    [Stored]
    public float MoveValue { get; set; } = 0.02f;

    /// <summary>How many walk at the same time.</summary>
    [Stored]
    public int MultipleMoveNum { get; set; } = 2;

    /// <summary>Stands in the middle of the panel and holds the avatars.</summary>
    [Stored]
    public SceneObject AvatarRootObject { get; set; } = null!;

    [Stored]
    public int SortingOrder { get; set; } = 350;

    [Stored]
    public Vector2 Offset { get; set; }

    public IReadOnlyList<AvatarFigure> Avatars => avatars;

    /// <summary>Whether a new set of players takes the place of the old one by itself.</summary>
    protected virtual bool AutoUpdate => true;

    /// <summary>The name under which the avatars are borrowed.</summary>
    protected abstract string AvatarKey { get; }

    /// <summary>Cleared while an avatar does something that a walk would spoil.</summary>
    protected bool IsMovable { get; set; }

    protected TArgs Model { get; private set; } = default!;

    protected SceneSharedParameters SceneShared { get; private set; } = null!;

    /// <summary>Half the panel's width, in the world's units: avatars keep within it.</summary>
    private float Reach => BasePanel.RectTransform.GetWidth() * BasePanel.Transform.LossyScale.X / 2;

    public override void Initialize(TArgs presenterArgument, SceneSharedParameters sceneShared)
    {
        (Model, SceneShared) = (presenterArgument, sceneShared);
        moveTimer.AddTo(LifetimeDisposables);
        subscribedByAvatarEvent.AddTo(LifetimeDisposables);
        touchCameras = [CommonCamera.Instance.MainUICamera];
        Observable.EveryChange(() => BasePanel.RectTransform.GetCenterWorldPosition())
            .Subscribe(origin => AvatarRootObject.Transform.Position = new(origin, 0))
            .AddTo(LifetimeDisposables);
        ToResponse().Where(_ => AutoUpdate).Select(users => InitializeAvatar(users).OrNothing()).Switch().Subscribe().AddTo(LifetimeDisposables);
    }

    /// <summary>Shows other players. Gives one value when they are seen.</summary>
    public IObservable<Unit> InitializeAvatar(TResponse[] users) => Observable.Defer(() =>
    {
        initializing = true;
        var shown = users.Take(MaxAvatarNum).ToArray();
        return Observable.TimerFrames(2)
            .SelectMany(_ => CorrectAvatar(forceCorrect: true))
            .SelectMany(_ => Observable.WhenAll(shown.Select(_ => AvatarFactory.Instance.CreateAvatar(AvatarKey, stencilMaskEnable: false, OutOfSight))))
            .SelectMany(figures => Observable.WhenAll(figures.Zip(shown, Dress)).DefaultIfEmpty().Select(_ => figures))
            .SelectMany(figures => WaitUntilSeen().Select(_ => figures))
            .Do(Place)
            .SelectMany(_ => Fade(avatars, isComing: true))
            .Do(_ =>
            {
                (initializing, IsMovable) = (false, true);
                SetMoveTimer();
            });
    });

    /// <summary>Sends all avatars away. Gives one value when they are gone.</summary>
    /// <param name="forceCorrect">Also those that are only just coming.</param>
    public IObservable<Unit> CorrectAvatar(bool forceCorrect = false)
    {
        if (avatars.Count == 0 || (initializing && !forceCorrect))
        {
            return Observable.ReturnUnit();
        }

        var leaving = avatars;
        avatars = [];
        subscribedByAvatarEvent.Clear();
        moveTimer.Disposable = null;
        return Fade(leaving, isComing: false).SelectMany(_ =>
        {
            foreach (var figure in leaving.Where(static figure => figure.IsAlive))
            {
                figure.SetScale(1);
                figure.SetFlip(false);
                SetAlpha(figure, 1);
                CorrectAvatarProcess(figure);
            }

            Array.ForEach(touchCameras, static camera => QuorinUtility.SafeDelete(camera.GetComponent<PhysicsRaycaster>()));
            return AvatarFactory.Instance.CollectToPool(AvatarKey);
        });
    }

    /// <summary>Each value is a set of players to show.</summary>
    protected abstract IObservable<TResponse[]> ToResponse();

    protected abstract UserResponse ToUserResponse(TResponse response);

    protected abstract void AvatarTouchAction(AvatarFigure instance, int index);

    protected virtual void AddAvatarProcess(AvatarFigure avatar)
    {
    }

    protected virtual void CorrectAvatarProcess(AvatarFigure avatar)
    {
    }

    protected AvatarActionState LotWaitMotion() => waitMotions.Sample();

    private static void SetAlpha(AvatarFigure figure, float alpha) => figure.ColorSetter!.color = figure.ColorSetter.color.WithAlpha(alpha);

    private static IObservable<Unit> Fade(List<AvatarFigure> figures, bool isComing) => Observable.EveryStep().Take(FadeFrames)
        .Do(frame => figures.ForEach(figure =>
        {
            if (figure.IsAlive)
            {
                SetAlpha(figure, (isComing ? frame + 1 : FadeFrames - 1 - frame) / (float)FadeFrames);
            }
        }))
        .TakeLast(1).ToUnit();

    private IObservable<Unit> Dress(AvatarFigure figure, TResponse response)
    {
        var user = ToUserResponse(response);
        return figure.Initialize(user.AvatarInfo, user.DisplayJobId, stencilMaskEnable: false, isHighResolution: false)
            .Do(_ => SetAlpha(figure, 0))
            .SelectMany(static _ => Observable.NextFrame());
    }

    /// <summary>The players may be known before their screen appears.</summary>
    private IObservable<Unit> WaitUntilSeen() => SceneObject.ActiveInHierarchy ? Observable.ReturnUnit() : this.OnEnableAsObservable().Take(1);

    /// <summary>Left and right of the middle in turn.</summary>
    private void Place(AvatarFigure[] figures)
    {
        Array.ForEach(touchCameras, static camera => camera.SceneObject.GetOrAddComponent<PhysicsRaycaster>());
        var random = RandomUtil.RandomFactory();
        for (var i = 0; i < figures.Length; i++)
        {
            var (figure, index) = (figures[i], i);
            var x = Reach * random.Next(1, 50) / 50 * (i % 2 == 0 ? -1 : 1);
            figure.SortingOrder = SortingOrder + (OrderStep * i);
            figure.SetScale(FigureScale);
            figure.Transform.SetParent(AvatarRootObject.Transform, keepWorldPlace: false);
            figure.Transform.LocalPosition = new(x + Offset.X, Offset.Y - (Stagger * i), 0);
            figure.SpineInstance!.GetOrAddComponent<SpineFigureInputReceiver>().OnGestureUpAsObservable()
                .Subscribe(_ => AvatarTouchAction(figure, index)).AddTo(subscribedByAvatarEvent);
            avatars.Add(figure);
            AddAvatarProcess(figure);
            figure.AvatarAction.PlayAction(LotWaitMotion(), true);
        }
    }

    private void SetMoveTimer() => moveTimer.Disposable = Observable.Timer(MoveInterval).Subscribe(_ => Move());

    private void Move()
    {
        if (!IsMovable || avatars.Count == 0)
        {
            SetMoveTimer();
            return;
        }

        var delay = 0;
        foreach (var walker in avatars.Shuffle().Take(MultipleMoveNum))
        {
            Walk(walker, delay);
            delay += RandomUtil.ThreadRandom.Next(20, 60);
        }
    }

    /// <summary>Who comes to the edge of the panel stops there.</summary>
    private void Walk(AvatarFigure figure, int delay)
    {
        var isLeft = RandomUtil.ThreadRandom.Next(2) == 0;
        isLeft = CanStep(figure, isLeft) ? isLeft : !isLeft;
        var hasBegun = false;
        Observable.EveryStep().Where(_ => enabled && SceneObject.ActiveInHierarchy)
            .Skip(delay)
            .Take(RandomUtil.ThreadRandom.Next(40, 100))
            .TakeWhile(_ => CanStep(figure, isLeft))
            .Subscribe(
                _ =>
                {
                    if (!hasBegun)
                    {
                        hasBegun = true;
                        figure.SetFlip(isLeft);
                        figure.AvatarAction.PlayAction(AvatarActionState.Walk, true);
                    }

                    if (IsMovable)
                    {
                        figure.Transform.LocalPosition += new Vector3(isLeft ? -MoveValue : MoveValue, 0, 0);
                    }
                },
                () =>
                {
                    figure.AvatarAction.PlayAction(LotWaitMotion(), true);
                    SetMoveTimer();
                })
            .AddTo(subscribedByAvatarEvent);
    }

    private bool CanStep(AvatarFigure figure, bool isLeft) =>
        figure.IsAlive && Math.Abs(figure.Transform.LocalPosition.X - Offset.X + (isLeft ? -MoveValue : MoveValue)) <= Reach;
}
