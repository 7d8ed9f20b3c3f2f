/*
 * Hosts the menu that leads to the character and accessory books. One BookTop is shared between
 * the scene, which has it fetch the counts on arrival, and the presenter, which shows them.
 */
using Solvane.Quorin.Areas.Book.Presenters.BookTop;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;

namespace Solvane.Quorin.Areas.Book.Scenes;

using Solvane.Quorin.Areas.Book.Scripts.BookTop;

public sealed class BookTopSceneArgs() : SceneArgsBase(SceneNames.BookTop);

/// <summary>The way into the two books.</summary>
public sealed class BookTopScene : CampSceneBase
{
    private readonly BookTop bookTop = new();

    [Stored]
    public BookTopPresenter BookTopPresenter { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.CardJob;

    protected override string GetSceneTitleCore() => "圖鑑";

    /// <summary>
    /// The kind of arrival is ignored, so a return is treated like a first visit and the counts are
    /// asked for anew.
    /// </summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => bookTop.UpdateBadgeInfo();

    protected override void InitializeCore() => BookTopPresenter.Initialize(bookTop, SceneShared);
}
