/*
 * Builds a stage figure step by step from its build data. StandAsync must finish first, since it
 * sets the skeleton and the figure that the other steps use. AddChildrenAsync then loads options
 * and effects, hangs them on bones and hands all of it to SetUp, while AddMagicSquare only needs
 * the standing figure. A missing figure or option fails the stream, but a missing effect or square
 * is just left out. Discard destroys the root with all that hangs on it.
 */
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Features.Spectacle.Builder;

/// <summary>A figure for the stage while its parts arrive.</summary>
internal sealed class SkeletonObjectAssembly(SkeletonObjectBuildData data, StagePlace place, bool isLocked)
{
    private const string RootBone = "root";

    private SkeletonObject figure = null!;
    private SkeletonAnimation skeleton = null!;

    /// <summary>Puts the bare figure in its place.</summary>
    public IObservable<Unit> StandAsync() => LoadFigure(data.Asset).Do(loaded =>
    {
        skeleton = loaded;
        // An asset named "hero_SkeletonData" gives a root named "hero".
        var root = new SceneObject(data.Asset.AssetName!.Replace("_SkeletonData", "", StringComparison.Ordinal)) { Layer = (int)place.Layer };
        SceneManager.KeepAlive(root);
        // The root is hidden while its parts arrive, and nothing in this class turns it on again.
        root.SetActive(false);
        skeleton.Transform.SetParent(root.Transform, keepWorldPlace: false);
        skeleton.Transform.LocalScale = new(data.Scale);
        StagePlace.Move(skeleton.SceneObject, root.Layer, place.SortingLayer, place.SortingOrder);
        figure = root.AddComponent<SkeletonObject>();
        root.Transform.Position = SkeletonObjectBuilder.BuildPosition;
    }).ToUnit();

    /// <summary>Hangs further figures and effects on it, all at once.</summary>
    public IObservable<SkeletonObject> AddChildrenAsync(bool withEffects)
    {
        var options = data.Options.Select(option => LoadFigure(option.Asset).Do(loaded => Hang(loaded.SceneObject, option, 0)));
        var effects = data.Effects.Where(_ => withEffects).Select(effect => Load(effect.Asset).Select(template => AddEffect(template, effect)));
        return Observable.WhenAll(options).Zip(Observable.WhenAll(effects), (figures, objects) =>
        {
            // Effects whose template was missing came back as null and are dropped here.
            figure.SetUp(skeleton, figures, [.. objects.OfType<SceneObject>()], data.Position, data.ReversalType);
            return figure;
        });
    }

    /// <summary>Lays the square of an element under the figure's feet, as large as it is whatever the figure's size.</summary>
    public SkeletonObject AddMagicSquare(SceneObject? template, float inclination)
    {
        if (template is null)
        {
            return figure;
        }

        var square = template.Copy(skeleton.Transform);
        // Undoes the skeleton's scale: at 0.5 the square gets 2, and 2 times 0.5 is 1 again.
        square.Transform.LocalScale = new(1 / data.Scale);
        // Cancels the correction that RootPosition adds to the figure. With a Y of 3 and a scale
        // of 0.5 the local Y is -6, which the skeleton shrinks to -3.
        square.Transform.LocalPosition = -data.Position / data.Scale;
        square.Transform.LocalEulerAngles = new(inclination, 0, 0);
        foreach (var part in square.DescendantsAndSelf())
        {
            StagePlace.Move(part, (int)place.Layer, place.SortingLayer, place.SortingOrder + 1);
        }

        figure.MagicSquare = square;
        return figure;
    }

    /// <summary>For a figure that nobody waits for any more, or that lacks a part.</summary>
    public void Discard() => EngineObject.Destroy(figure.Alive()?.SceneObject);

    /// <summary>A figure has many parts. Each waits for its turn, so that the picture keeps moving.</summary>
    private static IObservable<T?> Load<T>(QuorinDynamicAsset<T> asset)
        where T : class => Observable.WhenThereIsTime().SelectMany(_ => asset.LoadAsync());

