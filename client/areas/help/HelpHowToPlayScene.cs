/*
 * Lists the chapters of how to play in order of their ids, with their pages from HelpMasterCache.
 * It uses the same chapter panels as the FAQ, but builds each Help without a contact function, so
 * the articles opened here don't offer contact. Pictures are named by chapter, such as Chapter3
 * for id 3.
 */
using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Data.Help;

namespace Solvane.Quorin.Areas.Menu.Scenes;

public class HelpHowToPlaySceneArgs() : SceneArgsBase(SceneNames.HelpHowToPlay);

/// <summary>How to play, chapter by chapter.</summary>
public class HelpHowToPlayScene : MenuPageSceneBase
{
    [Stored]
    public HelpChapterCollectionPresenter CollectionPresenter { get; set; } = null!;

    protected override void InitializeCore() => CollectionPresenter.Initialize(
        new ReactiveCollection<HelpChapterPanelPresenterArgs>(HelpChapterMasterCache.All.OrderBy(static chapter => chapter.ChapterId).Select(static chapter =>
            new HelpChapterPanelPresenterArgs(chapter.ChapterName, $"Chapter{chapter.ChapterId}", [.. HelpMasterCache.ByChapterId[chapter.ChapterId].Select(static page => new Help(page))]))),
        SceneShared);
}
