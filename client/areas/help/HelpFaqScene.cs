/*
 * Lists the FAQ chapters in order of their ids, and in a derived scene adds the ways to write to
 * the support. The base joins the two FAQ caches into panel arguments and gives each Help a
 * function that reads IsContactUs. The derived scene overrides that property, so the same list
 * then offers contact in its articles.
 */
using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Data.Help;

namespace Solvane.Quorin.Areas.Menu.Scenes;

/// <param name="isContactUs">The answers offer to write to the support.</param>
public sealed class HelpFaqSceneArgs(bool isContactUs) : SceneArgsBase(SceneNames.HelpFaq)
{
    public bool IsContactUs => isContactUs;
}

public sealed class HelpContactUsSceneArgs() : SceneArgsBase(SceneNames.HelpContactUs);

/// <summary>Questions that players often ask, chapter by chapter.</summary>
public class HelpFaqScene : MenuPageSceneBase
{
    [Stored]
    public HelpChapterCollectionPresenter CollectionPresenter { get; set; } = null!;

    /// <summary>
    /// Missing arguments, or those of another scene, count as false.
    /// </summary>
    protected virtual bool IsContactUs => RawArg is HelpFaqSceneArgs { IsContactUs: true };

    protected override void InitializeCore() => CollectionPresenter.Initialize(
        new ReactiveCollection<HelpChapterPanelPresenterArgs>(FAQChapterMasterCache.All.OrderBy(static chapter => chapter.ChapterId).Select(chapter =>
            new HelpChapterPanelPresenterArgs(chapter.ChapterName, $"Faq{chapter.ChapterId}", [.. FAQMasterCache.ByChapterId[chapter.ChapterId].Select(page => new Help(page, () => IsContactUs))]))),
        SceneShared);
}

/// <summary>The same questions, for those who are about to write to the support.</summary>
public sealed class HelpContactUsScene : HelpFaqScene
{
    private const int CacheArticleId = 2002000210;

    [Stored]
    public Button HowToDeleteCacheButton { get; set; } = null!;

    [Stored]
    public Button ContactUsButton { get; set; } = null!;

    protected override bool IsContactUs => true;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        // This article offers contact too, so a player it doesn't help can go on to the mail
        // popups.
        BindClick(HowToDeleteCacheButton, static () => Help.ShowHelpPopup(new(CacheArticleId, isContactUs: true)));
        // Goes to the mail directly, without an article's subject or the answers the popups
        // collect.
        BindClick(ContactUsButton, static () => new Contact().JumpToMailer());
    }
}
