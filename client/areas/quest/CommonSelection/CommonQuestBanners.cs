/*
 * Lets event and ticket banners fold out inside the room quest picker: opening one flips IsOpened,
 * which CommonEventQuestBannerPresenter watches. Their quests come from
 * CommonQuestSelections.QuestsOf, and the ticket flag they pass tells the two kinds apart.
 */
using Solvane.Quorin.Areas.Quest.Scripts.EventSelection;
using Solvane.Quorin.Areas.Quest.Scripts.Selection;

namespace Solvane.Quorin.Areas.Quest.Scripts.CommonSelection;

/// <summary>A banner that folds out its quests where it stands.</summary>
public interface ICommonQuestBanner : IQuestBanner
{
    ReactiveProperty<bool> IsOpened { get; }

    IEnumerable<IQuestListElement> QuestList { get; }
}

public sealed class CommonEventQuestBanner(EventQuest quest, CommonQuestSelections selections) : EventQuestBanner(quest), ICommonQuestBanner
{
    public ReactiveProperty<bool> IsOpened { get; } = new();

    /// <summary>
    /// The query runs anew each time it is enumerated and makes new CommonBattleQuest entries, so
    /// whoever needs lasting entries has to keep them.
    /// </summary>
    public IEnumerable<IQuestListElement> QuestList => selections.QuestsOf(Master, isTicketQuest: false);

    protected override IObservable<Unit> SelectUnlocked() => IsAvailable ? OpenAsync() : Observable.ReturnUnit();

    /// <summary>
    /// The flip sits in Do, so it happens on subscription and not when the method is called.
    /// </summary>
    protected override IObservable<Unit> OpenAsync() => Observable.ReturnUnit().Do(_ => IsOpened.Value = !IsOpened.Value);
}

public sealed class CommonTicketQuestBanner(TicketQuest quest, CommonQuestSelections selections) : TicketQuestBanner(quest), ICommonQuestBanner
{
    public ReactiveProperty<bool> IsOpened { get; } = new();

    public IEnumerable<IQuestListElement> QuestList => selections.QuestsOf(Master, isTicketQuest: true);

    protected override IObservable<Unit> OpenAsync() => Observable.ReturnUnit().Do(_ => IsOpened.Value = !IsOpened.Value);
}
