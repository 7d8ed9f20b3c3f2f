/*
 * Shows the accessory book and keeps its entries current. InitializeCore hands the presenter the
 * function that builds the entries, Fill loads them for a new visit and merely refreshes them for
 * another kind of arrival, and RenewAsync refreshes them without a request of its own.
 */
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

    /// <summary>
    /// The second function passes its first argument through, so it changes nothing.
    /// </summary>
    protected override void InitializeCore() => AccessoryBookPresenter.Initialize(new(AccessoryBook.GetAccessoryBookUnits, static (kept, _) => kept), SceneShared);

    protected override IObservable<Unit> RenewAsync() => Observable.ReturnUnit().Do(_ => AccessoryBookPresenter.Book.Refresh());

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            AccessoryBookPresenter.Reload();
        }
        else
        {
            AccessoryBookPresenter.Book.Refresh();
        }
    }
}
