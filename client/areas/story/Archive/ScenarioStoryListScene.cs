/*
 * Shows the archive of stories as a list of chapters. InitializeCore ties the view to the Chapters
 * of one chapterList, and ArriveAsync updates that same list, so the view needs no second binding.
 */
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Scenario.Presenters;
using Solvane.Quorin.Areas.Scenario.Scripts;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Scenario.Scenes;

public sealed class ScenarioStoryListSceneArgs() : SceneArgsBase(SceneNames.ScenarioStoryList);

/// <summary>All that the story has shown so far, to be seen again.</summary>
public sealed class ScenarioStoryListScene : CampSceneBase
{
    private readonly ScenarioChapterList chapterList = new();

    [Stored]
    public ScenarioChapterListViewPresenter ChapterListView { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.None;

    /// <summary>A story ends below the loading display.</summary>
    public override IObservable<Unit> Enter(NavigationOptions options) =>
        LoadingDisplay.GetSceneChange().Hide().SelectMany(_ => base.Enter(options));

    /// <summary>
    /// The kind of arrival is not looked at, so coming back from a replayed story asks for the
    /// update just as a first visit does.
    /// </summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => chapterList.UpdateAsync();

    protected override void InitializeCore() => ChapterListView.Initialize(chapterList.Chapters, SceneShared);
}
