namespace Engine;

/// <summary>The sorting layers by the ids that scene files store, from back to front.</summary>
public static class SortingLayers
{
    public const int Default = 0;

    private static readonly (int Id, string Name)[] ByRank =
    [
        (Default, "Default"),
        (1820313759, "SpecialSkill"),
        (1171856287, "MessageUI"),
        (898741455, "LoadingUI"),
        (830162225, "PopupUI"),
        (1448562915, "TutorialUI"),
        (317685941, "TouchEffect"),
        (1572562973, "DebugMenu"),
    ];

    /// <summary>The place of a layer in the drawing order; an unknown id counts as the default layer.</summary>
    public static int Rank(int id)
    {
        for (var rank = 1; id != Default && rank < ByRank.Length; rank++)
        {
            if (ByRank[rank].Id == id)
            {
                return rank;
            }
        }

        return 0;
    }

    public static string NameOf(int id) => ByRank[Rank(id)].Name;

    /// <summary>The id of a named layer; an unknown name means the default layer.</summary>
    public static int IdOf(string name) => Array.Find(ByRank, layer => layer.Name == name).Id;
}
