/*
 * Finds the quests that drop a material and keeps the rows of the difficulty on show.
 * SearchAndNavigate asks the server and then picks one of three ways: to the list of quests, to a
 * message that there are none, or to an offer to open the event calendar. An instance serves the
 * list itself: Refresh takes the quests and picks a difficulty, and ChangeList rebuilds the rows
 * from them.
 */
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts.Selection;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Share.Responses.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>The quests that drop a material, one difficulty at a time.</summary>
public sealed class AccessoryMaterialQuestList : DisposableLogicBase
{
    private const int MostRows = 7;

    private AccessoryMaterialQuestListResponse[] quests = [];

    public ReactiveProperty<bool> IsShowMission { get; } = new(false);

    public ReactiveCollection<IQuestListElement> ListModels { get; } = [];

    /// <summary>Leads from the open popup to the quests that drop it, or says why there are none.</summary>
    public static IObservable<Unit> SearchAndNavigate(int objectId) => new SolvaneClient().Accessory.SearchQuestByAccessoryMaterialIdAsync(objectId).SelectMany(static reply =>
    {
        var navigation = NavigationService.Current;
        if (reply.QuestList.Length > 0)
        {
            // The step back finishes first, so the popup is gone before the list opens.
            return navigation.NavigateBackAsync(null).SelectMany(_ => navigation.NavigateAsync(new AccessoryMaterialQuestListSceneArgs(reply.QuestList)));
        }

        // An empty or null list doesn't match the pattern. Of several event quests only the first
        // counts.
        if (reply.EventQuestList is not [var coming, ..])
        {
            return navigation.TellAsync(Term.Accessory.MaterialQuestListEmptyTitle, Term.Accessory.MaterialQuestListEmptyContent);
        }

        var offer = new OkCancelPopUpSceneArgs
        {
            Title = Term.Accessory.MaterialQuestListEmptyTitle.GetTerm(),
            Body = Term.Accessory.MaterialQuestListEmptyEventCalendarContent.GetTerm(),
            OkButtonText = Term.Accessory.MaterialQuestListEmptyEventCalendarButton.GetTerm(),
            CancelButtonText = Term.Shared.Close.GetTerm(),
        };
        // Both answers lead back out of the popup; only true goes on to the calendar.
        return navigation.PopupAsync<bool>(offer).SelectMany(goesOn => navigation.NavigateBackAsync(null)
            .SelectMany(_ => goesOn ? navigation.NavigateAsync(new EventCalendarSceneArgs(coming.EventId)) : Observable.ReturnUnit()));
    });

    /// <summary>Shows the easiest of the difficulties that there are, and says which that is.</summary>
    public QuestDifficulty Refresh(AccessoryMaterialQuestListResponse[] responses)
    {
        (quests, IsShowMission.Value) = (responses, false);
        // Difficulties 2, 1 and 2 give 1. DefaultIfEmpty keeps Min from throwing on no quests; the
        // result is then the enum's zero value.
        var first = responses.Select(static quest => quest.Difficulty).DefaultIfEmpty().Min();
        ChangeList(first);
        return first;
    }

    /// <summary>
    /// Filters before it cuts, so nine quests of one difficulty leave the seven with the highest
    /// priority, and equal priorities stay in the server's order. A difficulty without quests
    /// empties the list.
    /// </summary>
    public void ChangeList(QuestDifficulty difficulty) => ListModels.ReplaceAll(
    [
        .. quests.Where(quest => quest.Difficulty == difficulty).OrderByDescending(static quest => quest.Priority).Take(MostRows).Select(quest => new QuestListElement(
            quest.QuestId, quest.Difficulty, IsShowMission, quest.IsTicketQuest, quest.IsApFree, quest.ChallengableRestCount, isShowWarningText: quest.IsShowWarningText)),
    ]);

    /// <summary>
    /// The rows were given this very property, so they needn't be rebuilt.
    /// </summary>
    public void ChangeShowingOrder() => IsShowMission.Value = !IsShowMission.Value;
}
