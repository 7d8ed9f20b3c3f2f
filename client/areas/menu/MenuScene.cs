/*
 * Shows the menu as a top level scene of the footer. The scene owns one MenuButtonList, hands it
 * to the presenter at the start and refreshes its counts on arrival, so the presenter only reacts.
 * Its arguments may carry a cleaner, which Enter runs once the scene has been entered.
 */
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Shared.Scripts;

namespace Solvane.Quorin.Areas.Shared.Scenes;

public class MenuSceneArgs : SolvaneSceneArgsBase
{
    /// <summary>
    /// For callers with nothing to free, such as a page that leads back to the menu.
    /// </summary>
    public MenuSceneArgs()
        : this(null)
    {
    }

    /// <param name="resourceCleaner">Frees what the former screens held.</param>
    public MenuSceneArgs(Func<IObservable<Unit>>? resourceCleaner)
        : base(SceneNames.Menu, resourceCleaner)
    {
    }
}

/// <summary>The ways to everything that has no button of its own in the footer.</summary>
public class MenuScene : CampSceneBase
{
    private readonly MenuButtonList _model = new();

    [Stored]
    public MenuButtonListPresenter MenuPopupPresenter { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Menu;

    public override bool CanGlobalBackIfEmptySceneStack => true;

    /// <summary>
    /// The cleaner runs only on the way forward, not when coming back or opening as a popup.
    /// Without arguments or without a cleaner, the entry simply completes.
    /// </summary>
    public override IObservable<Unit> Enter(NavigationOptions options) => base.Enter(options)
        .SelectMany(_ => options.HasFlag(NavigationOptions.NavigateBack) || options.HasFlag(NavigationOptions.Popup)
            ? Observable.ReturnUnit()
            : (RawArg as MenuSceneArgs)?.ResourceCleaner?.Invoke() ?? Observable.ReturnUnit());

    /// <summary>
    /// Leads to the home scene and not to the scene before.
    /// </summary>
    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => NavigationService.Current.NavigateAsync(new HomeSceneArgs());

    /// <summary>
    /// Also false while no tutorial state is loaded, as null doesn't match the pattern.
    /// </summary>
    protected override bool CanGlobalBackCore() => ApplicationContext.Current.Tutorial is { IsMainTutorialEnd: true };

    protected override void InitializeCore() => MenuPopupPresenter.Initialize(_model, SceneShared);

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => _model.UpdateBadgeInfo();
}
