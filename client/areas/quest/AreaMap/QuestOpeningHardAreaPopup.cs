using System.Globalization;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.AreaMap;

/// <summary>Tells the player of areas that have opened at a harder difficulty, and the server that they know.</summary>
public static class QuestOpeningHardAreaPopup
{
    public static IObservable<Unit> PopupAsync(WorldIdAndAreaIdAndDifficultyResponse[] userQuestUnlockedAreaResponses)
    {
        var harder = Array.FindAll(userQuestUnlockedAreaResponses, static area => area.Difficulty != QuestDifficulty.Normal);
        return harder.Length == 0
            ? Observable.ReturnUnit()
            : harder.Select(static area => new SolvaneClient().Quest.MarkAsSeenAreaMapUnlockAsync(area.WorldId, area.AreaId, area.Difficulty).ToUnit()).Concat().TakeLast(1)
                .SelectMany(_ => NavigationService.Current.ShowMessagePopUpAsync(Term.Quest.OpeningHardAreaTitle.GetTerm(), string.Join('\n', harder.Select(Describe))))
                .ToUnit();
    }

    private static string Describe(WorldIdAndAreaIdAndDifficultyResponse area) => string.Format(
        CultureInfo.InvariantCulture,
        Term.Quest.OpeningHardAreaText.GetTerm(),
        MainQuestWorldMapMasterCache.ByWorldId[area.WorldId].AreasByAreaId[area.AreaId].ChapterNo,
        (area.Difficulty == QuestDifficulty.Extra ? Term.Quest.ExtraHardDifficulty : Term.Quest.HardDifficluty).GetTerm());
}
