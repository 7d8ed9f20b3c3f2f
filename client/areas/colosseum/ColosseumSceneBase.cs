using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Data.Colosseum;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.Render;

namespace Solvane.Quorin.Areas.Colosseum.Scenes;

/// <summary>A screen of the colosseum, before its arena.</summary>
public abstract class ColosseumSceneBase : CampSceneBase
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    protected static ColosseumContextInfo Context => ColosseumContextInfo.Current;

    protected static INavigationService Navigation => NavigationService.Current;

    /// <summary>A sword shows the way back.</summary>
    internal static Sprite? BackButtonSprite => Resources.Load<Sprite>("Textures/Colosseum/colosseum_btn_back");

    /// <summary>The arena lies behind all of them.</summary>
    public override IObservable<Unit> OnCompletedLoadLevel() => ShowArena(this).SelectMany(_ => base.OnCompletedLoadLevel());

    /// <summary>Puts a scene before the arena.</summary>
    internal static IObservable<Unit> ShowArena(SolvaneSceneBase scene) => BackgroundSetter.LoadAsync(scene, "textures_background_colosseum/bg_colosseum");

    protected override Sprite? GetTitlebarBackButtonCore() => BackButtonSprite;

    protected override bool CanGlobalBackCore() => base.CanGlobalBackCore() && ApplicationContext.Current.Tutorial!.ColosseumTutorialStatus == ColosseumTutorialStatus.End;

    protected void Link(Button button, Func<SceneArgsBase> scene) => BindClick(button, () => Navigation.NavigateAsync(scene()));
}

/// <summary>What the colosseum's screens say and do in passing.</summary>
internal static class ColosseumDialogs
{
    public static IObservable<Unit> TellAsync(string title, string body) => AskAsync(title, body, cancel: "").ToUnit();

    public static IObservable<bool> AskAsync(string title, string body, string cancel) => NavigationService.Current.PopupAsync<bool>(
        new OkCancelPopUpRedSceneArgs { Title = title, Body = body, OkButtonText = Term.Shared.OK.GetTerm(), CancelButtonText = cancel });

    /// <summary>Gives a value when no navigation runs. News from the server may come in the middle of one.</summary>
    public static IObservable<Unit> WhenSettled() => SolvaneNavigationService.Current?.WaitCurrentNavigationEnd() ?? Observable.ReturnUnit();

    /// <summary>Puts a row for each item in place of those that the panel has.</summary>
    public static void Refill<T>(this PanelBase panel, SolvanePresenterBase<T> template, IEnumerable<T> items, SceneSharedParameters sceneShared)
    {
        panel.Clear();
        foreach (var item in items)
        {
            template.Copy(panel.Transform).Initialize(item, sceneShared);
        }
    }

    public static void ShowRank(this DynamicImage image, int rank) => image.Bind(ColosseumRankMasterCache.ByRank[rank].Icon.LoadSpriteAsync());

    /// <summary>Fills a gauge as far as the points have come from a rank towards the next.</summary>
    public static void ShowProgress(this Gauge gauge, int rank, int point)
    {
        var from = ColosseumRankMasterCache.ByRank[rank].RequirePoint;
        (gauge.MaxValue.Value, gauge.Value.Value) = ColosseumRankMasterCache.GetNext(rank) is { } next ? (next.RequirePoint - from, Math.Max(0, point - from)) : (1, 1);
    }
}
