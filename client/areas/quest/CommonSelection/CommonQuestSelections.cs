/*
 * Holds what the room quest picker offers and keeps its lists in step with tab, section and
 * difficulty. ResetAsync has to come first: it stores Args, which the CommonBattleQuest entries
 * read, loads the caches and then calls ChangeTab with the remembered tab. ChangeTab fills
 * Chapters or Banners, and opening a section through ChangeToMainQuestSelection swaps the chapters
 * for Quests. SelectDifficultyAsync goes through ChangeTab again and then looks for the section
 * that was open.
 */
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts.EventSelection;
using Solvane.Quorin.Areas.Quest.Scripts.Selection;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.CommonSelection;

/// <summary>The quests of one section of the main quest that can be played in a room.</summary>
public sealed record SectionElement(int WorldId, int AreaId, int SectionNo, IBattleQuestMasterResponse[] BattleQuests, CommonQuestSelections Owner);

/// <summary>
/// One area at one difficulty. Its sections run from the highest number down, and
/// CreateChapterElements leaves out those without quests.
/// </summary>
public sealed record ChapterElement(string Name, QuestDifficulty Difficulty, SectionElement[] Sections);

/// <summary>All that can be chosen for a room: chapters with their sections, events, and what tickets open. One list is filled at a time.</summary>
public sealed class CommonQuestSelections
{
    private const string QuestGenreCacheKey = "QuestGenreCacheKey";

    public CommonQuestSelectionSceneArgs Args { get; private set; } = null!;

    public ReactiveProperty<QuestGenre> Genre { get; } = new(QuestGenre.Main);

    public ReactiveProperty<QuestDifficulty> Difficulty { get; } = new();

    public ReactiveProperty<bool> IsShowMission { get; } = new();

    public ReactiveCollection<ChapterElement> Chapters { get; } = [];

    /// <summary>The one whose quests are listed.</summary>
    public ReactiveProperty<SectionElement?> Section { get; } = new();

    public ReactiveCollection<IQuestListElement> Quests { get; } = [];

    public ReactiveCollection<ICommonQuestBanner> Banners { get; } = [];

    /// <summary>Says why the tab has nothing to offer, else it is empty.</summary>
    public ReactiveProperty<string> EmptyText { get; } = new("");

    private static QuestContext Progress => ApplicationContext.Current.User.QuestContext;

    public IObservable<Unit> ResetAsync(CommonQuestSelectionSceneArgs args)
    {
        Args = args;
        // Only Hard and Extra are taken over from the args. Any other value, Normal included,
        // gives way to the difficulty of the player's last place record, or to Normal if that has
        // none. It has to be set before ChangeTab, which builds the chapters from it.
        Difficulty.Value = args.Difficulty is QuestDifficulty.Hard or QuestDifficulty.Extra ? args.Difficulty : Progress.GetUserLastPlaceRecord().Difficulty ?? QuestDifficulty.Normal;
        // Each load waits for the one before it, and ChangeTab comes last because it reads the
        // event and ticket cache at once. If a load fails, ChangeTab doesn't run and the lists
        // stay as they were.
        return QuestTicket.RegisterUserQuestTicketCache()
            .SelectMany(static _ => EventAndTicketQuestGroupCache.FetchAsync(forceFetch: true))
            .SelectMany(static _ => RareMonsterGroupCache.FetchAsync(forceFetch: true))
            .Do(_ => ChangeTab((QuestGenre)Preferences.GetInt(QuestGenreCacheKey, (int)QuestGenre.Main)));
    }

    /// <summary>The next visit begins on the same tab.</summary>
    public void ChangeTab(QuestGenre tab)
    {
        var isReleased = !EventQuestSelection.CheckIsNotReleasedMultiPlay();
        Preferences.SetInt(QuestGenreCacheKey, (int)tab);
        (Genre.Value, IsShowMission.Value) = (tab, false);
        // Genre has to be set by now, as this call reads it to decide whether to build the
        // chapters.
        ChangeToMainQuestSelection(null);
        IEnumerable<ICommonQuestBanner> banners = tab switch
        {
            QuestGenre.Event => EventAndTicketQuestGroupCache.EventQuestAll
                .Where(static quest => quest.Master.AvailableType != EventQuestAvailableType.EventHiddenButEnterable)
                .Select(quest => new CommonEventQuestBanner(quest, this)),
            QuestGenre.Ticket => EventAndTicketQuestGroupCache.TicketQuestAll.Select(quest => new CommonTicketQuestBanner(quest, this)),
            _ => [],
        };
        // A locked banner stays even without quests, while an unlocked one needs at least one that
        // can be played in a room. Until multiplayer is released no banner gets through.
        Banners.Refill(banners.Where(banner => isReleased && banner.HasAnyTickets && (!banner.IsUnlocked || banner.QuestList.Any())));
        // Comes after both refills because it counts both lists; one chapter or banner is enough
        // to leave the text empty. Otherwise a missing release is told before the reasons that
        // depend on the tab.
        EmptyText.Value = Chapters.Count + Banners.Count > 0 ? ""
            : !isReleased ? tab == QuestGenre.Main ? "走完主線第1章，\n就能組隊出任務。" : "走完主線第1章，\n活動任務就會開放。"
            : tab == QuestGenre.Main ? "這個難度沒有可以組隊的任務。"
            : "這裡還沒有可以組隊的任務。";
    }

