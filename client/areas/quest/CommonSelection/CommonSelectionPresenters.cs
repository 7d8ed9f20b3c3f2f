/*
 * Draws the picker's lists: chapters that fold out their sections, and banners that fold out their
 * quests. A chapter keeps its folded state in its presenter, while a banner's lies in the model's
 * IsOpened, which the banner itself flips. A tap on a section goes through its Owner to
 * CommonQuestSelections, whose collections then change what the lists show.
 */
using Solvane.Quorin.Areas.Quest.Presenters.EventSelection;
using Solvane.Quorin.Areas.Quest.Presenters.Selection;
using Solvane.Quorin.Areas.Quest.Scripts.CommonSelection;
using Solvane.Quorin.Areas.Quest.Scripts.Selection;
using Solvane.Quorin.Features.UI;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.Quest.Presenters.CommonSelection;

public sealed class ChapterListPresenter : RowListPresenter<ChapterElement, ChapterElementPresenter>;

public sealed class SectionListPresenter : RowListPresenter<SectionElement, SectionElementPresenter>;

public sealed class CommonEventQuestBannersPresenter : RowListPresenter<ICommonQuestBanner, CommonEventQuestBannerPresenter>;

/// <summary>A chapter, which folds out its sections.</summary>
public sealed class ChapterElementPresenter : SolvanePresenterBase<ChapterElement>
{
    /// <summary>
    /// Starts as false, so a chapter begins folded. The model doesn't know of this state.
    /// </summary>
    private readonly ReactiveProperty<bool> isSectionsPanelVisible = new();

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement DifficultyText { get; set; } = null!;

    [Stored]
    public Button SectionsPanelVisibilityToggleButton { get; set; } = null!;

    [Stored]
    public Flip Arrow { get; set; } = null!;

    [Stored]
    public SectionListPresenter SectionList { get; set; } = null!;

    /// <summary>
    /// A difficulty outside these three gives an empty text instead of an exception. The scene uses
    /// this for its difficulty button too.
    /// </summary>
    public static string NameOf(QuestDifficulty difficulty) => difficulty switch
    {
        QuestDifficulty.Normal => Term.Quest.NormalDifficulty.GetTerm(),
        QuestDifficulty.Hard => Term.Quest.HardDifficluty.GetTerm(),
        QuestDifficulty.Extra => Term.Quest.ExtraHardDifficulty.GetTerm(),
        _ => "",
    };

    public override void Initialize(ChapterElement chapter, SceneSharedParameters sceneShared)
    {
        (NameText.Text, DifficultyText.Text) = (chapter.Name, NameOf(chapter.Difficulty));
        // Wraps the finished array because the list takes a reactive collection; nothing here
        // changes its content afterwards.
        SectionList.Initialize(new ReactiveCollection<SectionElement>(chapter.Sections), sceneShared);
        // A ReactiveProperty hands its current value to a new subscriber at once, so the arrow and
        // the list start out folded without a tap.
        isSectionsPanelVisible.Do(isVisible => Arrow.Vertical = isVisible).SubscribeToShow(SectionList).AddTo(LifetimeDisposables);
        isSectionsPanelVisible.SubscribeToImprexPattern(SectionsPanelVisibilityToggleButton.GetComponent<ImprexApplier>(), ImprexPattern.Tertiary, ImprexPattern.Primary)
            .AddTo(LifetimeDisposables);
        ScrollJumper.JumpWhenOpened(this, isSectionsPanelVisible);
        SectionsPanelVisibilityToggleButton.SubscribeTap(sceneShared.CanUserInput, () => isSectionsPanelVisible.Value = !isSectionsPanelVisible.Value).AddTo(LifetimeDisposables);
    }
}

public sealed class SectionElementPresenter : SolvanePresenterBase<SectionElement>
{
    [Stored]
    public TextElement SectionName { get; set; } = null!;

    [Stored]
    public Button Button { get; set; } = null!;

    public override void Initialize(SectionElement section, SceneSharedParameters sceneShared)
    {
        SectionName.Text = Term.Quest.SectionName.GetTermFormat(section.SectionNo);
        // The call empties the model's Chapters, so the tap takes away the list in which this
        // section stands.
        Button.SubscribeTap(sceneShared.CanUserInput, () => section.Owner.ChangeToMainQuestSelection(section)).AddTo(LifetimeDisposables);
    }
}

/// <summary>An event's banner over its quests, which are made when it is first opened.</summary>
public sealed class CommonEventQuestBannerPresenter : SolvanePresenterBase<ICommonQuestBanner>
{
    [Stored]
    public EventQuestBannerPresenter Banner { get; set; } = null!;

    [Stored]
    public QuestListPresenter QuestList { get; set; } = null!;

    public override void Initialize(ICommonQuestBanner banner, SceneSharedParameters sceneShared)
    {
        Banner.Initialize(banner, sceneShared);
        banner.IsOpened.SubscribeToShow(QuestList).AddTo(LifetimeDisposables);
        ScrollJumper.JumpWhenOpened(this, banner.IsOpened);
        // FirstAsync waits for the first true and then ends, so the quests are made at most once,
        // and closing and reopening the banner shows the same entries. Filling a collection here
        // matters, since banner.QuestList makes new entries on each enumeration. A banner that is
        // already open when it is bound is filled at once.
        banner.IsOpened.FirstAsync(static isOpened => isOpened)
            .Subscribe(_ => QuestList.Initialize(new ReactiveCollection<IQuestListElement>(banner.QuestList), sceneShared))
            .AddTo(LifetimeDisposables);
    }
}
