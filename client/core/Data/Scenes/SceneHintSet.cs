using MessagePack;
using Solvane.Share.Responses.Scene;

namespace Solvane.Quorin.Data.Scene;

/// <summary>Hints that scenes show, some of them only for a time.</summary>
[MessagePackObject]
public sealed class SceneHintSet
{
    public SceneHintSet()
    {
    }

    public SceneHintSet(int sceneHintSetId, IEnumerable<SceneHintMasterResponse> hints)
    {
        SceneHintSetId = sceneHintSetId;
        var inOrder = hints.OrderBy(hint => hint.Order).ToLookup(HasPeriod);
        NoPeriod = [.. inOrder[false]];
        WithPeriod = [.. inOrder[true]];
    }

    [Key(0)]
    public int SceneHintSetId { get; set; }

    [Key(1)]
    public IList<SceneHintMasterResponse> NoPeriod { get; set; } = null!;

    [Key(2)]
    public IList<SceneHintMasterResponse> WithPeriod { get; set; } = null!;

    /// <summary>The hints of this time, or those without a time if there are none.</summary>
    public string[] GetHintText(DateTime now)
    {
        string[] current = [.. WithPeriod.Where(hint => hint.FromDate <= now && now < hint.ToDate).Select(hint => hint.Text)];
        return current.Length > 0 ? current : [.. NoPeriod.Select(hint => hint.Text)];
    }

    private static bool HasPeriod(SceneHintMasterResponse hint) => hint is { FromDate: not null, ToDate: not null };
}