    /// <param name="section">None goes back to the chapters.</param>
    public void ChangeToMainQuestSelection(SectionElement? section)
    {
        Section.Value = section;
        // The chapters are built anew only for the main tab without a section. With a section they
        // make room for its quests, and on the other tabs both lists end up empty.
        Chapters.Refill(section is null && Genre.Value == QuestGenre.Main ? CreateChapterElements() : []);
        Quests.Refill((section?.BattleQuests ?? []).Select(quest => new CommonBattleQuest(quest, this)));
    }

    /// <summary>An open section stays open if the new difficulty has it.</summary>
    public IObservable<Unit> SelectDifficultyAsync() => NavigationService.Current
        .PopupAsync<QuestDifficulty>(new CommonQuestDifficultySelectionPopupSceneArgs(Section.Value, Difficulty.Value))
        .Do(difficulty =>
        {
            // ChangeTab clears the section and the mission switch, so both are remembered first.
            // The old section holds quests of the old difficulty, so its counterpart is sought
            // among the new chapters by AreaId and SectionNo. If no section was open, the sought
            // values are null and match nothing, and the chapters stay.
            var (shown, showsMissions) = (Section.Value, IsShowMission.Value);
            Difficulty.Value = difficulty;
            ChangeTab(QuestGenre.Main);
            IsShowMission.Value = showsMissions;
            if (Chapters.SelectMany(static chapter => chapter.Sections).FirstOrDefault(section => (section.AreaId, section.SectionNo) == (shown?.AreaId, shown?.SectionNo)) is { } same)
            {
                ChangeToMainQuestSelection(same);
            }
        })
        .ToUnit();

    /// <summary>Those of an event that can be played in a room, the latest first.</summary>
    public IEnumerable<IQuestListElement> QuestsOf(EventQuestGroupMasterResponse group, bool isTicketQuest) =>
        from offer in @group.UnlockedQuests
        let quest = QuestMasterCache.IBattleQuestMasterByQuestIdAndDifficulty.GetValueOrDefault((offer.QuestId, offer.Difficulty))
        where quest is not null && CommonBattleQuest.IsForRooms(quest)
        orderby quest.QuestNo descending
        select new CommonBattleQuest(quest, this, offer, isTicketQuest);

    /// <summary>
    /// Keeps quests that are made for rooms and whose state for this player is above Lock, so a
    /// section may end up with none.
    /// </summary>
    private IEnumerable<IBattleQuestMasterResponse> GetBattleQuestMaster(MainQuestGroup group) =>
        QuestMasterCache.IBattleQuestMasterByQuestGroupIdAndDifficulty[(group.GroupId, Difficulty.Value)]
            .Where(static quest => CommonBattleQuest.IsForRooms(quest) && Progress.GetUserQuestStatus(quest.QuestId, quest.Difficulty).State > QuestState.Lock);

    /// <summary>
    /// Groups twice: first into sections, then, once empty ones are dropped, into chapters by world
    /// and area. GroupBy keeps the order in which keys first appear, so the descending sort holds
    /// for both levels. With sections (1,1,1), (1,1,2) and (1,2,1), the first chapter is area 2
    /// with section 1, the second is area 1 with sections 2 and 1.
    /// </summary>
    private ChapterElement[] CreateChapterElements() =>
    [
        .. MainQuestMasterCache.All
            .GroupBy(static group => (group.WorldId, group.AreaId, group.SectionNo))
            .OrderByDescending(static groups => groups.Key)
            .Select(groups => new SectionElement(
                groups.Key.WorldId, groups.Key.AreaId, groups.Key.SectionNo, [.. groups.SelectMany(GetBattleQuestMaster).OrderByDescending(static quest => quest.QuestId)], this))
            .Where(static section => section.BattleQuests.Length > 0)
            .GroupBy(static section => (section.WorldId, section.AreaId))
            .Select(area => new ChapterElement(MainQuestWorldMapMasterCache.ByWorldId[area.Key.WorldId].AreasByAreaId[area.Key.AreaId].Name, Difficulty.Value, [.. area])),
    ];
}