    private IObservable<SkeletonAnimation> LoadFigure(QuorinDynamicAsset<SkeletonData> asset) => Load(asset).Select(loaded =>
    {
        // Thrown inside the Select, so it reaches the subscriber as the stream's error.
        var animation = (loaded ?? throw new FileNotFoundException("A figure for the stage is missing.", asset.AssetPath)).ToSkeletonAnimationInstance();
        animation.Skeleton!.Color = isLocked ? SpectacleCharacter.LockedColor : SpectacleCharacter.UnlockedColor;
        return animation;
    });

    /// <summary>
    /// SetParent adds 1 to the order given here. With a stage order of 10, the figure's renderer
    /// rises by 10, those of an option (order 0) by 11 and those of an effect (order 1) by 12.
    /// </summary>
    private SkeletonChild Hang<T>(SceneObject part, SkeletonChildBuildData<T> child, int order)
        where T : class
    {
        var holder = part.AddComponent<SkeletonChild>();
        holder.SetParent(skeleton, child.FollowBoneName, data.Scale, place.SortingLayer, place.SortingOrder + order, child.DepthOrder, child.IsReversal);
        return holder;
    }

    private SceneObject? AddEffect(SceneObject? template, SkeletonChildBuildData<SceneObject> effect)
    {
        if (template is null)
        {
            Log.Warning($"Child Effect Asset is null,BundleName:{effect.Asset.AssetBundleName},AssetName:{effect.Asset.AssetName},Path:{effect.Asset.AssetPath}");
            return null;
        }

        var part = template.Copy();
        var child = Hang(part, effect, 1);
        Live(child, effect);
        return part;
    }

    /// <summary>Shows an effect during its animations: always, or only from mark to mark, or only between such times.</summary>
    private void Live(SkeletonChild child, SkeletonChildBuildData<SceneObject> effect)
    {
        // An effect on the root bone heeds marks of any name; one on another bone heeds only marks
        // that bear the bone's name.
        var mark = effect.FollowBoneName == RootBone ? null : effect.FollowBoneName;
        // These streams come from the figure's own subjects, so they can be subscribed to before
        // SetUp starts to feed them.
        var (starts, ends) = (figure.StartAsObservable(mark), figure.EndAsObservable(mark));
        var waits = figure.CurrentAnimation.Where(static animation => animation == SpectacleAnimationType.Wait).ToUnit();
        // The target is a set of flags, so one shared bit is enough. All is on from the start,
        // before any animation has been set.
        var isActive = effect.TargetAnimationType == SpectacleAnimationType.All
            ? Observable.Return(true)
            : figure.CurrentAnimation.Select(animation => (effect.TargetAnimationType & animation) != 0).DistinctUntilChanged();
        // Holds the latest answer for the mark handlers below and gives it at once to each new
        // subscriber.
        var flag = new ReactiveProperty<bool>(isActive, false);

        switch (effect.LifeType)
        {
            // Hidden until a start mark comes during a target animation; an end mark, a change to
            // another animation or a return to waiting hides it.
            case SpectacleLifeType.Period:
                On(starts.Where(_ => flag.Value), Restart);
                On(flag.Where(static active => !active).ToUnit().Merge(ends).Merge(waits), child.Disactivate);
                // With All the flag is already true and no wait has come yet, so nothing above has
                // hidden the effect.
                child.Disactivate();
                break;
            // The reverse of Period: shown as the target animation begins, hidden by a start mark
            // and shown anew by an end mark.
            case SpectacleLifeType.Interval:
                On(flag.Where(static active => active).ToUnit(), child.Activate);
                On(ends.Where(_ => flag.Value).Merge(waits), Restart);
                On(flag.Where(static active => !active).ToUnit().Merge(starts), child.Disactivate);
                break;
            default:
                On(flag.Where(static active => active).ToUnit(), child.Activate);
                On(flag.Where(static active => !active).ToUnit(), child.Disactivate);
                break;
        }

        // Tied to the figure, so the handlers go when it is destroyed.
        void On(IObservable<Unit> moments, Action act) => moments.Subscribe(_ => act()).AddTo(figure);

        void Restart()
        {
            // Switching on what is already on would change nothing; off and on again makes the
            // effect play from its beginning.
            child.Disactivate();
            child.Activate();
        }
    }
}
