using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Share.Responses.Quest;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <param name="withFetch">The events are asked for even if that was done within the last minute.</param>
public sealed class EventQuestSelectionSceneArgs(bool withFetch) : SolvaneSceneArgsBase(SceneNames.EventQuestSelection)
{
    public bool WithFetch => withFetch;

    /// <summary>Opens on the quests that take a ticket. Follows the player to the other tab.</summary>
    public bool IsTicket { get; set; }
}

public sealed class EventQuestDifficultySelectionSceneArgs(
    EventQuestGroupMasterResponse eventMaster, LazyObservable<Sprite?> banner, LazyObservable<Sprite?>? timerFrame, bool isTicketQuest)
    : SolvaneSceneArgsBase(SceneNames.EventQuestDifficultySelection)
{
    /// <summary>For an event, with its own pictures.</summary>
    public EventQuestDifficultySelectionSceneArgs(EventQuestGroupMasterResponse eventMaster)
        : this(eventMaster, QuestSprites.Lazily(eventMaster.EventBanner), QuestSprites.Lazily(eventMaster.EventTimeFrame), isTicketQuest: false)
    {
    }

    public EventQuestGroupMasterResponse EventMaster => eventMaster;

    public LazyObservable<Sprite?> Banner => banner;

    public LazyObservable<Sprite?>? TimerFrame => timerFrame;

    public bool IsTicketQuest => isTicketQuest;

    public int? ArticleId => eventMaster.ArticleId;

    public EventCalendarArticleType? ArticleType => eventMaster.ArticleType;
}

public sealed class DailyEventQuestSelectionPopupSceneArgs() : PopupSceneArgsBase(SceneNames.DailyQuestSelectionPopup);
