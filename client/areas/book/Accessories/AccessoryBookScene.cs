using Solvane.Quorin.Areas.Book.Presenters.AccessoryBook;
using Solvane.Quorin.Areas.Book.Scripts.AccessoryBook;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;

namespace Solvane.Quorin.Areas.Book.Scenes;

public sealed class AccessoryBookSceneArgs() : SolvaneSceneArgsBase(SceneNames.AccessoryBook);

/// <summary>The book of all accessories that can be made.</summary>
public sealed class AccessoryBookScene : CampSceneBase
{
    [Stored]
    public AccessoryBookPresenter AccessoryBookPresenter { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.None;

    /// <summary>Not every way here has asked what the player has crafted since.</summary>
    public override IObservable<Unit> PrepareAsync() => ApplicationContext.Current.User.UserAccessoryBook.FetchAsync().SelectMany(_ => base.PrepareAsync());

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options) => (stayVisible ? Observable.ReturnUnit() : ApplicationContext.Current.User.UserAccessoryBook.FetchAsync())
        .Do(_ => AccessoryBookPresenter.Book.Refresh())
        .SelectMany(_ => base.AdaptAsync(stayVisible, options));

    protected override void InitializeCore() => AccessoryBookPresenter.Initialize(new(AccessoryBook.GetAccessoryBookUnits, static (kept, _) => kept), SceneShared);
}
