/*
 * Keeps the figure and its bubble in step with navigation. ArriveAsync hides both, hooks the
 * bubble's Reset into the shared NaviCharaCamp model and loads the figure for the id in the
 * arguments. Enter and OnStay show the figure and start the talk; OnLeave empties the model,
 * unhooks the bubble and ends the loop.
 */
using System.Globalization;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Shared.Scripts.NaviChara;
using Solvane.Quorin.Features.SpineFigure;

namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <param name="naviCharaFigureId">Who shall stand there: one of <see cref="Share.Enums.NaviCharaFigureId"/> or the category of a craft.</param>
public class NaviCharaCampSceneArgs(int naviCharaFigureId) : SceneArgsBase(SceneNames.NaviCharaCamp)
{
    public int NaviCharaFigureId { get; } = naviCharaFigureId;

    /// <summary>
    /// Two arguments are equal when they ask for the same figure; the hash code uses the same id,
    /// as equality requires.
    /// </summary>
    public override bool Equals(object? other) => other is NaviCharaCampSceneArgs args && args.NaviCharaFigureId == NaviCharaFigureId;

    public override int GetHashCode() => NaviCharaFigureId;
}

/// <summary>Stands behind a hub screen with the character who greets the player there.</summary>
public class NaviCharaCampScene : SolvaneSceneBase
{
    private bool isFigureReady;

    [Stored]
    public NaviCharaCampMessagePanelPresenter NaviCharaCampMessagePanelPresenter { get; set; } = null!;

    [Stored]
    public NaviCharaFigure NaviCharaFigure { get; set; } = null!;

    public override IEnumerable<SceneArgsBase> RequiredScenes => [];

    private static NaviCharaCamp Model => ApplicationContext.Current.NaviCharaCamp;

    private VisibilityReactiveProperty PanelVisibility => NaviCharaCampMessagePanelPresenter.Element.Visibility;

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        Greet(options);
        return base.Enter(options);
    }

    public override IObservable<Unit> OnStay(NavigationOptions options)
    {
        Greet(options);
        return base.OnStay(options);
    }

    public override IObservable<Unit> OnLeave(NavigationOptions options)
    {
        // Lets the next SetNaviCharaCampMessages through, which is ignored while this is false
        // unless the caller insists.
        Model.IsLeaved = true;
        Model.ClearMessages();
        // Messages set from now on must not reset a bubble whose screen was left.
        Model.SetOnSetMessages(static () => { });
        EndMessages();
        return base.OnLeave(options);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        var key = SetUp();
        if (isFigureReady)
        {
            return NaviCharaFigure.SetNaviCharacter(key);
        }

        // Set before loading, as Initialize subscribes to NaviCharacter at once and a second call
        // would subscribe again.
        isFigureReady = true;
        return NaviCharaFigure.Initialize(key);
    }

    protected override void InitializeCore() => NaviCharaCampMessagePanelPresenter.Initialize(Model, SceneShared);

    private void Greet(NavigationOptions options)
    {
        NaviCharaCampMessagePanelPresenter.NaviCharaFigure = NaviCharaFigure;
        NaviCharaCampMessagePanelPresenter.StartMessage(options.IsReturn);
        NaviCharaFigure.SceneObject.SetActive(true);
    }

    /// <summary>Readies the scene for another character, whose key it returns.</summary>
    private string SetUp()
    {
        var figureId = ((NaviCharaCampSceneArgs)RawArg!).NaviCharaFigureId;
        Model.SetOnSetMessages(() => NaviCharaCampMessagePanelPresenter.Reset(figureId));
        PanelVisibility.Value = Visibility.Hidden;
        NaviCharaFigure.SceneObject.SetActive(false);
        // The key becomes part of the bundle name, such as spine_navi_12 for 12, so it must not
        // depend on the culture.
        return figureId.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>A bubble that was never seen doesn't notice that it is hidden, so it must be shown for that.</summary>
    private void EndMessages()
    {
        // The loop from StartMessage ends when the panel is disabled, which a change from Hidden
        // to Hidden wouldn't cause.
        if (PanelVisibility.Value == Visibility.Hidden)
        {
            PanelVisibility.Value = Visibility.Visible;
            PanelVisibility.Value = Visibility.Hidden;
        }
    }
}
