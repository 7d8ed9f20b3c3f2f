using Solvane.Quorin.Data.Job;
using Solvane.Quorin.Features.SpineFigure;
using Solvane.Quorin.Features.Utility;

namespace Solvane.Quorin.Features.UI;

/// <summary>
/// Lends avatar figures to screens, since they take long to build. A screen borrows them under a key, as a rule its own
/// name, and gives all back at once; a scene does so by itself when the player leaves it.
/// </summary>
public sealed class AvatarFactory
{
    /// <summary>The frames that a new figure needs until its bones have their places.</summary>
    private const int SettlingFrames = 2;

    /// <summary>Out of everyone's sight.</summary>
    private static readonly Vector3 AvatarDefaultPosition = new(-1000, -1000, 0);

    private static AvatarFactory? instance;

    private readonly SceneObject rootObject = new("AvatarFactory");
    private readonly Queue<AvatarFigure> blankAvatars = new();
    private readonly Dictionary<string, List<AvatarFigure>> reservedAvatars = [];

    /// <summary>Ends with the figures that were last built ahead of need.</summary>
    private AsyncSubject<Unit>? filling;

    private AvatarFactory() => SceneManager.KeepAlive(rootObject);

    public static AvatarFactory Instance
    {
        get
        {
            Initialize();
            return instance!;
        }
    }

    private static AvatarFigure AvatarPrefab => field ??= Resources.Load<AvatarFigure>("Spine/Avatar/Avatar")
        ?? throw new FileNotFoundException("The template 'Spine/Avatar/Avatar' is missing.");

    public static void Initialize()
    {
        if (instance?.rootObject.Alive() is null)
        {
            instance = new();
        }
    }

    public static void SetSortingLayer(AvatarFigure avatarFigure, SortingLayer layer)
    {
        var setter = avatarFigure.GetComponent<SortingLayerSetter>()!;
        setter.ApplyChildObjects = true;
        setter.SortingLayer = (int)layer;
    }

    public IObservable<AvatarFigure> CreateAvatar(SolvaneSceneBase useScene, bool stencilMaskEnable, SortingLayer? layer = null) =>
        CreateAvatar(useScene.SceneName, stencilMaskEnable, null, layer);

    /// <summary>Lends a figure at once if one is free, else as soon as one is built. It has to be dressed.</summary>
    public IObservable<AvatarFigure> CreateAvatar(
        string reservationKey, bool stencilMaskEnable, Vector3? initialPosition = null, SortingLayer? layer = null) => Observable.Defer(() =>
    {
        if (!blankAvatars.TryDequeue(out var free))
        {
            return BuildAvatar(stencilMaskEnable).Do(Lend);
        }

        free.SetStencilMaskEnabled(stencilMaskEnable);
        free.ColorSetter!.color = Color.White;
        Lend(free);
        return Observable.Return(free);

        void Lend(AvatarFigure figure)
        {
            GetReserved(reservationKey).Add(figure);
            figure.SceneObject.SetActive(true);
            figure.Transform.Position = initialPosition ?? figure.Transform.Position;
            if (layer is { } chosen)
            {
                SetSortingLayer(figure, chosen);
            }
        }
    });

    /// <summary>Lends several; they come together when all are there.</summary>
    public IObservable<AvatarFigure[]> CreateAvatars(
        SolvaneSceneBase useScene, bool stencilMaskEnable, int num, Vector3? initialPosition = null, SortingLayer? layer = null) =>
        Observable.WhenAll(Enumerable.Range(0, num).Select(_ => CreateAvatar(useScene.SceneName, stencilMaskEnable, initialPosition, layer)));

    /// <summary>
    /// Builds figures ahead of need until there are so many, the lent ones included. If that is under way already, this waits for it.
    /// </summary>
    public IObservable<Unit> CreateAvatarCache(int cacheNum) => Observable.Defer(() =>
    {
        if (filling is { IsCompleted: false })
        {
            return filling.SelectMany(_ => CreateAvatarCache(cacheNum));
        }

        Fill(cacheNum - blankAvatars.Count - reservedAvatars.Values.Sum(static figures => figures.Count)).Subscribe(filling = new());
        return filling;
    });

    public IObservable<Unit> CollectToPool(SolvaneSceneBase scene) => CollectToPool(scene.SceneName);

    /// <summary>Takes back all figures lent under the key.</summary>
    public IObservable<Unit> CollectToPool(string reservationKey) => Observable.Defer(() =>
    {
        if (!reservedAvatars.Remove(reservationKey, out var figures))
        {
            return Observable.ReturnUnit();
        }

        // One that was destroyed with what it stood in is lost.
        figures.RemoveAll(static figure => !figure.IsAlive);
        foreach (var figure in figures)
        {
            figure.Transform.SetParent(rootObject.Transform, keepWorldPlace: false);
            figure.Transform.Position = AvatarDefaultPosition;
            figure.AvatarAction.Reset();
        }

        return Observable.NextFrame().Do(_ => figures.ForEach(Store));
    });

    /// <summary>Each figure begins in a frame of its own, when what all are made of is on its way.</summary>
    private IObservable<Unit> Fill(int missing)
    {
        if (missing <= 0)
        {
            return Observable.ReturnUnit();
        }

        AvatarHelper.FetchAhead();
        return Observable.WhenAll(Enumerable.Range(0, missing).Select(frame =>
            Observable.ReturnUnit().DelayFrames(frame).SelectMany(_ => BuildAvatar(false)).Do(blankAvatars.Enqueue).ToUnit()));
    }

    private void Store(AvatarFigure figure)
    {
        SetAside(figure);
        figure.Undress();
        EngineObject.DestroyImmediate(figure.GetComponentInChildren<SpineFigureInputReceiver>(includeInactive: true));
        figure.SetAdditiveColor(Color.Black);
        SetSortingLayer(figure, SortingLayer.Default);
        figure.GetComponent<SortingLayerSetter>()!.ApplyChildObjects = false;
        blankAvatars.Enqueue(figure);
    }

    private List<AvatarFigure> GetReserved(string key) =>
        reservedAvatars.TryGetValue(key, out var present) ? present : reservedAvatars[key] = [];

    /// <summary>If nobody waits for the figure any more, it goes.</summary>
    private IObservable<AvatarFigure> BuildAvatar(bool stencilMaskEnable)
    {
        var figure = AvatarPrefab.Copy(rootObject.Transform);
        figure.Transform.Position = AvatarDefaultPosition;
        return figure.InitializeUndressed(JobMasterCache.All[0].JobId, stencilMaskEnable)
            .TakeLast(1)
            .DelayFrames(SettlingFrames)
            .Select(_ =>
            {
                SetAside(figure);
                figure.Positions.CacheInitialPositions();
                return figure;
            })
            .EnsureIfEmpty(() => EngineObject.Destroy(figure.Alive()?.SceneObject));
    }

    private static void SetAside(AvatarFigure figure)
    {
        figure.SetScale(1);
        figure.SetFlip(false);
        figure.SetLayer(Layer.Default);
        figure.SceneObject.SetActive(false);
    }
}
