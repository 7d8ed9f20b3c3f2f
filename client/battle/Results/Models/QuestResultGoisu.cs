using Solvane.Share.Responses.Battle;

namespace Solvane.Quorin.Areas.Battle.Scripts.QuestResult;

/// <summary>Fine plays of one kind and grade.</summary>
public sealed record QuestResultGoisu(GoisuId Id, GoisuGrade Grade, int Arg, int Count, long Point, bool IsVisibleName)
{
    private const int ConsecutiveKill = 1011;

    private static readonly HashSet<int> accumulating = [2, 3, 5, 7, 8, 10, 11, 13, 14, 15, 17, 19, 21, 23, 25, 26, 28, 29, 30, 31, 34, 35, 36, 37];

    /// <summary>Of the grades of one play, only the best shows its name.</summary>
    public static QuestResultGoisu[] GetListByResponse(GoisuResultResponse[]? responses)
    {
        QuestResultGoisu[] entries =
        [
            .. from play in responses ?? []
               where play.Grade != GoisuGrade.Bad
               group play by (play.Id, play.Grade, Arg: play.Args?.FirstOrDefault() ?? 0) into alike
               orderby alike.Key.Id, alike.Key.Grade descending
               select new QuestResultGoisu(alike.Key.Id, alike.Key.Grade, alike.Key.Arg, alike.Count(), alike.Sum(static play => play.Point), true),
        ];
        return [.. entries.Select((entry, index) => entry with { IsVisibleName = index == 0 || (entries[index - 1].Id, entries[index - 1].Arg) != (entry.Id, entry.Arg) })];
    }

    public string GetName() => (int)Id == ConsecutiveKill && Arg > 1 ? $"連續{Arg}殺" : Id.ToLabelText();

    /// <summary>Its points add up in battle, so there is nothing to count.</summary>
    public bool IsAccumulation() => accumulating.Contains((int)Id);
}
