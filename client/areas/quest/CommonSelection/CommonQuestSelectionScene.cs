/*
 * Binds the tabs, lists and buttons of the room quest picker to one CommonQuestSelections model.
 * ArriveAsync fills the model from the args, taps go to the model's methods, and its reactive
 * properties drive the texts, the button bar and the slide between lists. The choice itself is
 * made in CommonBattleQuest, which navigates back with a result; ChooseAsync waits for that result
 * and either hands it on, opens the growth menu or does nothing.
 */
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Quest.Presenters.CommonSelection;
using Solvane.Quorin.Areas.Quest.Presenters.Selection;
using Solvane.Quorin.Areas.Quest.Scripts.CommonSelection;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>Picks the quest of a room.</summary>
public sealed class CommonQuestSelectionScene : QuestSceneBase<CommonQuestSelectionSceneArgs>
{
    /// <summary>
    /// The value is the constant's own name, so renaming it also changes the trigger that SlideIn
    /// publishes, and whatever listens for it has to follow.
    /// </summary>
    public const string CommonQuestSelectionListIn = nameof(CommonQuestSelectionListIn);
    public const string CommonQuestSelectionListInBack = nameof(CommonQuestSelectionListInBack);

    private readonly CommonQuestSelections model = new();

    [Stored]
    public TabGroupPresenter Tab { get; set; } = null!;

    [Stored]
    public ChapterListPresenter ChapterList { get; set; } = null!;

    [Stored]
    public QuestListPresenter QuestList { get; set; } = null!;

    [Stored]
    public CommonEventQuestBannersPresenter EventQuestBanners { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    [Stored]
    public Button ShowMissionButton { get; set; } = null!;

    [Stored]
    public TextElement ShowMissionButtonText { get; set; } = null!;

    [Stored]
    public Button DifficultySelectionButton { get; set; } = null!;

    [Stored]
    public TextElement DifficultySelectionText { get; set; } = null!;

    [Stored]
    public UIElement RoleLimitationNotify { get; set; } = null!;

    [Stored]
    public UIElement ConsumeTicketNotify { get; set; } = null!;

    [Stored]
    public UIElement NoContentElement { get; set; } = null!;

    [Stored]
    public TextElement NoContentText { get; set; } = null!;

    public override bool IsMiniHeader => true;

    public override bool HasFooter => false;

    public override bool HasFooterHint => false;

    /// <summary>For those who have no room yet. A player who would rather grow their party is led there.</summary>
    public static IObservable<Unit> ChooseAsync(int questId, QuestDifficulty difficulty, bool isGrowable, Func<CommonQuestSelectionResult, IObservable<Unit>> take) => Navigation
        .NavigateWithWaitResultAsync<object?>(new CommonQuestSelectionSceneArgs(questId, difficulty, isGrowable), keepCurrentScene: false)
        .SelectMany(result => result switch
        {
            CommonQuestSelectionResult chosen => take(chosen),
            EquipGrowMenuSceneArgs growth => Navigation.NavigateAsync(growth),
            _ => Observable.ReturnUnit(),
        });

    /// <summary>
    /// Only a new arrival resets the model. Any other one keeps the tab, difficulty and section as
    /// they were and spares the forced fetches in ResetAsync.
    /// </summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival == Arrival.Anew ? model.ResetAsync(Args) : Observable.ReturnUnit();

    protected override void InitializeCore()
    {
        Tab.InitializePages(model.Genre.Value, SceneShared);
        ChapterList.Initialize(model.Chapters, SceneShared);
        QuestList.Initialize(model.Quests, SceneShared);
        EventQuestBanners.Initialize(model.Banners, SceneShared);
        // Skip(1) ignores the first value from the tabs, so only later ones reach ChangeTab. The
        // back button calls ChangeTab with Main because that clears the section and brings the
        // chapters back. For the slide, Pairwise needs two places, so the first one plays nothing.
        // DistinctUntilChanged merges steps that end in the same place: going from an open section
        // to events changes Genre and then clears Section, yet slides once.
        new CompositeDisposable(
            Tab.Chosen<QuestGenre>().Skip(1).Subscribe(model.ChangeTab),
            BackButton.SubscribeTap(CanUserInput, () => model.ChangeTab(QuestGenre.Main)),
            ShowMissionButton.SubscribeTap(CanUserInput, () => model.IsShowMission.Value = !model.IsShowMission.Value),
            model.IsShowMission.SubscribeToText(ShowMissionButtonText, QuestListPanelPresenter.NameOfTurn),
            DifficultySelectionButton.SubscribeClick(CanUserInput, model.SelectDifficultyAsync),
            model.Difficulty.SubscribeToText(DifficultySelectionText, ChapterElementPresenter.NameOf),
            model.EmptyText.Do(text => NoContentElement.Show(text.Length > 0)).SubscribeToText(NoContentText),
            Observable.CombineLatest(model.Genre, model.Section, model.EmptyText, static (genre, section, excuse) => (genre, section, excuse))
                .Subscribe(view => ShowBar(view.genre, isInSection: view.section is not null, isEmpty: view.excuse.Length > 0)),
            model.Genre.CombineLatest(model.Section, PlaceOf).DistinctUntilChanged().Pairwise().SelectMany(SlideIn).Subscribe()).AddTo(LifetimeDisposables);
    }

    /// <summary>Chapters, the quests of a section, events and tickets lie side by side.</summary>
    private static int PlaceOf(QuestGenre genre, SectionElement? section) => genre != QuestGenre.Main ? (int)genre : section is null ? 0 : 1;

    private IObservable<Unit> SlideIn((int Previous, int Current) change)
    {
        // The rows come after this and are laid out where they will rest, which nobody is to see before they slide in.
        Rendering.KeepPicture(frames: 1);
        // Compares the numbers from PlaceOf. Opening a section goes from 0 to 1 and plays the
        // forward trigger; returning to the chapters goes from 1 to 0 and plays the one for going
        // back.
        return SceneShared.TriggerBroker.Publish(change.Current < change.Previous ? CommonQuestSelectionListInBack : CommonQuestSelectionListIn);
    }

    private void ShowBar(QuestGenre genre, bool isInSection, bool isEmpty)
    {
        // Needs no check of the genre, since ChangeTab clears the section on every change of tab.
        BackButton.Show(isInSection);
        DifficultySelectionButton.Show(genre == QuestGenre.Main);
        // On the main tab the switch needs an open section, because chapters list no quests
        // themselves. On the other tabs it goes by EmptyText, so it hides when there is no banner.
        ShowMissionButton.Show(genre == QuestGenre.Main ? isInSection : !isEmpty);
        RoleLimitationNotify.Show(genre != QuestGenre.Main);
        ConsumeTicketNotify.Show(genre == QuestGenre.Ticket);
    }
}
