using System.Collections.Frozen;

namespace Solvane.Quorin.Core.Extensions;

/// <summary>What players read in place of a label that client and server share.</summary>
public static class LabelTexts
{
    private static readonly Lazy<FrozenDictionary<string, string>> texts = new(static () =>
        Resources.Load<string>("Term/Labels")!.Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(static line => line.Split('\t'))
            .ToFrozenDictionary(static row => row[0], static row => row[1]));

    /// <summary>What has no label goes by its name in the code, for the server may know more members than this game.</summary>
    public static string ToLabelText(this Enum value)
    {
        var label = value.FindLabelName() ?? value.ToString();
        return texts.Value.GetValueOrDefault(label, label);
    }
}
