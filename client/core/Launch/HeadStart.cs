using System.Collections;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Data;
using Solvane.Quorin.Features.SpineFigure;

namespace Solvane.Quorin.Core;

/// <summary>
/// Uses the time of the logos for what the screens after them would have to wait for. Nothing depends on it:
/// what isn't ready in time is made when it is needed.
/// </summary>
internal static class HeadStart
{
    private const float PressSeconds = 0.2f;

    private static readonly Logger logger = new(nameof(HeadStart));

    /// <summary>One thing after the other, or they would get in each other's way and the logos would stand still.</summary>
    public static IEnumerator Run()
    {
        yield return null;
        yield return ServerAddresses.PrepareAsync().ToWait();
        yield return Observable.OnAnotherThread(Rehearse).Catch(static (Exception error) =>
        {
            logger.Warning(error);
            return Observable.ReturnUnit();
        }).ToWait();
        yield return SceneManager.Foresee("TitleWithLoading", "TitleWithUsePolicy", "Background", "PopupPresenter", "HeaderFooterMenu", "HomeMain");
        yield return Observable.InTurn(
            static () => Resources.Load<CommonObjectSettings>(CommonObject.SettingsPath + CommonObject.SettingsFileName),
            static () => Resources.Load<SceneObject>("Prefabs/Figures/Avatar"),
            static () => _ = Header.Instance,
            static () => _ = Footer.Instance).ToWait();
        yield return RehearseButton();
        yield return Shader.WarmUpAll();
    }

    /// <summary>What takes longer than a frame the first time, and needs neither pictures nor scene objects.</summary>
    private static void Rehearse()
    {
        _ = Device.Reachability;
        Resources.Load<SoundClip>("Sounds/Music/Title");
        Resources.Load<SoundClip>("Sounds/Music/Home");
        Resources.Load<AnimatorController>("Animations/AvatarSword");

        // It has no pictures of its own, which only the main thread may load.
        Resources.Load<SkeletonData>("Figures/Avatar/Face");
        AvatarAction.GetActionState("");
        RehearseStreams(Unit.Default);
        RehearseStreams(true);
        RehearseStreams(1);
        RehearseStreams(1L);
        InitialDataLoader.Rehearse();
    }

    /// <summary>A button outside of any canvas takes its style and is pressed. Nobody sees it, and since it isn't let go, nobody hears it.</summary>
    private static IEnumerator RehearseButton()
    {
        yield return null;
        var button = Resources.Load<SceneObject>("Shared/Button")!.Copy();
        using var end = Disposable.Create(() => EngineObject.Destroy(button));
        yield return Wait.Frames(2);
        UIEvents.PointerDown.Send(button, new(null));
        yield return Wait.Seconds(PressSeconds);
    }

    /// <summary>Operators can't be compiled ahead for kinds of values, only for classes.</summary>
    private static void RehearseStreams<T>(T value)
    {
        var none = Observable.Throw<T>(new TimeoutException()).Catch(Observable.Empty<T>());
        var values = Observable.Defer(() => Observable.Return(value)).StartWith(value).Concat(none).Merge(none)
            .Where(static _ => true).Do(static _ => { }).DistinctUntilChanged().Skip(0).Take(1);
        values.SelectMany(_ => values).CombineLatest(values, static (_, _) => true).Subscribe();
        values.Select(_ => values).Switch().Select(static _ => true).Subscribe();
        values.ToUnit().SelectMany(_ => values).SelectMany(static _ => Observable.ReturnUnit()).Subscribe();
    }
}
