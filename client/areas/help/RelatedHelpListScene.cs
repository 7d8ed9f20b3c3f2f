/*
 * Shows the articles that belong to one RelatedHelpId, grouped by chapter in a scrolling list.
 * InitializeCore binds the OK button and sets up the presenter without any articles, and Fill
 * later passes it the id from the arguments. The scene leaves the grouping and the lookups to
 * RelatedHelpListPresenter.
 */
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <param name="relatedHelpId">Which articles to offer.</param>
public class RelatedHelpListSceneArgs(int relatedHelpId) : SceneArgsBase(SceneNames.RelatedHelpList)
{
    public int RelatedHelpId { get; set; } = relatedHelpId;
}

/// <summary>The articles of help that belong to something, by their chapters.</summary>
public class RelatedHelpListScene : CampSceneBase
{
    [Stored]
    public Button OkButton { get; set; } = null!;

    [Stored]
    public ScrollViewer ScrollRect { get; set; } = null!;

    [Stored]
    public RelatedHelpListPresenter RelatedHelpListPresenter { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasTitlebar => false;

    public override bool HasUniqueBackButton => true;

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        // Runs on every entry, before the base starts its own part, even when Fill leaves the
        // articles as they are.
        ScrollRect.ResetScrollPosition();

        return base.Enter(options);
    }

    protected override void InitializeCore()
    {
        BindClick(OkButton, static () => NavigationService.Current.NavigateBackAsync(Unit.Default).ToUnit());
        RelatedHelpListPresenter.Initialize(Unit.Default, SceneShared);
    }

    protected override void Fill(Arrival arrival)
    {
        // On other arrivals the presenter still holds its articles, so they aren't looked up and
        // grouped again.
        if (arrival == Arrival.Anew)
        {
            RelatedHelpListPresenter.ShowArticles(((RelatedHelpListSceneArgs)RawArg!).RelatedHelpId);
        }
    }
}
